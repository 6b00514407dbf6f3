/*
 * Shows the bubble around a button that opens it, with a list of wallet actions inside. The shared
 * render hands each story's args to a wrapper that keeps the visibility itself, so the stories
 * differ in their args alone.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { type ComponentProps, useState } from 'react';
import { WalletActionEnum } from 'tavro_library';
import { ActionsList } from '../ActionsList/ActionsList';
import { Button } from '../UI/Controls/Buttons/Button/Button';
import { PopUp } from './PopUp';

const { DoviRecharge, Recharge, Manage } = WalletActionEnum;

const actions = [
  { id: DoviRecharge, label: 'Recharge card', isFocused: true },
  { id: Recharge, label: 'Payment card' },
  { id: Manage, label: 'Manage balance' },
];

/**
 * The visibility and the close handler come after the spread, so the state here wins over the
 * args. Those in the meta are there because the props are required.
 */
function OpenedByButton(props: ComponentProps<typeof PopUp>) {
  const [isVisible, setIsVisible] = useState(false);
  return (
    <PopUp {...props} isVisible={isVisible} onClose={() => setIsVisible(false)}>
      <Button title="Open" small onPress={() => setIsVisible(true)} />
    </PopUp>
  );
}

const meta = {
  title: 'PopUp',
  component: PopUp,
  args: {
    isVisible: false,
    isFullWidth: true,
    onClose: () => {},
    popUpData: {
      title: 'Recharge options',
      component: <ActionsList options={actions} onPressOption={() => {}} />,
    },
  },
  render: (args) => <OpenedByButton {...args} />,
} satisfies Meta<typeof PopUp>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Below: Story = {};
/**
 * Without the full width, PopUp adds its inset: 95% of the screen's width, with a padding of 10 at
 * either side.
 */
export const AboveAndNarrower: Story = { args: { placement: 'top', isFullWidth: false } };
export const WithFailure: Story = {
  args: {
    popUpData: {
      title: 'Recharge options',
      component: (
        <ActionsList options={actions} onPressOption={() => {}} error={{ hasError: true }} />
      ),
    },
  },
};
