/*
 * Shows the folding label in Storybook in both orders; the stories share the args of the meta, and
 * the second adds only the inversion.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { Icon } from '../../../../components/UI/Icon/Icon';
import { AnimatedLabel } from './AnimatedLabel';

const meta = {
  title: 'AnimatedLabel',
  component: AnimatedLabel,
  args: { text: 'Gift', icon: <Icon name="Gift" size={26} />, width: 55, action: () => {} },
} satisfies Meta<typeof AnimatedLabel>;

export default meta;

type Story = StoryObj<typeof meta>;

export const IconFirst: Story = {};
export const TextFirst: Story = { args: { inverted: true } };
