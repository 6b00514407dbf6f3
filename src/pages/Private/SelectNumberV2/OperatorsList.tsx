/*
 * Lists the operators in two groups, each under a heading, and reports a tap with the whole
 * operator. mapNumberOperatorsToListItems does the grouping and ties onPressOperator to the rows,
 * so nothing is selected or stored here.
 */
import { ScrollView } from 'react-native';
import type { DonorOperator } from 'tavro_library';
import { mapNumberOperatorsToListItems } from '../../../components/DonorOperators/donorOperators';
import { ListItem } from '../../../components/UI-V2/List/ListItem/ListItem';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { STRONG_TITLE } from './SelectNumberTypeStep';

/** Who a number can come from; our other brand stands above the others. */
export function OperatorsList({
  operatorsList,
  onPressOperator,
}: {
  operatorsList: readonly DonorOperator[];
  onPressOperator: (operator: DonorOperator) => void;
}) {
  const { t } = useTranslation();
  const { sectionTitle } = useStyles(styles);
  // Without operators nothing is drawn, not even the headings. The check stands after the hooks,
  // which have to run on each render.
  if (operatorsList.length === 0) return null;
  const { vekOperator, otherOperators } = mapNumberOperatorsToListItems({
    operatorsList,
    onClick: onPressOperator,
  });
  const drawTitle = (title: string) => (
    <TypographyV2 type={TypographyTypeV2.H5} role="heading" style={sectionTitle}>
      {title}
    </TypographyV2>
  );
  // The first group appears only if the mapping found its operator. The position in the key keeps
  // it unique even where two rows have the same id and title. Of three rows the first two get a
  // divider, the last none.
  return (
    <ScrollView showsVerticalScrollIndicator={false}>
      {vekOperator && (
        <>
          {drawTitle(t('checkout.v2.steps.selectNumber.exitingNumber.operators.vekDescription'))}
          <ListItem item={vekOperator} titleComponentProps={STRONG_TITLE} />
        </>
      )}
      {drawTitle(t('checkout.v2.steps.selectNumber.exitingNumber.operators.othersDescription'))}
      {otherOperators.map((item, position) => (
        <ListItem
          key={`${item.id}-${String(item.title)}-${position}`}
          item={item}
          titleComponentProps={STRONG_TITLE}
          showDivider={position < otherOperators.length - 1}
        />
      ))}
    </ScrollView>
  );
}

const styles = createStyles(({ V2 }) => ({
  sectionTitle: { marginTop: scale(16), color: V2.text.secondary, textAlign: 'left' },
}));
