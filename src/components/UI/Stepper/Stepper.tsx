import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslation } from '../../../texts';
import { Colors, scale, useTheme } from '../../../theme';

const { alerts, grey, primary, secondary } = Colors.palette;

const SEVEN_COLORS = [
  primary.yellow,
  primary.orange,
  primary.tealGreen,
  grey.midGrey,
  alerts.green,
  secondary.navy,
  secondary.oldGold,
];
const THREE_COLORS = [primary.orange, primary.tealGreen, primary.yellow];

/** The item at the index, beginning again after the last. */
export const getStepperContentByIndex = <Item,>(
  index: number | undefined,
  items: readonly Item[],
): Item | undefined => (index === undefined ? undefined : items[index % items.length]);

interface StepperProps {
  /** Where the dots are to stand, which also decides their size and colours. */
  templateStepper?: string;
  /** The number of pages. */
  length?: number;
  /** The current page, counted from 0. */
  activeDotIndex?: number;
  /** No space above and below the dots, in the templates that have some. */
  hasNoPadding?: boolean;
}

/** The dots of a carousel, the current page's longer and in colour. */
export function Stepper({
  templateStepper = '',
  length = 0,
  activeDotIndex,
  hasNoPadding = false,
}: StepperProps) {
  const { inactiveDotColor } = useTheme().theme.stepper;
  const { t } = useTranslation();
  if (WITHOUT_DOTS.has(templateStepper)) return null;

  const { row, padding, isLarge } = TEMPLATES.get(templateStepper) ?? DEFAULT_TEMPLATE;
  const size = scale(isLarge ? 10 : 5);
  const activeWidth = scale(isLarge ? 35 : 20);
  const activeColor = getStepperContentByIndex(
    activeDotIndex,
    isLarge ? SEVEN_COLORS : THREE_COLORS,
  );
  return (
    <View
      accessible
      role="img"
      aria-label={t('accessibility.page', { page: (activeDotIndex ?? 0) + 1, length })}
      style={[styles.row, { gap: size }, row, !hasNoPadding && padding]}
    >
      {Array.from({ length }, (_, index) => (
        <View
          key={index}
          style={[
            styles.dot,
            { width: size, height: size },
            index === activeDotIndex
              ? { width: activeWidth, backgroundColor: activeColor }
              : [styles.otherDot, { backgroundColor: inactiveDotColor }],
          ]}
        />
      ))}
    </View>
  );
}

interface Template {
  row: ViewStyle;
  /** The space that `hasNoPadding` takes away. */
  padding?: ViewStyle;
  isLarge?: boolean;
}

const WITHOUT_DOTS = new Set(['wizard', 'subwizardPrimary', 'subwizardSecondary']);

const DEFAULT_TEMPLATE: Template = { row: { paddingTop: 20 }, isLarge: true };

const TEMPLATES = new Map<string, Template>([
  [
    'plansStepper',
    {
      row: { position: 'absolute', bottom: 0, start: 0, end: 0, pointerEvents: 'none' },
      padding: { paddingVertical: scale(30) },
    },
  ],
  ['notificationsStepper', { row: {}, padding: { paddingVertical: scale(30) } }],
  ['sharedPlansStepper', { row: { marginTop: scale(10) } }],
  [
    'cardsCarouselStepper',
    { row: { alignSelf: 'flex-start', marginVertical: scale(10), marginStart: scale(10) } },
  ],
]);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  dot: { borderRadius: scale(50) },
  otherDot: { transform: [{ scale: 0.9 }] },
});
