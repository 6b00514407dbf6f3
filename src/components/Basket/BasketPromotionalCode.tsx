/*
 * Draws a field for promo and referral codes and, once the basket holds any, a coloured banner
 * below it that lists them. The text, the request's state and the basket's codes all come in
 * through props; kept here is only whether the field was left, which decides when it may look
 * right or wrong. Leaving the field calls the submit handler, and a failure is then read from
 * `status` and `couponsData`. With codes in the basket a refusal is told by the banner instead of
 * the field. The banner keeps whether its list is unfolded and hands removals back up.
 */
import { useState } from 'react';
import { Image, View } from 'react-native';
import { type BasketPromoCode, type ClientBasket, RequestStatusEnum } from 'tavro_library';
import { BackIcon, CrossIcon, GiftIcon, TrashcanIcon, WarningIcon } from '../../assets';
import { useTranslation } from '../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../theme';
import { Input } from '../UI/Controls/Input/Input';
import { InputIcon } from '../UI/Controls/Input/InputIcon';
import { InputStatus } from '../UI/Controls/Input/inputLook';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../UI/Typography/Typography';

/**
 * Picked from the library's type, so a handler whose signature changes there shows up here in the
 * type check.
 */
interface BasketPromotionalCodeProps extends Pick<
  BasketPromoCode,
  | 'couponCode'
  | 'status'
  | 'promoCodeInputPlaceholder'
  | 'handleChangeCouponCode'
  | 'handleSubmitCode'
  | 'removeCouponCode'
  | 'hasRemovalFailed'
> {
  /** The codes that the basket has, and why one was refused. */
  couponsData: ClientBasket['coupon'];
  /** Stands on a page rather than in the basket's sheet. */
  hasDefaultBackground?: boolean;
}

/** Takes promo and referral codes, each sent when its field is left, and lists those of the basket. */
export function BasketPromotionalCode({
  couponCode,
  status,
  promoCodeInputPlaceholder,
  handleChangeCouponCode,
  handleSubmitCode,
  removeCouponCode,
  hasRemovalFailed,
  couponsData,
  hasDefaultBackground = false,
}: BasketPromotionalCodeProps) {
  const { t } = useTranslation();
  const { background, basket } = useTheme().theme;
  // Starts false, so a code that is already in the field at the first render looks neutral until
  // the field has been entered and left.
  const [wasLeft, setWasLeft] = useState(false);
  const drawn = useStyles(styles);

  // A basket without coupon data counts as one with no codes and no refusal, so `coupons.length`
  // can be read below.
  const { coupons = [], errorCode } = couponsData ?? {};
  // An error status may also stem from a removal. With `hasRemovalFailed` set this is false, so
  // the field doesn't claim that a code wasn't sent, and the banner tells of the removal instead.
  const hasFailed = status === RequestStatusEnum.Error && !hasRemovalFailed;
  return (
    <View>
      <View
        style={[
          drawn.field,
          {
            backgroundColor: hasDefaultBackground ? background : basket.contentBackgroundMiniBasket,
          },
        ]}
      >
        <Input
          name="promotionalCode"
          label={promoCodeInputPlaceholder}
          placeholder={promoCodeInputPlaceholder}
          value={couponCode}
          onChange={({ value }) => handleChangeCouponCode(value)}
          inputStatus={getPromotionalCodeStatus(
            !errorCode && !hasFailed,
            wasLeft,
            Boolean(couponCode),
          )}
          errorMessage={
            hasFailed
              ? t('basket.promoCode.notSent')
              : errorCode && coupons.length === 0
                ? t(`basket.validation.msg.${errorCode}`)
                : undefined
          }
          onTouchEvent={(hasLeft) => {
            // Coming back to the field passes false and makes it neutral again. On leaving, the
            // handler is called whatever the text is, so an empty field is its concern; its result
            // is dropped, as failures arrive through the props.
            setWasLeft(hasLeft);
            if (hasLeft) void handleSubmitCode();
          }}
          leftElement={<InputIcon source={GiftIcon} />}
          rightElement={
            couponCode && (
              <InputIcon
                source={CrossIcon}
                accessibilityLabel={t('accessibility.clear')}
                onPress={() => {
                  // Empty text looks neutral anyway. The reset matters for what comes next: new
                  // text would otherwise be judged as if the field had already been left.
                  handleChangeCouponCode('');
                  setWasLeft(false);
                }}
              />
            )
          }
        />
      </View>
      {coupons.length > 0 && (
        <CodeBanner
          coupons={coupons}
          errorCode={errorCode}
          hasRemovalFailed={hasRemovalFailed}
          onRemove={(code) => void removeCouponCode(code)}
          color={hasDefaultBackground ? basket.promoCodeBanner : basket.promoCodeBannerDarker}
        />
      )}
    </View>
  );
}

