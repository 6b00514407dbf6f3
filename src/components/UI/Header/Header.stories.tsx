/*
 * Shows the stepper between the two header buttons, above a title. The stories vary the arguments
 * of the stepper alone; the buttons get no action and the title is fixed.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { View } from 'react-native';
import { scale } from '../../../theme';
import { HeaderButton, HeaderButtonEnum } from './HeaderButton';
import { HeaderTitle } from './HeaderTitle';
import { StepperHeader } from './StepperHeader';

const meta = {
  title: 'Header',
  component: StepperHeader,
  args: { total: 4, active: 2 },
  argTypes: { isComplete: { control: 'boolean' }, hasSubStep: { control: 'boolean' } },
  render: (args) => (
    <View style={{ width: '100%', gap: scale(20) }}>
      <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
        <HeaderButton type={HeaderButtonEnum.Back} />
        <StepperHeader {...args} />
        <HeaderButton type={HeaderButtonEnum.Close} />
      </View>
      <HeaderTitle title="Delivery" subtitle="Where shall we bring it?" noVerticalMargin />
    </View>
  ),
} satisfies Meta<typeof StepperHeader>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Steps: Story = {};
/**
 * With four steps from the shared arguments, step 1 is complete, step 2 is a pill whose second of
 * three bars is wide, and 3 and 4 are inactive.
 */
export const SubSteps: Story = { args: { hasSubStep: true, totalSubStep: 3, activeSubStep: 2 } };
export const Complete: Story = { args: { isComplete: true } };
