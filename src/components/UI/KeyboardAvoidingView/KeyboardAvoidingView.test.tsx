/*
 * Draws each container that may hold a field and checks that it makes room at the bottom when the
 * keyboard opens. The test plays both the layout and the keyboard itself, and the layout has to
 * come first, as the room is worked out from it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactElement } from 'react';
import { DeviceEventEmitter, KeyboardAvoidingView as Avoiding, Platform, Text } from 'react-native';
import { ModalV2 } from '../../UI-V2/Modal/Modal';
import { OpenAutoComplete } from '../Controls/AutoComplete/OpenAutoComplete';
import { Modal } from '../Modal/Modal';
import { KeyboardAvoidingView } from './KeyboardAvoidingView';

const field = <Text>A field</Text>;
const nothing = () => {};

const places: [string, ReactElement][] = [
  ['a page', <KeyboardAvoidingView key="page">{field}</KeyboardAvoidingView>],
  [
    'a sheet',
    <Modal key="sheet" isVisible height={92}>
      {field}
    </Modal>,
  ],
  ['a full sheet', <ModalV2 key="full">{field}</ModalV2>],
  [
    'an open list',
    <OpenAutoComplete key="list" isOpen top={90} label="" onClose={nothing} onShown={nothing}>
      {field}
    </OpenAutoComplete>,
  ],
];

test.each(places)(
  'the keyboard of an Android phone leaves the fields of %s in sight',
  async (_, place) => {
    // Must precede the drawing: React Native's view picks its keyboard events by platform when it
    // mounts.
    jest.replaceProperty(Platform, 'OS', 'android');
    render(place);
    // The first host element below the avoiding view takes the layout event and carries the
    // padding.
    const [room] = screen
      .UNSAFE_getByType(Avoiding)
      .findAll(({ type }) => typeof type === 'string');
    if (!room) throw new Error('Nothing is drawn');
    const layout = { x: 0, y: 0, width: 375, height: 812 };
    // React Native's handler calls persist on the event, so this plain object needs one.
    fireEvent(room, 'layout', { nativeEvent: { layout }, persist: nothing });
    const endCoordinates = { screenX: 0, screenY: 500, width: 375, height: 312 };
    await act(async () => {
      DeviceEventEmitter.emit('keyboardDidShow', {
        duration: 0,
        easing: 'keyboard',
        endCoordinates,
      });
    });
    // The view ends at 812 and the keyboard starts at 500, which leaves 812 - 500 = 312 to clear.
    expect(room).toHaveStyle({ paddingBottom: 312 });
  },
);
