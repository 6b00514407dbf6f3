/*
 * Draws a title, a way back and a short text for a checkout step, using only `route` and `goBack`
 * of the props that every checkout page gets. That lets it stand in a table of pages like any
 * other.
 */
import { HeaderShownContext } from '@react-navigation/elements';
import { use } from 'react';
import { View } from 'react-native';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { TopNavigation } from '../../../components/UI-V2/TopNavigation/TopNavigation';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import type { CheckoutPageProps } from './stepPage';

/** Stands in for the screen of a step that is yet to come. */
export function StepOnItsWay({ route, goBack }: CheckoutPageProps) {
  const { t } = useTranslation();
  const { page, middle, text } = useStyles(styles);
  // The title's key ends in the route's name: `SelectNumber` reads
  // `onItsWay.checkout.SelectNumber`, so a route shown here needs a text of its own. The icon is
  // hidden while a navigator's header is shown, which keeps two back arrows off the screen.
  return (
    <View style={page}>
      <InsetsContainer>
        <TopNavigation
          title={t(`onItsWay.checkout.${route.name}`)}
          hideIcon={use(HeaderShownContext)}
          onBackPress={goBack}
        />
        <View style={middle}>
          <TypographyV2 type={TypographyTypeV2.BodyL} style={text}>
            {t('onItsWay.text')}
          </TypographyV2>
        </View>
      </InsetsContainer>
    </View>
  );
}

const styles = createStyles(({ V2 }) => ({
  page: { flex: 1, backgroundColor: V2.background.surface.primary },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: scale(32) },
  text: { color: V2.text.secondary, textAlign: 'center' },
}));
