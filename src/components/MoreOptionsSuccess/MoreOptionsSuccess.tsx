/*
 * Draws the page that follows a change of a line: a title, a card with two texts and a button to
 * close. What varies is a set of text keys, either the fixed one for a takeover or one built from
 * the managing service and the cart action. If neither applies, a general title and the button are
 * all that is shown.
 */
import { View } from 'react-native';
import { CartActionEnum, formatPhoneNumber, MoreOptionActionEnum } from 'tavro_library';
import type { ServiceManagingData } from '../../navigation';
import { useTranslation } from '../../texts';
import { createStyles, scale, useStyles } from '../../theme';
import { ContainerTitleSubtitle } from '../SuccessPageFrame/SuccessTitle';
import { SuccessPageFrame } from '../SuccessPageFrame/SuccessPageFrame';
import { Button } from '../UI/Controls/Buttons/Button/Button';
import { Typography, TypographyType } from '../UI/Typography/Typography';

interface MoreOptionsSuccessProps {
  onClose: () => void;
  serviceManagingData?: ServiceManagingData | undefined;
  /** Somebody has taken over a line that was offered to them. */
  isTooActivation?: boolean;
}

/** What their texts are called. */
const textNames: Record<`${MoreOptionActionEnum}`, string> = {
  [MoreOptionActionEnum.CONTROL]: 'corvel',
  [MoreOptionActionEnum.CONTROL_LITE]: 'corvel.lite',
  [MoreOptionActionEnum.TOO]: 'too',
};

/** What was done with a call control that the line had already. */
const controlNames: Partial<Record<`${CartActionEnum}`, string>> = {
  [CartActionEnum.MODIFY]: 'corvel.list',
  [CartActionEnum.DELETE]: 'corvel.unsubscribe',
};

/**
 * Has the same four fields as the result of findTextKeys, so the page draws both sets in the same
 * way.
 */
const activationKeys = {
  title: 'transfer.ownership.activation.success.title',
  subtitle: 'transfer.ownership.activation.success.subtitle',
  description: 'transfer.ownership.activation.success.description',
  confirmation: 'transfer.ownership.activation.success.secondaryDescription',
};

/**
 * The cart action counts only for CONTROL, and only if controlNames has an entry for it; otherwise
 * the service's own name is used. CONTROL with DELETE gives
 * "manage.account.corvel.unsubscribe.success.title", while CONTROL_LITE with DELETE stays with
 * "corvel.lite". Without a service there is no name, and undefined tells the page to leave out
 * subtitle and card.
 */
function findTextKeys({ managingService, cartAction }: ServiceManagingData) {
  const isControl = managingService === MoreOptionActionEnum.CONTROL;
  const name =
    (isControl && cartAction && controlNames[cartAction]) ||
    (managingService && textNames[managingService]);
  if (!name) return undefined;
  return {
    title: `manage.account.${name}.success.title`,
    subtitle: `manage.account.${name}.success.subtitle`,
    description: `manage.account.${name}.success.description`,
    confirmation: `manage.account.${name}.success.smsConfirmation`,
  };
}

/** Tells that a change of a line is on its way. */
export function MoreOptionsSuccess({
  onClose,
  serviceManagingData = {},
  isTooActivation = false,
}: MoreOptionsSuccessProps) {
  const { t } = useTranslation();
  const { card, foot, button } = useStyles(styles);
  // A takeover wins over the managing data, which then supplies only the number.
  const keys = isTooActivation ? activationKeys : findTextKeys(serviceManagingData);
  // Only the description uses the number; an empty string stands in when none was passed.
  const number = formatPhoneNumber(serviceManagingData.selectedNumber ?? '', false);
  // The two card texts are keyed by their translated wording, so they have to differ from each
  // other.
  return (
    <SuccessPageFrame>
      <ContainerTitleSubtitle
        title={t(keys?.title ?? 'payment-finish.title')}
        subtitle={keys && t(keys.subtitle)}
      />
      {keys && (
        <View style={card}>
          {[t(keys.description, { number }), t(keys.confirmation)].map((text) => (
            <Typography
              key={text}
              type={TypographyType.L3Button}
              size={scale(14)}
              lineHeight={scale(18)}
              letterSpacing={1}
              align="left"
            >
              {text}
            </Typography>
          ))}
        </View>
      )}
      <View style={foot}>
        <Button title={t('modals.buttons.close')} onPress={onClose} style={button} />
      </View>
    </SuccessPageFrame>
  );
}

const styles = createStyles(({ register }) => ({
  card: {
    gap: scale(20),
    width: '100%',
    minHeight: scale(220),
    padding: scale(24),
    borderRadius: scale(12),
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.1)',
    backgroundColor: register.card.background.primary,
  },
  foot: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: scale(40) },
  button: { width: '100%', marginHorizontal: 0 },
}));
