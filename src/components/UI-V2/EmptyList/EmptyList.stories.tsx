/*
 * Shows the block in its two forms, nothing found and not loaded, from one set of labels. The args
 * set isVisible, without which nothing would be drawn.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { EmptyList } from './EmptyList';

const meta = {
  title: 'EmptyList',
  component: EmptyList,
  args: {
    isVisible: true,
    labels: {
      empty: { title: 'No numbers found', description: 'Try fewer digits.' },
      error: {
        title: 'The numbers didn’t load',
        description: 'Check your connection.',
        button: 'Try again',
      },
    },
  },
} satisfies Meta<typeof EmptyList>;

export default meta;

type Story = StoryObj<typeof meta>;

export const NothingFound: Story = {};
/**
 * Only the flag is added here; the texts and the button's title come from labels.error above.
 */
export const NotLoaded: Story = { args: { hasError: true } };
