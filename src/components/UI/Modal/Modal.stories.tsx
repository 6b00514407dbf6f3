/*
 * Shows the modal in Storybook behind a button that opens it, once with an opaque sheet and once
 * with a translucent one of full height.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState } from 'react';
import { scale } from '../../../theme';
import { Button } from '../Controls/Buttons/Button/Button';
import { Typography, TypographyType } from '../Typography/Typography';
import { EnumBackdropOpacity, Modal } from './Modal';

const meta = {
  title: 'Modal (first generation)',
  component: Modal,
  args: { height: 80, backdropOpacity: EnumBackdropOpacity.Medium },
  argTypes: {
    height: { control: 'number' },
    opacityCode: { control: 'text' },
    backdropOpacity: { control: 'select', options: Object.values(EnumBackdropOpacity) },
  },
  // The modal never closes by itself, so the story holds `isVisible` and clears it on a backdrop
  // press or on back. These props come after `args`, so the controls can't override them.
  render: function Story(args) {
    const [isVisible, setIsVisible] = useState(false);
    const close = () => setIsVisible(false);
    return (
      <>
        <Button title="Open" onPress={() => setIsVisible(true)} />
        <Modal {...args} isVisible={isVisible} onBackdropPress={close} onBackButtonPress={close}>
          <Typography type={TypographyType.H3} style={{ flex: 1, marginTop: scale(30) }}>
            Verify your number
          </Typography>
        </Modal>
      </>
    );
  },
} satisfies Meta<typeof Modal>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
/**
 * D9 is 217 of 255, so the sheet's background is about 85 per cent opaque.
 */
export const SeeThrough: Story = { args: { opacityCode: 'D9', height: 100 } };
