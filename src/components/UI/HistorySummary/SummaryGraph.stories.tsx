/*
 * Shows the bar graph in the component catalogue, with a week of days and with a single hour.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { SummaryGraph } from './SummaryGraph';

/**
 * The values take in the edges: 0 leaves no bar, 2050 equals maxValue and fills the area, and 83.5
 * has a fraction.
 */
const meta = {
  title: 'SummaryGraph',
  component: SummaryGraph,
  args: {
    maxValue: 2050,
    data: [640, 1480, 910, 0, 2050, 1760, 83.5].map((value, day) => ({
      value,
      date: String(day + 1),
    })),
    label: 'Days',
    selectedItem: 'DATA',
  },
  argTypes: { selectedItem: { options: ['DATA', 'VOICE', 'SMS', 'IN', 'OUT'], control: 'select' } },
} satisfies Meta<typeof SummaryGraph>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Days: Story = {};
export const OneHour: Story = {
  args: { maxValue: 12, data: [{ value: 12, date: '9' }], label: 'Hours', selectedItem: 'SMS' },
};
