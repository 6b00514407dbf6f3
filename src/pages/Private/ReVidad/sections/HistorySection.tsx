/*
 * Shows the last week's usage totals, with a button below them that goes to the full history. The
 * query hook supplies the totals, their status and the function that loads them. That one function
 * serves both ways of counting again: the parent calls it through the ref, and the user through
 * the reload of the error view.
 */
import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonStyleEnum, RequestStatusEnum, useUsageHistoryTotalQuery } from 'tavro_library';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { ErrorSection } from '../../../../components/UI/ErrorSection/ErrorSection';
import { HistorySummary } from '../../../../components/UI/HistorySummary/HistorySummary';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { AppStackScreensEnum, navigate } from '../../../../navigation';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';
import { Divider, Section, SectionTitle } from '../frame/Section';

export interface HistorySectionHandle {
  /** Counts the usage again. */
  getTotalData: () => void;
}

/** What the selected account or line has used in the last week. */
export function HistorySection({ ref }: { ref?: Ref<HistorySectionHandle> }) {
  const { t, i18n } = useTranslation();
  const { total, totalStatus, getTotalData } = useUsageHistoryTotalQuery({
    language: i18n.language,
  });
  // Rebuilt whenever getTotalData changes, so a call through the ref doesn't reach the function of
  // an earlier render.
  useImperativeHandle(ref, () => ({ getTotalData }), [getTotalData]);

  // The status is asked before the length: an empty list says that nothing was used only once the
  // request has succeeded.
  const drawTotals = () => {
    if (totalStatus === RequestStatusEnum.Error)
      return (
        <View style={styles.error}>
          <ErrorSection onReload={getTotalData} />
        </View>
      );
    if (totalStatus === RequestStatusEnum.Success && total.length === 0)
      return (
        <Typography type={TypographyType.P1} style={styles.empty}>
          {t('reVidadPage.history.empty')}
        </Typography>
      );
    // Any status besides Error and Success ends up here too, so the first load and a later one
    // show the summary in its loading form.
    return (
      <View style={styles.totals}>
        <HistorySummary items={total} isLoading={totalStatus !== RequestStatusEnum.Success} />
      </View>
    );
  };

  return (
    <Section>
      <Section>
        <SectionTitle>{t('reVidadPage.history.title')}</SectionTitle>
        {drawTotals()}
      </Section>
      <Divider hasMargin={false} />
      <Button
        title={t('reVidadPage.section.moreDetails.label')}
        variant={ButtonStyleEnum.Link}
        onPress={() =>
          navigate(AppStackScreensEnum.MORE_STACK, { screen: AppStackScreensEnum.HISTORY })
        }
      />
    </Section>
  );
}

const styles = StyleSheet.create({
  totals: { marginTop: scale(10) },
  error: { justifyContent: 'center', minHeight: scale(120), marginVertical: scale(5) },
  empty: { marginTop: scale(20), marginHorizontal: scale(30) },
});
