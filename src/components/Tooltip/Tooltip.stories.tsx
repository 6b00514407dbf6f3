/*
 * Shows the two ways to draw a hint: in a popover that a press opens, and in the layout next to
 * its target. Both take their texts from the args of `meta`, whose `isVisible` the first story
 * replaces with its own state.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState } from 'react';
import { View } from 'react-native';
import { scale } from '../../theme';
import { ButtonV2 } from '../UI-V2/Button/Button';
import { TooltipComponent } from './TooltipComponent';
import { TooltipPopover } from './TooltipPopover';

const meta = {
  title: 'Tooltip',
  component: TooltipPopover,
  args: {
    isVisible: false,
    title: 'Your parcel',
    description: 'We call this number before we come.',
  },
} satisfies Meta<typeof TooltipPopover>;

export default meta;

type Story = StoryObj<typeof meta>;

/** Above everything, for as long as a finger is on the button. */
export const Held: Story = {
  // A named function rather than an arrow, as it is a component with a state of its own.
  render: function Help(props) {
    const [isPressed, setIsPressed] = useState(false);
    return (
      <TooltipPopover {...props} isVisible={isPressed}>
        <ButtonV2
          title="Press and hold"
          onPressIn={() => setIsPressed(true)}
          onPressOut={() => setIsPressed(false)}
        />
      </TooltipPopover>
    );
  },
};

/** Drawn with what it explains. */
export const Standing: Story = {
  // The hint is placed absolutely below the button and adds no height, so the box of 160 keeps
  // room for it.
  render: ({ title, description }) => (
    <View style={{ height: scale(160) }}>
      <TooltipComponent title={title} description={description}>
        <ButtonV2 title="Here" />
      </TooltipComponent>
    </View>
  ),
};
