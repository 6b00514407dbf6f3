/*
 * Catalogue page that draws the same seven cards in each of the four sizes, 28 in all, with a
 * heading per size. Sizes and cards are plain lists, so a new entry in either runs through the
 * whole grid.
 */
import { type Meta } from '@storybook/react-native';
import { type ComponentProps } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { ColorsV2, scale } from '../../../theme';
import { TypographyTypeV2, TypographyV2 } from '../Typography/Typography';
import { CardV2, type CardSize } from './Card';

const meta = {
  title: 'Card',
  component: CardV2,
  parameters: { layout: 'fullscreen' },
} satisfies Meta<typeof CardV2>;

export default meta;

const PlaceholderIcon = () => (
  <View
    style={{
      alignItems: 'center',
      justifyContent: 'center',
      width: scale(32),
      height: scale(32),
      borderRadius: scale(16),
      backgroundColor: ColorsV2.orange[500],
    }}
  >
    <Text style={{ color: ColorsV2.white }}>♥</Text>
  </View>
);

const sizes: CardSize[] = ['small', 'medium', 'large', 'xl'];

/**
 * One element can stand in several cards: it is only a description, and each card mounts its own
 * copy.
 */
const icon = <PlaceholderIcon />;
/**
 * Titles double as keys within a size, so two cards must not share one.
 */
const cards: ComponentProps<typeof CardV2>[] = [
  { title: 'Default Card' },
  { title: 'Card with Description', description: 'This is a description.' },
  { title: 'Card with Icon', icon },
  { title: 'Card with Badge', badgeValue: '5', badgeVariant: 'success' },
  { title: 'Card with Icon & Badge', icon, badgeValue: '10', badgeVariant: 'new' },
  { title: 'Card with Description & Icon', description: 'Another description.', icon },
  {
    title: 'Full Card',
    description: 'Card with everything.',
    icon,
    badgeValue: '99',
    badgeVariant: 'removed',
  },
];

/**
 * A bare component works as a story. Only the first letter of a size is raised for its heading, so
 * 'small' becomes 'Small size' and 'xl' becomes 'Xl size'.
 */
export const AllCards = () => (
  <ScrollView
    tabIndex={0}
    style={{ backgroundColor: ColorsV2.grey[950] }}
    contentContainerStyle={{ padding: scale(16), gap: scale(12) }}
  >
    {sizes.map((size) => (
      <View key={size} style={{ gap: scale(12) }}>
        <TypographyV2 type={TypographyTypeV2.H4} style={{ color: ColorsV2.white }}>
          {`${size.charAt(0).toUpperCase()}${size.slice(1)} size`}
        </TypographyV2>
        {cards.map((card) => (
          <CardV2 key={card.title} size={size} {...card} />
        ))}
      </View>
    ))}
  </ScrollView>
);
