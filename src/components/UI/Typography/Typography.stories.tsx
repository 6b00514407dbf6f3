import { type Meta, type StoryObj } from '@storybook/react-native';
import { ScrollView } from 'react-native';
import { scale } from '../../../theme';
import { Typography, TypographyType } from './Typography';

const meta = {
  title: 'Typography (first generation)',
  component: Typography,
  args: { type: TypographyType.H1, children: 'Your plan' },
  argTypes: {
    type: { control: 'select', options: Object.values(TypographyType) },
    align: { control: 'select', options: ['left', 'center', 'right'] },
  },
} satisfies Meta<typeof Typography>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};

/** The whole scale, in both scripts. */
export const Scale: Story = {
  parameters: { layout: 'fullscreen' },
  render: () => (
    <ScrollView tabIndex={0} contentContainerStyle={{ padding: scale(20), gap: scale(12) }}>
      {Object.values(TypographyType).map((type) => (
        <Typography key={type} type={type} align="left">
          {type} باقتك Your plan 25
        </Typography>
      ))}
    </ScrollView>
  ),
};
