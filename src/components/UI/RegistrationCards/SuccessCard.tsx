/*
 * Turns the place of a line in its account into a card with a badge, the name of that place and a
 * fixed confirmation text. The number is looked up in one table that supplies picture, colour and
 * translation key together, so the three can't disagree. A number outside the table still gives a
 * card, but without a badge and with an empty name in the ordinary text colour. The sentence about
 * the promotional code is added only when both the code and its benefit are non-empty.
 */
import { Trans } from 'react-i18next';
import { Image, View, type ImageSourcePropType } from 'react-native';
import { FirstSIMRoundBadge, SecondSIMRoundBadge, ThirsSIMRoundBadge } from '../../../assets';
import { useTranslation } from '../../../texts';
import { createStyles, getColorWithOpacity, scale, useStyles, useTheme } from '../../../theme';
import { Typography, TypographyType } from '../Typography/Typography';

interface SuccessCardProps {
  /** Place of the line in the account, 1 to 3. */
  numberOfSIMSAccount: number;
  /** The promotional code redeemed with the registration. */
  redeemdCode?: string;
  /** What the code gives. */
  reedemdBenefits?: string;
}

interface Place {
  /**
   * Used as a key into the theme's `register.subscriptionLabel`, so these names must match the
   * ones there.
   */
  color: 'first' | 'second' | 'third';
  badge: ImageSourcePropType;
  /**
   * A translation key, not the text itself; it is translated at each render.
   */
  label: string;
}

const PLACES = new Map<number, Place>([
  [1, { color: 'first', badge: FirstSIMRoundBadge, label: 'register.sameAccount.firstSIM' }],
  [2, { color: 'second', badge: SecondSIMRoundBadge, label: 'register.sameAccount.secondSIM' }],
  [3, { color: 'third', badge: ThirsSIMRoundBadge, label: 'register.sameAccount.thirdSIM' }],
]);

/** Key of a place's name; empty for a place that no line can have. */
const getSIMLabel = (place: number): string => PLACES.get(place)?.label ?? '';

/** Confirms that a line was registered in the account. */
export function SuccessCard({
  numberOfSIMSAccount,
  redeemdCode,
  reedemdBenefits,
}: SuccessCardProps) {
  const { t } = useTranslation();
  const { register } = useTheme().theme;
  const { card, badge, label, text, benefits, redeemed } = useStyles(styles);
  const place = PLACES.get(numberOfSIMSAccount);
  // Empty for an unknown place such as 4. The empty string is falsy, so `t` is not called with an
  // empty key below.
  const labelKey = getSIMLabel(numberOfSIMSAccount);
  // `Trans` finds its components by index, 0 for the code and 1 for the benefit, so their order
  // has to agree with the numbered tags in the translations.
  return (
    <View style={card}>
      {place && <Image source={place.badge} resizeMode="contain" style={badge} />}
      <Typography
        type={TypographyType.L3Button}
        bold
        uppercase
        color={place ? register.subscriptionLabel[place.color] : register.text}
        style={label}
      >
        {labelKey && t(labelKey)}
      </Typography>
      <Typography type={TypographyType.L3Button} weight="Bold" uppercase style={text}>
        {t('registerSuccess.inAccount')}
      </Typography>
      {redeemdCode && reedemdBenefits ? (
        <Typography type={TypographyType.P2} weight="Regular" style={[text, benefits]}>
          <Trans
            i18nKey="register.sameAccount.reedemedCode.benefits"
            values={{ code: redeemdCode, benefit: reedemdBenefits }}
            components={[
              <Typography key="code" type={TypographyType.P2} bold uppercase style={redeemed} />,
              <Typography
                key="benefit"
                type={TypographyType.P2}
                weight="Regular"
                style={redeemed}
              />,
            ]}
          />
        </Typography>
      ) : null}
    </View>
  );
}

const styles = createStyles(({ modal, register }) => ({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    minHeight: scale(220),
    marginBottom: scale(20),
    padding: scale(20),
    borderRadius: scale(12),
    backgroundColor: register.card.background.primary,
    boxShadow: `0 0 ${scale(3.84)}px ${getColorWithOpacity(modal.shadow, 30)}`,
  },
  badge: { width: scale(50), height: scale(50) },
  label: { marginTop: scale(10), letterSpacing: scale(1) },
  text: { color: register.text, letterSpacing: scale(1) },
  benefits: { marginTop: scale(30) },
  redeemed: { color: register.redeemedCode, letterSpacing: scale(1) },
}));
