/*
 * Explains why a gift can't go on and offers ways out. The failure is the key to everything that
 * varies: the sentence, the action title and the set of buttons. Retrying and choosing another
 * recipient are left to the caller's callbacks, since the gift's state lives there, while going
 * back and opening the shop happen here.
 */
import { useNavigation } from '@react-navigation/native';
import { Trans } from 'react-i18next';
import { ButtonStyleEnum, type SelectedContact } from 'tavro_library';
import { getContactLabel } from '../../../components/UI/ContactsAutoComplete/phoneContacts';
import { toPhoneContact } from '../../../components/UI/ContactsAutoComplete/toPhoneContact';
import { ErrorComponent } from '../../../components/UI/ErrorComponent/ErrorComponent';
import { ErrorIllustration } from '../../../components/UI/ErrorComponent/ErrorIllustration';
import { SectionName } from '../../../components/UI/ErrorComponent/sectionName';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { openShop, openShopCategory, ShopCategoryId, useCanGoBack } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';

/** Only lines of Tavro can get gifts: this is none, or nobody could say. */
type GiftFailure = 'notTavro' | 'notChecked' | 'other';

/**
 * A Record demands an entry for each failure, so a new one doesn't compile without its texts;
 * buttons below is indexed by the same key and needs one too.
 */
const texts: Record<GiftFailure, { text: string; actionTitle: string }> = {
  notTavro: {
    text: 'recharge.error.isNotClient.label.coExistence',
    actionTitle: 'recharge.error.actionTitle.sendInvite',
  },
  notChecked: {
    text: 'recharge.error.notChecked',
    actionTitle: 'topUp.recharge.error.actionTitle',
  },
  other: {
    text: 'gift.product.button.error.title',
    actionTitle: 'gift.product.button.error.actionTitle.tryAgain',
  },
};

interface GiftErrorProps {
  /** To whom the gift was to go. */
  contact: SelectedContact | undefined;
  /**
   * The first two concern the chosen contact; other stands for a missing product or an error of
   * the gift itself.
   */
  failure: GiftFailure;
  /** Goes on where it failed; without a product there is nothing to go on with. */
  onTryAgain: (() => void) | undefined;
  /** Asks for the recipient anew. */
  onResetState: () => void;
}

/** Says why a gift can't be made, in place of its steps. */
export function GiftError({ contact, failure, onTryAgain, onResetState }: GiftErrorProps) {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const canGoBack = useCanGoBack();
  // May be undefined, as a missing product can end the journey before anybody was chosen. Number
  // and alias are then empty strings.
  const recipient = toPhoneContact(contact);
  const { text, actionTitle } = texts[failure];

  // Falls back step by step: the caller's retry, then the previous page, then the shop. Without a
  // product onTryAgain is undefined, so the button goes back, or opens the shop if there is
  // nothing to go back to.
  const tryAgain = {
    title: t('recharge.error.tryAgain.button'),
    action: onTryAgain ?? (canGoBack ? goBack : openShop),
  };
  const giftSomeoneElse = {
    title: t('gift.product.button.error.giftSomeoneElse'),
    variant: ButtonStyleEnum.Tertiary,
    action: onResetState,
  };
  const giftOtherProduct = {
    title: t('gift.product.button.error.giftOtherProduct'),
    variant: ButtonStyleEnum.Tertiary,
    action: () => openShopCategory(ShopCategoryId.Plans),
  };
  // notTavro has no retry, because the check did give an answer and only another recipient helps.
  // notChecked offers both, and other suggests a different product, since the recipient isn't the
  // trouble.
  const buttons = {
    notTavro: [giftSomeoneElse],
    notChecked: [tryAgain, giftSomeoneElse],
    other: [tryAgain, giftOtherProduct],
  };

  // Trans puts the elements of components in place of the numbered tags of the sentence, so the
  // Typography at index 0 styles what the translation wraps in tag 0.
  return (
    <ErrorComponent
      title={t('topUp.recharge.error.title')}
      subtitle={
        <Trans
          t={t}
          i18nKey={text}
          values={{
            number: recipient?.msisdn ?? '',
            alias: recipient ? getContactLabel(recipient, t) : '',
          }}
          components={[
            <Typography
              key="recipient"
              type={TypographyType.H5}
              bold
              uppercase
              letterSpacing={scale(1)}
            />,
          ]}
        />
      }
      actionTitle={t(actionTitle)}
      illustration={<ErrorIllustration />}
      section={SectionName.GiftError}
      actionButtons={buttons[failure]}
    />
  );
}
