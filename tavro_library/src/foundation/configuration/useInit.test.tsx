/*
 * Records the order of callback and drawing to show that the callback comes first and isn't
 * repeated.
 */
import { StrictMode } from 'react';
import { renderHook } from '../testing/renderHook';
import { useInit } from './useInit';

test('runs before the first drawing and never again for that component', async () => {
  const steps: string[] = [];
  const useScreen = () => {
    useInit(() => steps.push('start'));
    steps.push('draw');
  };
  // StrictMode renders twice in development, so a callback run per render would be counted twice.
  const screen = await renderHook(useScreen, undefined, StrictMode);
  await screen.rerender(undefined);
  expect(steps.indexOf('start')).toBe(0);
  expect(steps.filter((step) => step === 'start')).toHaveLength(1);
});
