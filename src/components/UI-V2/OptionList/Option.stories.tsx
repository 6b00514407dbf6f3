/*
 * Shows a single option card in the catalogue, plain, selected and with a picture. WithState keeps
 * the item, so that a press visibly selects or clears it.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { CheckIcon } from '../../../assets';
import { SAMPLE_PICTURE } from '../../catalogueSamples';
import { Option } from './OptionList';

function WithState({ item, ...option }: ComponentProps<typeof Option>) {
  // The arg is read once, on mounting; after that each press stores a copy with selected flipped.
  // A missing selected counts as false, so the first press on "Opt 1" selects it.
  const [shown, setShown] = useState(item);
  return (
    <Option
      {...option}
      item={shown}
      onClick={() => setShown({ ...shown, selected: !shown.selected })}
    />
  );
}

const meta = {
  title: 'OptionCard',
  component: Option,
  tags: ['components'],
  args: { item: { label: 'Opt 1', id: '' }, widthPercentage: 100 / 3, stretchItem: false },
  render: (args) => <WithState {...args} />,
} satisfies Meta<typeof Option>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = { args: { item: { label: 'Opt 2', id: '2', selected: false } } };
export const Selected: Story = { args: { item: { label: 'Opt 3', id: '3', selected: true } } };
export const WithIcon: Story = {
  args: { item: { label: 'Opt 4', id: '4', icon: CheckIcon, selected: false } },
};
export const SelectedWithIcon: Story = {
  args: { item: { label: 'Opt 5', id: '5', sourceUri: SAMPLE_PICTURE, selected: true } },
};
