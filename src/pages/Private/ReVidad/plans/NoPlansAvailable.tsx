/*
 * Draws an empty likeness of a plan, with a status row, two pills and dots, and below it a banner
 * whose button opens the shop. The likeness holds no real values, so its three parts are hidden
 * from screen readers and the banner is what they find. HomePlans shows this when the list of
 * plans is empty and neither of its usage errors is set; with an error it shows the error instead.
 * The one piece of state is whether the banner is visible.
 */
import { useState } from 'react';
import { Image, View, type ImageSourcePropType } from 'react-native';
import { ButtonStyleEnum, TypePillEnum } from 'tavro_library';
import { PlanCalendarIcon, VoiceIcon, WalletLessIcon, WifiIcon } from '../../../../assets';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { AppStackScreensEnum, navigate, ShopStackScreensEnum } from '../../../../navigation';
import { useTranslation } from '../../../../texts';
import { circle, createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { NotificationsBanner } from './NotificationsBanner';
import { Pill } from './Pill';

/**
 * Shared by both pills and by every render, so it must not be changed in place.
 */
const NOTHING = { minValue: 0, maxValue: 0, amount: 0 };

/** A plan without values, and the way to one. */
export function NoPlansAvailable() {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const drawn = useStyles(styles);
  // Lives as long as the component: a closed banner stays closed until this is mounted anew. The
  // button goes with it, and the rest of the drawing offers no other way to the shop.
  const [isBannerVisible, setIsBannerVisible] = useState(true);

  // Names the stack first and the screen inside it as a parameter, because the shop's screen is
  // nested in a navigator of its own.
  const openShop = () =>
    navigate(AppStackScreensEnum.SHOP_STACK, { screen: ShopStackScreensEnum.SHOP });

  // Each part of the likeness carries aria-hidden itself. A part added without it would have its
  // labels read out as if they belonged to a real plan.
  return (
    <View style={drawn.block}>
      <View aria-hidden style={drawn.statusBar}>
        <Status
          icon={PlanCalendarIcon}
          label={t('reVidadPage.planAction.renews')}
          unit={t('reVidadPage.planAction.days')}
        />
        <Status
          isAtEnd
          icon={WalletLessIcon}
          label={t('tavroWallet.title')}
          unit={t('currency.SAR')}
        />
      </View>
      <View aria-hidden style={drawn.pills}>
        <Pill
          isEmpty
          data={NOTHING}
          variant={TypePillEnum.available}
          icon={WifiIcon}
          bottomLabel="data"
        />
        <Pill
          isEmpty
          data={NOTHING}
          variant={TypePillEnum.available}
          icon={VoiceIcon}
          bottomLabel="voice"
        />
      </View>
      <View aria-hidden style={drawn.dots}>
        <View style={[drawn.dot, drawn.wideDot]} />
        <View style={drawn.dot} />
        <View style={drawn.dot} />
      </View>
      <NotificationsBanner
        title={t('reVidadPage.noPlans.title')}
        subtitle={t('reVidadPage.noPlans.description')}
        parentBackgroundColor={theme.background}
        isVisible={isBannerVisible}
        onClose={() => setIsBannerVisible(false)}
        actions={[
          {
            id: '1',
            label: t('shop.product.buyConfirm'),
            style: ButtonStyleEnum.Primary,
            onPress: openShop,
          },
        ]}
      />
    </View>
  );
}

interface StatusProps {
  icon: ImageSourcePropType;
  label: string;
  unit: string;
  /**
   * Mirrors the block: the badge moves to the outer edge and the texts line up towards it.
   */
  isAtEnd?: boolean;
}

function Status({ icon, label, unit, isAtEnd = false }: StatusProps) {
  const drawn = useStyles(styles);
  // The dash stands where a real plan has its number. It is larger than the unit beside it, hence
  // the alignment on the baseline.
  return (
    <View style={[drawn.status, isAtEnd && drawn.statusAtEnd]}>
      <View style={drawn.badge}>
        <Image source={icon} resizeMode="contain" style={drawn.icon} />
      </View>
      <View style={isAtEnd && drawn.textsAtEnd}>
        <Typography type={TypographyType.L2} bold uppercase align="left" style={drawn.label}>
          {label}
        </Typography>
        <View style={drawn.value}>
          <Typography type={TypographyType.H3Money} style={drawn.amount}>
            -
          </Typography>
          <Typography type={TypographyType.L2} uppercase style={drawn.unit}>
            {unit}
          </Typography>
        </View>
      </View>
    </View>
  );
}

/**
 * Row-reverse and flex-end follow the writing direction, so the mirrored status also fits a
 * right-to-left layout. wideDot has to come after dot in the style array: it replaces the width of
 * 5 with 20 and keeps the height and the radius, which makes a short bar with round ends.
 */
const styles = createStyles(({ pill, reVidad: { noPlans } }) => ({
  block: { paddingBottom: scale(20) },
  statusBar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: scale(20),
    paddingHorizontal: scale(30),
  },
  status: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  statusAtEnd: { flexDirection: 'row-reverse' },
  textsAtEnd: { alignItems: 'flex-end' },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    ...circle(26),
    backgroundColor: pill.emptyPillDarkerBackground,
  },
  icon: { width: scale(16), height: scale(16), tintColor: pill.emptyPillTextColor },
  label: { color: noPlans.labelColor },
  value: { flexDirection: 'row', alignItems: 'baseline', gap: scale(4) },
  amount: { color: noPlans.valueColor },
  unit: { color: noPlans.unitColor },
  pills: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: scale(45),
    marginTop: scale(25),
    marginBottom: scale(20),
  },
  dots: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: scale(8),
    marginBottom: scale(40),
  },
  dot: {
    width: scale(5),
    height: scale(5),
    borderRadius: scale(5),
    backgroundColor: pill.emptyPillDarkerBackground,
  },
  wideDot: { width: scale(20) },
}));
