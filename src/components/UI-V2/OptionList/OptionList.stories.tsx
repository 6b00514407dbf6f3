/*
 * Shows a list of option cards in the catalogue, with plain labels and with pictures. WithState
 * holds the items and answers a pressed id with a new array, which redraws the list.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { CheckIcon } from '../../../assets';
import { SAMPLE_PICTURE } from '../../catalogueSamples';
import { OptionList } from './OptionList';

function WithState({ items, ...list }: ComponentProps<typeof OptionList>) {
  const [shown, setShown] = useState(items);
  // Only the item with the pressed id is copied and flipped, so several can be selected at once.
  // Ids must be unique, or items sharing one would change together.
  const press = (pressedId: string) =>
    setShown(
      shown.map((item) => (item.id === pressedId ? { ...item, selected: !item.selected } : item)),
    );
  return <OptionList {...list} items={shown} onClick={press} />;
}

const meta = {
  title: 'OptionList',
  component: OptionList,
  tags: ['components'],
  args: {
    items: ['SIM', 'eSIM', 'Device', 'Accessories', 'Add-ons'].map((label, index) => ({
      id: String(index + 1),
      label,
    })),
    numberOfColumns: 2,
    stretchItem: false,
  },
  render: (args) => <WithState {...args} />,
} satisfies Meta<typeof OptionList>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
/**
 * Eight items do not fill three columns evenly (3 + 3 + 2), which shows stretchItem on a short
 * last row, next to disabled items and both kinds of picture.
 */
export const WithIcon: Story = {
  args: {
    numberOfColumns: 3,
    stretchItem: true,
    items: [
      { id: '1', label: 'SIM', icon: CheckIcon },
      { id: '2', label: 'eSIM', icon: CheckIcon, disabled: true },
      { id: '3', label: 'Device', icon: CheckIcon },
      { id: '4', label: 'Accessor', icon: CheckIcon, disabled: true },
      { id: '5', label: 'Add-ons', icon: CheckIcon, disabled: true },
      { id: '6', label: 'Plans', icon: CheckIcon, disabled: false },
      { id: '7', label: 'SIM', sourceUri: SAMPLE_PICTURE, disabled: true },
      { id: '8', label: 'eSIM', sourceUri: SAMPLE_PICTURE },
    ],
  },
};
