/*
 * Draws a plain page with a title, one line of text and, where needed, a way out. The route's name
 * picks the title, so a route called `X` needs a text under `onItsWay.X`. Whether the page offers
 * a way out depends on three things: whether it is in focus, whether its route starts a tab, and
 * whether anything lies below it.
 */
import { useIsFocused } from '@react-navigation/native';
import { View } from 'react-native';
import { InsetsContainer } from '../../components/UI-V2/InsetsContainer/InsetsContainer';
import { ButtonV2 } from '../../components/UI-V2/Button/Button';
import { TopNavigation } from '../../components/UI-V2/TopNavigation/TopNavigation';
import { TypographyTypeV2, TypographyV2 } from '../../components/UI-V2/Typography/Typography';
import {
  AppStackScreensEnum,
  HelpStackScreensEnum,
  MirelStackScreensEnum,
  openShop,
  ShopStackScreensEnum,
  useCanGoBack,
} from '../../navigation';
import { useTranslation } from '../../texts';
import { createStyles, scale, useStyles } from '../../theme';
import type { PageProps } from './createRouteStack';

/** The first pages of the tabs with a button: the tab bar leads away from them. */
const tabStarts: readonly string[] = [
  AppStackScreensEnum.HOME,
  HelpStackScreensEnum.HELP,
  MirelStackScreensEnum.ACCOUNT_DETAILS,
  ShopStackScreensEnum.SHOP,
];

/** Stands in for a screen that is yet to come. */
export function OnItsWay({ navigation, route, customBack }: PageProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // A tab that is only just being opened doesn't know yet what lies below it.
  const needsWayBack = useIsFocused() && !tabStarts.includes(route.name);
  // Both hooks stand before the `&&`, so they run at each render; behind it they could be skipped,
  // which React forbids. A page in focus that starts no tab gets either the arrow or the shop
  // button: the arrow if something lies below it, else the button. A tab's first page gets
  // neither.
  const canGoBack = useCanGoBack() && needsWayBack;
  return (
    <View style={drawn.page}>
      <InsetsContainer>
        <TopNavigation
          title={t(`onItsWay.${route.name}`)}
          hideIcon={!canGoBack}
          onBackPress={customBack ?? navigation.goBack}
        />
        <View style={drawn.middle}>
          <TypographyV2 type={TypographyTypeV2.BodyL} style={drawn.text}>
            {t('onItsWay.text')}
          </TypographyV2>
          {needsWayBack && !canGoBack && (
            <ButtonV2 title={t('onItsWay.toShop')} onPress={openShop} />
          )}
        </View>
      </InsetsContainer>
    </View>
  );
}

const styles = createStyles(({ V2 }) => ({
  page: { flex: 1, backgroundColor: V2.background.surface.primary },
  middle: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(24),
    padding: scale(32),
  },
  text: { color: V2.text.secondary, textAlign: 'center' },
}));
