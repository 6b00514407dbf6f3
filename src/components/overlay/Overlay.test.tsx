/*
 * Runs the overlays, their host and the toasts together and checks what can be read on screen
 * after presses, back presses and passing time. Most tests wrap a small app in OverlayHost, act on
 * it, and compare the visible texts. Time is faked, so a layer that is leaving stays mounted until
 * a test lets time pass; the checks made before and after that tell closing apart from having
 * closed.
 */
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Component, createContext, use, useState, type ReactNode } from 'react';
import { DeviceEventEmitter, FlatList, Modal, Text } from 'react-native';
import { BottomSheet } from './BottomSheet';
import { Overlay } from './Overlay';
import { OverlayHost } from './OverlayHost';
import { ToastHost } from './ToastHost';
import { carryIntoOverlays } from './surroundings';
import { createToasts } from './toasts';

// Else everything has moved at once here.
jest.mock('./nativeDriver', () => ({ nativeDriver: { useNativeDriver: false } }));
// Movements driven from JavaScript advance only with this clock, so nothing arrives or leaves
// until letTimePass is called.
jest.useFakeTimers();
const letTimePass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

/**
 * Shared by the tests of this module: a toast left showing by one would still be there for the
 * next, so each has to end with it gone.
 */
const toasts = createToasts({ plain: (text: string) => <Text>{text}</Text> });

/**
 * Finding the window fails unless there is exactly one, so each back press also checks that.
 */
const pressBack = () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
/**
 * The query skips what is hidden from screen readers, so a covered or leaving layer is missing
 * here although it is still mounted.
 */
const textsOnScreen = () => screen.queryAllByText(/./).map(({ props }) => props.children);

/**
 * The modal is written before the sheet but opened from within it, so a right result shows that
 * the order of opening counts, not the place in the tree.
 */
function Screen({ onClosed }: { onClosed?: (name: string) => void }) {
  const [hasSheet, setHasSheet] = useState(false);
  const [hasModal, setHasModal] = useState(false);
  return (
    <>
      <Text onPress={() => setHasSheet(true)}>screen</Text>
      <Overlay
        isVisible={hasModal}
        onBack={() => setHasModal(false)}
        onHidden={() => onClosed?.('modal')}
      >
        <Text onPress={() => toasts.show({ renderer: 'plain', data: 'toast' })}>modal</Text>
      </Overlay>
      <BottomSheet
        isVisible={hasSheet}
        onBack={() => setHasSheet(false)}
        onClosed={() => onClosed?.('sheet')}
      >
        <Text onPress={() => setHasModal(true)}>sheet</Text>
      </BottomSheet>
    </>
  );
}

test('a toast above a modal above a sheet, closed in order by the back button', () => {
  const onClosed = jest.fn();
  const onBackInApp = jest.fn();
  const app = DeviceEventEmitter.addListener('hardwareBackPress', onBackInApp);
  render(
    <OverlayHost>
      <Screen onClosed={onClosed} />
      <ToastHost source={toasts.source} />
    </OverlayHost>,
  );
  for (const text of ['screen', 'sheet', 'modal']) fireEvent.press(screen.getByText(text));

  // One native window, whatever is stacked in it, and nothing in it to read below the modal.
  expect(screen.UNSAFE_getAllByType(Modal)).toHaveLength(1);
  expect(textsOnScreen()).toEqual(['screen', 'modal', 'toast']);

  act(() => toasts.hide());
  // The modal keeps the press to itself, so the sheet stays open and the app hears nothing.
  pressBack();
  expect(textsOnScreen()).toEqual(['screen', 'sheet']);
  expect(onBackInApp).not.toHaveBeenCalled();

  // The modal is still leaving but no longer counts as open, so this press goes to the sheet. The
  // sheet lets it through, and the host passes it on to the app.
  pressBack();
  expect(textsOnScreen()).toEqual(['screen']);
  expect(onBackInApp).toHaveBeenCalledTimes(1);

  // Leaving takes 250 ms by default; only after it are the owners told and the window removed.
  letTimePass(1000);
  expect(onClosed.mock.calls).toEqual([['modal'], ['sheet']]);
  expect(screen.UNSAFE_queryByType(Modal)).toBeNull();
  app.remove();
});

test('what stands on top is covered by nothing that is opened later', () => {
  const App = ({ hasFailed }: { hasFailed: boolean }) => (
    <OverlayHost>
      <Overlay isOnTop>
        <Text>offline</Text>
      </Overlay>
      <Overlay isVisible={hasFailed}>
        <Text>failure</Text>
      </Overlay>
    </OverlayHost>
  );
  render(<App hasFailed={false} />);
  // Opened second, the failure would cover the first overlay if the order of opening alone
  // decided.
  screen.rerender(<App hasFailed />);
  expect(textsOnScreen()).toEqual(['offline']);
});

