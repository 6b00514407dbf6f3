import { Platform, ScrollView, type ViewStyle } from 'react-native';
import { createStyles, scale, useStyles } from '../../../theme';
import { Touchable } from '../Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../Typography/Typography';
import { useScrolledChoice } from '../useScrolledChoice';

interface DateWheelProps {
  /** What a screen reader calls the wheel. */
  label: string;
  entries: readonly string[];
  /** The entry in the middle. */
  selected: number;
  /** Takes the room that its neighbours leave. */
  isWide?: boolean;
  /** Another entry was turned into the middle, or pressed. */
  onSelect: (position: number) => void;
}

const ENTRY = scale(32);
/** Entries above and below the one in the middle. */
const AROUND = 2;

/** A column of entries that comes to rest with one of them in the middle. */
export function DateWheel({ label, entries, selected, isWide = false, onSelect }: DateWheelProps) {
  const { wheel, wide, content, entry, text, chosen } = useStyles(styles);
  const scroller = useScrolledChoice({
    selected,
    count: entries.length,
    interval: ENTRY,
    isVertical: true,
    onChoose: onSelect,
  });

  return (
    <ScrollView
      {...scroller}
      role="radiogroup"
      aria-label={label}
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      decelerationRate="fast"
      {...(Platform.OS === 'web' ? { pagingEnabled: true } : { snapToInterval: ENTRY })}
      // For browsers, which else bring an entry to the very edge.
      style={[wheel, isWide && wide, { scrollPaddingBlock: AROUND * ENTRY } as ViewStyle]}
      contentContainerStyle={content}
    >
      {entries.map((each, position) => (
        <Touchable
          key={each}
          role="radio"
          aria-checked={position === selected}
          // The others would scroll into view, and leave the wheel beside its choice.
          tabIndex={position === selected ? 0 : -1}
          label={each}
          // The neighbours are as near as the entries are high.
          drawnSize={{ width: 44, height: 44 }}
          onPress={() => onSelect(position)}
          style={entry}
        >
          <Typography
            type={position === selected ? TypographyType.H3 : TypographyType.P1}
            bold={position === selected}
            numberOfLines={1}
            lineHeight={scale(28)}
            style={position === selected ? chosen : text}
          >
            {each}
          </Typography>
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = createStyles(({ V2, button }) => ({
  wheel: { flexGrow: 0, width: scale(72), height: (2 * AROUND + 1) * ENTRY },
  wide: { flexGrow: 1, flexShrink: 1 },
  content: { paddingVertical: AROUND * ENTRY },
  entry: { alignItems: 'center', justifyContent: 'center', height: ENTRY },
  text: { color: V2.text.secondary },
  chosen: { color: button.background.primary.active },
}));