/**
 * An interface can't extend a type that may be undefined, so that case is taken out first.
 */
type Coupons = NonNullable<ClientBasket['coupon']>;

interface CodeBannerProps extends Coupons {
  color: string;
  hasRemovalFailed: boolean;
  onRemove: (code: string) => void;
}

/**
 * Drawn only with at least one code. Take a valid A, an invalid B and an `errorCode`: both rows
 * show, B in the error colour with a warning, the refusal stands below them and the fold button is
 * gone.
 */
function CodeBanner({ coupons, errorCode, hasRemovalFailed, color, onRemove }: CodeBannerProps) {
  const { t } = useTranslation();
  const { basket, text } = useTheme().theme;
  // Lost when the last code is removed, since the banner then goes too; the next code finds the
  // list unfolded.
  const [isListOpen, setIsListOpen] = useState(true);
  const drawn = useStyles(styles);
  // A refusal forces the list open without touching the customer's choice, so a folded list folds
  // again once the error is gone.
  const isOpen = isListOpen || Boolean(errorCode);
  const refusal = errorCode && t(`basket.validation.msg.${errorCode}`);
  // A failed removal hides a refusal. With neither, the line falls back to the success text for
  // the type of the last code, or for `promo` if that has no type.
  const failure = hasRemovalFailed ? t('basket.promoCode.notRemoved') : refusal;
  return (
    <View style={[drawn.banner, { backgroundColor: color }]}>
      {isOpen &&
        coupons.map(({ code, isValid }) => (
          <View key={code} style={drawn.row}>
            <View style={drawn.code}>
              <Typography
                type={TypographyType.L2}
                uppercase
                align="left"
                color={isValid ? basket.text : text.error}
              >
                {isValid ? t('basketContainer.text.couponTotal', { promoCode: code }) : code}
              </Typography>
              {!isValid && <Image source={WarningIcon} style={drawn.warning} />}
            </View>
            <Touchable
              label={t('basket.promoCode.remove', { code })}
              onPress={() => onRemove(code)}
              drawnSize={ICON}
            >
              <Image source={TrashcanIcon} resizeMode="contain" style={[ICON, drawn.icon]} />
            </Touchable>
          </View>
        ))}
      <View style={drawn.row}>
        <Typography
          type={TypographyType.L3}
          lineHeight={scale(18)}
          align="left"
          color={failure ? text.error : basket.text}
          style={drawn.line}
        >
          {failure || t(`basket.promoCode.success.${coupons.at(-1)?.type ?? 'promo'}`)}
        </Typography>
        {!errorCode && (
          <Touchable
            label={t('basket.promoCode.showAll')}
            aria-expanded={isOpen}
            onPress={() => setIsListOpen(!isListOpen)}
            drawnSize={ICON}
          >
            <Image
              source={BackIcon}
              resizeMode="contain"
              style={[ICON, drawn.icon, { transform: [{ rotate: isOpen ? '90deg' : '-90deg' }] }]}
            />
          </Touchable>
        )}
      </View>
    </View>
  );
}

/** A field that is being typed in is neither right nor wrong yet. */
function getPromotionalCodeStatus(isValid: boolean, wasLeft: boolean, hasText: boolean) {
  // With text typed but the field not left: Initial. Left without an error: Valid. Left with one:
  // Invalid. Without text it stays Initial, whatever the other two say.
  if (!hasText || !wasLeft) return InputStatus.Initial;
  return isValid ? InputStatus.Valid : InputStatus.Invalid;
}

/**
 * Serves both as the picture's size and as the `drawnSize` of the buttons around it, so the two
 * can't drift apart.
 */
const ICON = { width: scale(14), height: scale(14) };
/**
 * How far the banner reaches up behind the field, which `zIndex` keeps in front. The top padding
 * adds it again: of 12 + 5, 5 are covered and 12 remain in sight, as at the bottom.
 */
const HIDDEN = scale(5);

const styles = createStyles(({ alerts, icons }) => ({
  field: { zIndex: 1, borderRadius: scale(8) },
  banner: {
    gap: scale(10),
    minHeight: scale(60),
    justifyContent: 'center',
    marginTop: -HIDDEN,
    paddingTop: scale(12) + HIDDEN,
    paddingBottom: scale(12),
    paddingHorizontal: scale(16),
    borderBottomStartRadius: scale(8),
    borderBottomEndRadius: scale(8),
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scale(16),
  },
  code: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: scale(6) },
  line: { flex: 1 },
  warning: { width: scale(12), height: scale(12), tintColor: alerts.neonRed },
  icon: { tintColor: icons.primary },
}));
