/*
 * Draws a former price as small bold text with a thin bar laid over it. Unit and value are joined
 * twice: once as one string for the accessibility sentence, once as nested text in which the unit
 * is smaller. The card layout decides the alignment and the bar's colour, while the basket flag
 * changes only the colour of the text.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { type CardLayoutContainerEnum } from 'tavro_library';
import { useTranslation } from '../../../texts';
import { scale, useTheme } from '../../../theme';
import { readAs } from '../readAs';
import { Typography, TypographyType } from '../Typography/Typography';
import { isSmallCard } from './cardLayouts';

interface ScratchedValueProps {
  /** The old value, drawn as it comes. */
  value: number | string;
  /** Stands before the value. */
  unit?: string;
  /** Layout of the product card that holds it. */
  cardLayout?: CardLayoutContainerEnum;
  /** Takes the basket's colours in place of the shop's. */
  isBasketCard?: boolean;
}

/** An old price with a line through it. */
export function ScratchedValue({
  value,
  unit = '',
  cardLayout,
  isBasketCard = false,
}: ScratchedValueProps) {
  const { t } = useTranslation();
  const { currency, primary, shop } = useTheme().theme;
  const color = isBasketCard ? currency.title.oldPrice : shop.product.oldValueText;
  // The branch avoids a leading space: unit "SAR" and value 120 give "SAR 120", and without a unit
  // the text is just "120".
  const price = unit ? `${unit} ${value}` : `${value}`;
  return (
    <View style={[styles.row, isSmallCard(cardLayout) && styles.startRow]}>
      <View>
        <Typography
          type={TypographyType.L1}
          bold
          lineHeight={scale(20)}
          color={color}
          style={styles.text}
          {...readAs(t('accessibility.oldPrice', { price }))}
        >
          {unit ? (
            <Typography
              type={TypographyType.L4}
              bold
              size={scale(12)}
              lineHeight={scale(20)}
              color={color}
            >
              {unit}{' '}
            </Typography>
          ) : null}
          {value}
        </Typography>
        <View
          style={[
            styles.line,
            { backgroundColor: cardLayout ? primary.tealGreen : primary.yellow },
          ]}
        />
      </View>
    </View>
  );
}

/**
 * Goes into both the text's top padding and the bar's offset, so the two move together: the bar
 * lies at scale(9) on iOS and at scale(5) + scale(9) elsewhere. It must stay above the styles,
 * which read it while the module loads.
 */
const ROOM_ABOVE = Platform.OS === 'ios' ? 0 : scale(5);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    marginTop: scale(5),
  },
  startRow: { justifyContent: 'flex-start', marginStart: scale(9) },
  text: { paddingTop: ROOM_ABOVE },
  line: {
    position: 'absolute',
    top: ROOM_ABOVE + scale(9),
    start: 0,
    end: 0,
    height: scale(2),
  },
});
