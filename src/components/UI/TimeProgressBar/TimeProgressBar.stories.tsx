import { type Meta, type StoryObj } from '@storybook/react-native';
import { action } from 'storybook/actions';
import { TimeProgressBar } from './TimeProgressBar';

const meta = {
  title: 'TimeProgressBar',
  component: TimeProgressBar,
  parameters: { layout: 'padded' },
  args: { durationInSeconds: 60, onFinish: action('onFinish') },
} satisfies Meta<typeof TimeProgressBar>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
