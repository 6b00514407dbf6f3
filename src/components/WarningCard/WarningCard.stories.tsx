/*
 * Shows the warning card in the component catalogue, with padding around it and one sample
 * sentence as its message.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { WarningCard } from './WarningCard';

const meta = {
  title: 'WarningCard',
  component: WarningCard,
  parameters: { layout: 'padded' },
  args: { warningMessage: 'The plan and all that is left of it go with the number.' },
} satisfies Meta<typeof WarningCard>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
