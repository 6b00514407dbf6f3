/*
 * Shows the header with its title under the back button, at step 1 of 2, and with the title beside
 * the button. The empty `customBack` keeps a press from reaching the navigator.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { NavigationHeaderTitle } from './NavigationHeaderTitle';

const meta = {
  title: 'NavigationHeaderTitle',
  component: NavigationHeaderTitle,
  parameters: { layout: 'fullscreen' },
  args: { title: 'Send a gift', subtitle: 'Who is it for?', customBack: () => {} },
} satisfies Meta<typeof NavigationHeaderTitle>;

export default meta;

type Story = StoryObj<typeof meta>;

export const TitleBelow: Story = { args: { stepperTotal: 2, stepperActive: 1 } };
export const TitleBeside: Story = { args: { sameLine: true } };
