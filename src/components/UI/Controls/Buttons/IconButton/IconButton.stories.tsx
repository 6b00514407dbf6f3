/*
 * Shows the icon button with a back icon in orange, and logs its presses through the `onPress`
 * action.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { Colors } from '../../../../../theme';
import { IconButton } from './IconButton';

const meta = {
  title: 'IconButton',
  component: IconButton,
  args: {
    name: 'Back',
    size: 24,
    tintColor: Colors.palette.primary.orange,
    accessibilityLabel: 'Back',
  },
  argTypes: { onPress: { action: 'onPress' } },
} satisfies Meta<typeof IconButton>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
