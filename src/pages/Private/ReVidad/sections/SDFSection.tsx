/*
 * Shows a panel for special offers with a button that opens their list, or nothing at all. The
 * feature toggle is asked first, then the products hook, whose error, empty and filled results
 * each lead to a different view. The same reload serves the error view here and the one in the
 * list.
 */
import { View } from 'react-native';
import { useFeatureTogglesContext, useSdfProductsLogic } from 'tavro_library';
import { ErrorSection } from '../../../../components/UI/ErrorSection/ErrorSection';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';
import { Divider, Section, SectionTitle } from '../frame/Section';
import { SDFProducts } from './SDFProducts';

/** Tells of the special offers that the selected line has, or had. */
export function SDFSection() {
  // The products hook sits in a component of its own because a hook can't be called conditionally;
  // with the toggle off, it never runs.
  const { enableSpecialOffer } = useFeatureTogglesContext();
  return enableSpecialOffer ? <SpecialOffers /> : null;
}

function SpecialOffers() {
  const { t } = useTranslation();
  const { sdfProducts, isLoading, hasError, reload } = useSdfProductsLogic({ translator: t });
  const drawn = useStyles(styles);
  // Has to come before the check for an empty list, or a failed load without products would hide
  // the section along with its reload.
  if (hasError)
    return (
      <Section>
        <ErrorSection onReload={reload} />
      </Section>
    );
  // Loading isn't asked here, so until there are products the section takes no room.
  if (sdfProducts.length === 0) return null;
  return (
    <Section>
      <SectionTitle>{t('reVidadPage.sdf.title')}</SectionTitle>
      <View style={drawn.panel}>
        <Typography type={TypographyType.P3} letterSpacing={0.5} align="left">
          {t('reVidadPage.sdf.subtitle')}
        </Typography>
        <View style={drawn.row}>
          <Typography type={TypographyType.H6} align="left" style={drawn.name}>
            {t('reVidadPage.sdf.specialOffer')}
          </Typography>
          <SDFProducts
            sdfProducts={sdfProducts}
            isLoading={isLoading}
            hasError={hasError}
            reload={reload}
          />
        </View>
      </View>
      <Divider hasMargin={false} />
    </Section>
  );
}

const styles = createStyles(({ reVidad }) => ({
  panel: {
    marginTop: scale(10),
    marginBottom: scale(20),
    marginHorizontal: scale(30),
    padding: scale(20),
    borderRadius: scale(12),
    backgroundColor: reVidad.sdf.background,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  name: { flexShrink: 1 },
}));
