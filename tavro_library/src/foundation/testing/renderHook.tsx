import { setImmediate } from 'node:timers/promises';
import { act, type ComponentType, Fragment, type ReactNode, useEffect } from 'react';
import { create, type ReactTestRenderer } from 'react-test-renderer';

// The second keeps the renderer, which nothing replaces outside a browser or a phone, from complaining.
Object.assign(globalThis, {
  IS_REACT_ACT_ENVIRONMENT: true,
  IS_REACT_NATIVE_TEST_ENVIRONMENT: true,
});

const screens = new Set<ReactTestRenderer>();

afterEach(async () => {
  await act(async () => screens.forEach((screen) => screen.unmount()));
  screens.clear();
});

/**
 * Uses a hook in plain Node as a screen would, inside the providers it needs. The screen goes when
 * the test ends.
 */
export async function renderHook<Result, Props = void>(
  useHook: (props: Props) => Result,
  props: Props,
  Providers: ComponentType<{ children: ReactNode }> = Fragment,
) {
  const drawn: Result[] = [];
  function Screen({ hookProps }: { hookProps: Props }) {
    const result = useHook(hookProps);
    useEffect(() => void drawn.push(result));
    return null;
  }
  const draw = (hookProps: Props) => (
    <Providers>
      <Screen hookProps={hookProps} />
    </Providers>
  );
  const screen = await act(async () => create(draw(props)));
  screens.add(screen);

  /** What the hook gave when it was last drawn. */
  const result = () => {
    const [latest] = drawn.slice(-1);
    if (latest === undefined) throw new Error('The hook has not been drawn');
    return latest;
  };
  return {
    result,
    rerender: (nextProps: Props) => act(async () => screen.update(draw(nextProps))),
    unmount: () => act(async () => screen.unmount()),
    /** Waits for the network; a test that waits in vain ends by its own time-out, and this with it. */
    until: async (condition: (result: Result) => boolean) => {
      while (screens.has(screen) && !condition(result())) await act(() => setImmediate());
    },
  };
}
