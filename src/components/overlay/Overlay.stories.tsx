/*
 * Two stories to try by hand: a toast, a modal and a sheet opened out of one another, and a bubble
 * beside a button. The stories own the open states; overlays only report presses, and the handlers
 * here clear the state that opened them. The toast has no such state: it goes through the shared
 * toasts object to the host drawn last.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { scale, useTheme } from '../../theme';
import { Button } from '../UI/Controls/Buttons/Button/Button';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { BottomSheet } from './BottomSheet';
import { Overlay } from './Overlay';
import { Popover } from './Popover';
import { ToastHost } from './ToastHost';
import { createToasts } from './toasts';

const meta = { title: 'Overlay', component: Overlay } satisfies Meta<typeof Overlay>;

export default meta;

type Story = StoryObj<typeof meta>;

function Panel({ title, children }: { title: string; children?: ReactNode }) {
  const { theme } = useTheme();
  return (
    <View style={{ backgroundColor: theme.modal.modalBackground, padding: scale(30) }}>
      <Typography type={TypographyType.H3}>{title}</Typography>
      {children}
    </View>
  );
}

/**
 * Created once for the module, so that show and the host's source belong to the same object across
 * renders. The key is what show names as renderer, and its data arrives as the title.
 */
const toasts = createToasts({ panel: (title: string) => <Panel title={title} /> });

/** Each is opened from the one below; the back button closes them in order. */
export const ToastAboveModalAboveSheet: Story = {
  render: function Stack() {
    // Cleared by onClosed as well as by onBack: after a drag or a tap above it the sheet has
    // closed by itself while this is still true, and the open button would then change nothing.
    const [hasSheet, setHasSheet] = useState(false);
    const [hasModal, setHasModal] = useState(false);
    const showToast = () => toasts.show({ renderer: 'panel', data: 'Toast' });
    return (
      <>
        <Button title="Open sheet" onPress={() => setHasSheet(true)} />
        <BottomSheet
          isVisible={hasSheet}
          handleColor="grey"
          onBack={() => setHasSheet(false)}
          onClosed={() => setHasSheet(false)}
        >
          <Panel title="Sheet">
            <Button title="Open modal" onPress={() => setHasModal(true)} />
          </Panel>
        </BottomSheet>
        <Overlay
          isVisible={hasModal}
          placement="center"
          onBack={() => setHasModal(false)}
          onBackdropPress={() => setHasModal(false)}
        >
          <Panel title="Modal">
            <Button title="Show toast" onPress={showToast} />
          </Panel>
        </Overlay>
        <ToastHost source={toasts.source} />
      </>
    );
  },
};

export const Bubble: Story = {
  // The button stands at the end edge with a title far wider than itself, so the bubble has to
  // shift inwards to stay visible.
  render: function Bubble() {
    // The pointer takes the same background colour as Panel, so the two look like one piece.
    const { theme } = useTheme();
    const [isVisible, setIsVisible] = useState(false);
    return (
      <View style={{ alignSelf: 'flex-end' }}>
        <Popover
          isVisible={isVisible}
          offset={scale(10)}
          pointerColor={theme.modal.modalBackground}
          content={<Panel title="A bubble keeps within the screen" />}
          onRequestClose={() => setIsVisible(false)}
        >
          <Button title="Open bubble" small onPress={() => setIsVisible(true)} />
        </Popover>
      </View>
    );
  },
};
