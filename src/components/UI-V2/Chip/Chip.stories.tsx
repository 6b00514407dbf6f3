/*
 * Shows the chip list inside a page container, with a title above and a line of text below, so
 * that its place among neighbours can be judged. The page holds the id of the one selected chip
 * and works out each chip's isSelected from it on every render.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState } from 'react';
import { scale } from '../../../theme';
import { PageV2ContentContainer } from '../PageV2ContentContainer/PageV2ContentContainer';
import { TypographyTypeV2, TypographyV2 } from '../Typography/Typography';
import { ChipList } from './ChipList';

const categories = [
  { id: '1', label: 'All' },
  { id: '2', label: 'Bronze', description: '50' },
  { id: '3', label: 'Silver', description: '150' },
  { id: '4', label: 'Gold', description: '500' },
  { id: '5', label: 'Platinum', description: '1500' },
];

function Page() {
  // Starts on Bronze, whose id is '2'. A chip passes its own id to onClick, so setSelected can
  // serve as the handler unwrapped.
  const [selected, setSelected] = useState('2');
  return (
    <PageV2ContentContainer>
      <TypographyV2 type={TypographyTypeV2.H3}>Choose a number</TypographyV2>
      <ChipList
        items={categories.map((category) => ({
          ...category,
          isSelected: category.id === selected,
          onClick: setSelected,
        }))}
      />
      <TypographyV2 type={TypographyTypeV2.BodyM} style={{ marginTop: scale(16) }}>
        The last child stands at the bottom
      </TypographyV2>
    </PageV2ContentContainer>
  );
}

/**
 * The story's Page takes no args and builds its own items.
 */
const meta = {
  title: 'ChipList',
  component: ChipList,
  parameters: { layout: 'fullscreen' },
  args: { items: categories },
} satisfies Meta<typeof ChipList>;

export default meta;

export const OnAPage: StoryObj<typeof meta> = { render: Page };