test('what stands above a page makes way for the next one at once, and is there again with it', () => {
  const navigation = createNavigationContainerRef<ParamListBase>();
  const Stack = createNativeStackNavigator();
  const onClosed = jest.fn();
  render(
    <OverlayHost>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="first">
            {() => (
              <Overlay onBackdropPress={onClosed} onHidden={onClosed}>
                <Text>question</Text>
              </Overlay>
            )}
          </Stack.Screen>
          <Stack.Screen name="second">{() => <Text>next page</Text>}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </OverlayHost>,
  );
  letTimePass(1000);
  expect(screen.getByText('question')).toBeTruthy();
  act(() => navigation.navigate('second'));
  // Far less than the 250 ms of an ordinary leave, so the question can be gone only if its leave
  // was cut short.
  letTimePass(20);
  // Hidden elements are included because a layer that is merely leaving is hidden too, and would
  // pass for gone.
  expect(screen.queryByText('question', { includeHiddenElements: true })).toBeNull();
  act(() => navigation.goBack());
  expect(screen.getByText('question')).toBeTruthy();
  // The owner never cleared isVisible, so making way for a page must not be reported as closing.
  expect(onClosed).not.toHaveBeenCalled();
});

// Overlay content is drawn by the host, which stands outside the Name provider; without being
// carried over, the greeting would fall back to the default name.
test('an overlay lives in the contexts of the screen that opened it', () => {
  const Name = carryIntoOverlays(createContext('nobody'));
  const Greeting = () => <Text>Hello {use(Name)}</Text>;
  const app = (name: string) => (
    <OverlayHost>
      <Name value={name}>
        <FlatList
          data={['row']}
          renderItem={() => (
            <Overlay>
              <Greeting />
              <Overlay>
                <FlatList data={[...Array(30).keys()]} renderItem={() => <Greeting />} />
              </Overlay>
            </Overlay>
          )}
        />
      </Name>
    </OverlayHost>
  );
  render(app('Sara'));
  // The inner list draws its first 10 of 30 rows. The greeting in the outer overlay would be the
  // eleventh, but it is covered and so not counted.
  expect(screen.getAllByText('Hello Sara')).toHaveLength(10);
  screen.rerender(app('Omar'));
  expect(screen.getAllByText('Hello Omar')).toHaveLength(10);
});

// The error is caught inside the host, handed to the component that opened the overlay and thrown
// again there, which is how it gets to this boundary and leaves the rest of the app standing.
test("what breaks in an overlay reaches its screen's error boundary", () => {
  class Boundary extends Component<{ children: ReactNode }> {
    state = { message: '' };
    static getDerivedStateFromError = ({ message }: Error) => ({ message });
    render = () => (this.state.message ? <Text>{this.state.message}</Text> : this.props.children);
  }
  const Broken = () => {
    throw new Error('broken content');
  };
  // React logs errors even when a boundary catches them; this keeps the expected one out of the
  // test output.
  const log = jest.spyOn(console, 'error').mockImplementation();
  render(
    <OverlayHost>
      <Text>rest of the app</Text>
      <Boundary>
        <Overlay>
          <Broken />
        </Overlay>
      </Boundary>
    </OverlayHost>,
  );
  expect(textsOnScreen()).toEqual(['rest of the app', 'broken content']);
  log.mockRestore();
});

test('a toast goes by itself, and a newer one takes its place', () => {
  render(
    <OverlayHost>
      <ToastHost source={toasts.source} />
    </OverlayHost>,
  );
  const first = { onShow: jest.fn(), onHide: jest.fn() };
  const second = { onShow: jest.fn(), onHide: jest.fn() };
  act(() => toasts.show({ renderer: 'plain', data: 'first', autoHide: false, ...first }));
  // A minute passes to show that autoHide false really keeps the toast.
  letTimePass(60_000);
  expect(textsOnScreen()).toEqual(['first']);

  act(() => toasts.show({ renderer: 'plain', data: 'second', visibilityTime: 3000, ...second }));
  expect(textsOnScreen()).toEqual(['second']);
  letTimePass(3000);
  expect(textsOnScreen()).toEqual([]);
  letTimePass(1000);
  // The first toast was replaced and the second ran out of time; either way each callback has to
  // come exactly once.
  for (const { onShow, onHide } of [first, second]) {
    expect(onShow).toHaveBeenCalledTimes(1);
    expect(onHide).toHaveBeenCalledTimes(1);
  }
});
