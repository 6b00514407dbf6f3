/*
 * Draws a labelled row of pills that scrolls sideways. Each pill brings its own state and handler,
 * so nothing is remembered here, and a press shows only once the caller passes in new pills.
 * Colours come from the theme, while spacing is fixed in a separate style sheet.
 */
import { type Role, ScrollView, StyleSheet, View } from 'react-native';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { Icon } from '../../../../components/UI/Icon/Icon';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';

interface FilterPillsProps {
  label: string;
  /**
   * The label is also the React key and the accessible name, so two pills in one group mustn't
   * share it.
   */
  pills: readonly { label: string; isSelected: boolean; onPress: () => void }[];
  /** Whether one excludes the others. */
  role: Extract<Role, 'radio' | 'checkbox'>;
}

/** Options side by side, under what they are options of. */
export function FilterPills({ label, pills, role }: FilterPillsProps) {
  const { filters } = useTheme().theme.history;
  // The selected style is laid over the basic one and replaces only its background; a selected
  // pill also gains an icon and so becomes wider.
  const { pill, selectedPill } = useStyles(styles);
  return (
    <View style={layout.group}>
      <Typography
        bold
        uppercase
        size={scale(12)}
        letterSpacing={scale(1.5)}
        align="left"
        color={filters.subtitle}
        style={layout.label}
      >
        {label}
      </Typography>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={layout.pills}
      >
        {pills.map(({ label: title, isSelected, onPress }) => (
          <Touchable
            key={title}
            label={title}
            role={role}
            aria-checked={isSelected}
            drawnSize={{ width: 44, height: HEIGHT }}
            onPress={onPress}
            style={[pill, isSelected && selectedPill]}
          >
            <Typography
              type={TypographyType.L2}
              bold
              uppercase
              color={isSelected ? filters.textSelected : filters.text}
            >
              {title}
            </Typography>
            {isSelected && <Icon name="Selected" size={12} tintColor={filters.textSelected} />}
          </Touchable>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * Shared by the pill's style and the size reported to the touchable, so that the two agree. Half
 * of it as the radius makes the ends round.
 */
const HEIGHT = scale(32);

const layout = StyleSheet.create({
  group: { marginBottom: scale(10) },
  label: { paddingHorizontal: scale(30) },
  // With room for the shadows.
  pills: { gap: scale(10), paddingVertical: scale(10), paddingHorizontal: scale(30) },
});

/**
 * The shadow colour gets "66" appended as its opacity: hexadecimal 66 is 102 of 255, or 40%. This
 * works only if the theme gives that colour as a six-digit hex value.
 */
const styles = createStyles(({ history: { filters } }) => ({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(6),
    height: HEIGHT,
    paddingHorizontal: scale(14),
    borderRadius: HEIGHT / 2,
    backgroundColor: filters.background,
    boxShadow: `0 1px 4px ${filters.shadow}66`,
  },
  selectedPill: { backgroundColor: filters.backgroundSelected },
}));
