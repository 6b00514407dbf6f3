import { type Meta, type StoryObj } from '@storybook/react-native';
import { action } from 'storybook/actions';
import { TavroRating } from './TavroRating';

const meta = {
  title: 'TavroRating',
  component: TavroRating,
  args: { title: 'How did we do?', onSelect: action('selected') },
} satisfies Meta<typeof TavroRating>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
