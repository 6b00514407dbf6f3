import { View } from 'react-native';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';
import { Typography, TypographyType } from '../Typography/Typography';
import { getHistoryItemColor } from './historyLooks';

interface SummaryGraphProps {
  /** The value of a bar as high as the graph. */
  maxValue: number;
  /** The bars, each with the text below it. */
  data: readonly { value: number; date: string }[];
  /** What the bars stand for. */
  label: string;
  /** The type whose colour the bars take. */
  selectedItem: string;
}

/** One total of a history, day by day or hour by hour. */
export function SummaryGraph({ maxValue, data, label, selectedItem }: SummaryGraphProps) {
  const { theme } = useTheme();
  const { bars, caption } = useStyles(styles);
  return (
    <View>
      <View style={bars}>
        {data.map(({ value, date }, position) => (
          <SummaryGraphItem
            // Over two months, a day of the month comes twice.
            key={`${position}-${date}`}
            maxValue={maxValue}
            value={value}
            bottomLabel={date}
            color={getHistoryItemColor(theme, selectedItem)}
          />
        ))}
      </View>
      <Typography
        type={TypographyType.L2}
        bold
        uppercase
        align="left"
        color={theme.history.summary.graph.timeUnit}
        style={caption}
      >
        {label}
      </Typography>
    </View>
  );
}

interface SummaryGraphItemProps {
  maxValue: number;
  value: number;
  bottomLabel: string;
  color: string;
}

function SummaryGraphItem({ maxValue, value, bottomLabel, color }: SummaryGraphItemProps) {
  const { column, area, bar, number } = useStyles(styles);
  const { graph } = useTheme().theme.history.summary;
  const height = (value / maxValue) * BAR_AREA;
  return (
    <View accessible aria-label={`${bottomLabel}: ${value}`} style={column}>
      <View style={area}>
        <View style={[bar, { height, backgroundColor: color }]} />
        <Typography
          type={TypographyType.L2}
          numberOfLines={1}
          color={graph.itemValueLabel}
          style={[number, { bottom: height + NUMBER_ABOVE_BAR - NUMBER_HEIGHT }]}
        >
          {value}
        </Typography>
      </View>
      <Typography
        type={TypographyType.L2}
        bold
        letterSpacing={scale(1)}
        color={graph.itemTimeLabel}
      >
        {bottomLabel}
      </Typography>
    </View>
  );
}

const BAR_AREA = scale(60);
const BAR_WIDTH = scale(25);
const NUMBER_WIDTH = scale(45);
const NUMBER_HEIGHT = scale(18);
/** From the top of the bar to the top of its number. */
const NUMBER_ABOVE_BAR = scale(30);

const styles = createStyles(() => ({
  bars: { flexDirection: 'row', justifyContent: 'center' },
  caption: { marginTop: scale(5) },
  column: {
    alignItems: 'center',
    justifyContent: 'flex-end',
    height: scale(100),
    marginEnd: scale(20),
  },
  area: { justifyContent: 'flex-end', width: BAR_WIDTH, height: BAR_AREA },
  bar: { borderTopStartRadius: scale(20), borderTopEndRadius: scale(20) },
  number: {
    position: 'absolute',
    start: (BAR_WIDTH - NUMBER_WIDTH) / 2,
    width: NUMBER_WIDTH,
    // On the web, a single line is else no wider than the bar.
    maxWidth: NUMBER_WIDTH,
    height: NUMBER_HEIGHT,
  },
}));
