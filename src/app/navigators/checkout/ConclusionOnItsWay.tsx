/*
 * Draws a heading and a button in the middle of the screen. It takes no props and reads nothing
 * from the checkout, so it looks the same after any purchase. The button calls `resetNavigation`
 * with the app's main route as the one entry, rather than going back to the steps.
 */
import { View } from 'react-native';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { AppStackScreensEnum, resetNavigation } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';

/** Stands in for the pages that tell of a purchase. */
export function ConclusionOnItsWay() {
  const { t } = useTranslation();
  const { page, middle } = useStyles(styles);
  return (
    <View style={page}>
      <InsetsContainer>
        <View style={middle}>
          <TypographyV2 type={TypographyTypeV2.H3} role="heading">
            {t('checkout.v2.steps.conclusion.default.title')}
          </TypographyV2>
          <ButtonV2
            title={t('checkout.v2.steps.conclusion.button.continue')}
            onPress={() => resetNavigation([{ name: AppStackScreensEnum.APP }])}
          />
        </View>
      </InsetsContainer>
    </View>
  );
}

/**
 * `flex: 1` on `middle` lets it take the height it is given; without that there would be no room
 * to centre in.
 */
const styles = createStyles(({ V2 }) => ({
  page: { flex: 1, backgroundColor: V2.background.surface.primary },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: scale(24) },
}));
