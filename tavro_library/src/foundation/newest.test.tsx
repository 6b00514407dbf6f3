/*
 * Checks that an answer counts only while its load is the newest, first with the plain function,
 * then in a mounted hook. The hook's answers wait in a map until the test calls them, so they can
 * come in the wrong order or after the end.
 */
import { act, useEffect, useState } from 'react';
import { createNewest, useNewest } from './newest';
import { renderHook } from './testing/renderHook';

test('only the newest load may answer, in whatever order the answers come', () => {
  const startLoad = createNewest();
  const isFirstNewest = startLoad();
  expect(isFirstNewest()).toBe(true);

  const isSecondNewest = startLoad();
  expect(isSecondNewest()).toBe(true);
  expect(isFirstNewest()).toBe(false);
});

test('a screen shows the plan of its last selection, and none after it has gone', async () => {
  const answers = new Map<string, () => void>();
  const taken: string[] = [];

  function usePlan(line: string) {
    const startLoad = useNewest();
    const [plan, setPlan] = useState('none');
    useEffect(() => {
      const isNewest = startLoad();
      answers.set(line, () => {
        if (!isNewest()) return;
        taken.push(line);
        setPlan(`plan of ${line}`);
      });
    }, [line, startLoad]);
    return plan;
  }

  const screen = await renderHook<string, string>(usePlan, 'one');
  await screen.rerender('two');
  await act(async () => answers.get('two')?.());
  // This load started first but answers last, so its check fails and the plan of 'two' stays.
  await act(async () => answers.get('one')?.());
  expect(screen.result()).toBe('plan of two');

  await screen.rerender('three');
  await screen.unmount();
  // Unmounting counts as a newer load, so 'three' is late though no line followed it.
  answers.get('three')?.();
  expect(taken).toEqual(['two']);
});
