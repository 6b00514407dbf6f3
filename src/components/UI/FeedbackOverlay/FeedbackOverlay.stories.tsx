import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { Button } from 'react-native';
import { ButtonStyleEnum } from 'tavro_library';
import { FeedbackOverlay } from './FeedbackOverlay';

function OverlayTemplate(props: ComponentProps<typeof FeedbackOverlay>) {
  const [isVisible, setIsVisible] = useState(true);
  return (
    <>
      <Button title="Open overlay" onPress={() => setIsVisible(true)} />
      <FeedbackOverlay {...props} isVisible={isVisible} onClose={() => setIsVisible(false)} />
    </>
  );
}

const meta = {
  title: 'FeedbackOverlay',
  component: FeedbackOverlay,
  args: {
    title: 'Remove this plan?',
    titleBold: true,
    message: 'You keep what is left of it until the end of the month.',
    buttons: [
      { label: 'Remove', action: () => {}, variant: ButtonStyleEnum.Primary },
      { label: 'Keep', action: () => {}, variant: ButtonStyleEnum.Tertiary },
    ],
  },
  argTypes: {
    alignRow: { control: 'boolean' },
    darkerBackdrop: { control: 'boolean' },
    isLoading: { control: 'boolean' },
  },
  render: (args) => <OverlayTemplate {...args} />,
} satisfies Meta<typeof FeedbackOverlay>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
export const InTheMiddle: Story = { args: { justifyContent: 'center', alignRow: true } };
export const Loading: Story = { args: { isLoading: true } };
