/*
 * Shows the stepper with three steps, once with a status for each and once without.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { StepperV2, type StepperStep } from './Stepper';

const steps: StepperStep[] = [
  { title: 'Step 1', step: '1', status: 'completed' },
  { title: 'Step 2', step: '2', status: 'active' },
  { title: 'Step 3', step: '3', status: 'disabled' },
];

const meta = {
  title: 'Stepper',
  component: StepperV2,
  tags: ['components'],
  parameters: { layout: 'fullscreen' },
  args: { steps },
} satisfies Meta<typeof StepperV2>;

export default meta;

type Story = StoryObj<typeof meta>;

/**
 * Drops `status` from the shared steps, leaving StepperV2 to draw them by its own default.
 */
export const Default: Story = {
  args: { steps: steps.map(({ title, step }) => ({ title, step })) },
};
export const MultipleStatus: Story = { args: { steps } };
