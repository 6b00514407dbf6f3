/*
 * Draws four of the app's animations in Storybook, each starting by itself; the two spinners run
 * at speed 1.8, and the background is the only one that covers its space instead of standing in a
 * 16:9 box.
 */
import type { Meta, StoryObj } from '@storybook/react-native';
import { scale } from '../../../theme';
import { AnimationsEnum, LottieAnimation } from './LottieAnimation';

const meta = {
  title: 'Animation',
  component: LottieAnimation,
  args: { autoPlay: true, style: { width: scale(160), aspectRatio: 16 / 9 } },
} satisfies Meta<typeof LottieAnimation>;

export default meta;

type Story = StoryObj<typeof meta>;

export const LoadingSpinner: Story = { args: { name: AnimationsEnum.LoadingSpinner, speed: 1.8 } };

export const LoadingSpinnerV2: Story = {
  args: { name: AnimationsEnum.LoadingSpinnerV2, speed: 1.8 },
};

/**
 * With `loop` off it plays through once instead of starting over.
 */
export const RegisterLogo: Story = { args: { name: AnimationsEnum.RegisterLogo, loop: false } };

export const RegisterBackground: Story = {
  parameters: { layout: 'fullscreen' },
  args: { name: AnimationsEnum.RegisterBackground, resizeMode: 'cover', style: { flex: 1 } },
};
