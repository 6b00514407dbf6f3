import { type Meta, type StoryObj } from '@storybook/react-native';
import { PhoneIcon } from '../../../assets';
import { OptionList } from './OptionList';

const meta = {
  title: 'OptionList',
  component: OptionList,
  tags: ['components'],
  args: {
    numberOfColumns: 2,
    stretchItem: true,
    items: [
      { id: '1', label: 'National ID', selected: true },
      { id: '2', label: 'Iqama' },
      { id: '3', label: 'Visitor', disabled: true },
    ],
  },
} satisfies Meta<typeof OptionList>;

export default meta;

type Story = StoryObj<typeof meta>;

export const TwoColumns: Story = {};
export const WithPictures: Story = {
  args: {
    numberOfColumns: 3,
    stretchItem: false,
    items: ['One', 'Two', 'Three', 'Four'].map((label, index) => ({
      id: label,
      label,
      icon: PhoneIcon,
      selected: index === 0,
    })),
  },
};
