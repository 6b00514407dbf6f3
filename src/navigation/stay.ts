import { useEffect } from 'react';
import { onSessionEnd } from 'tavro_library';
import { askBeforeUnload } from '../platform/unload';
import { getJourneys, getOpenTab, navigationRef } from './container';
import { useBackButton } from './useBackButton';

let stays = 0;

export const mayLeave = () => stays === 0;

/** The journey that is open, else the tab. */
const getPlace = () => getJourneys().at(-1)?.key ?? getOpenTab();
const isStillOpen = (place?: string) =>
  place === getOpenTab() || getJourneys().some(({ key }) => key === place);

let stopWaiting = () => {};

/** For who has chosen since where to go. */
export const forgetWaiting = () => stopWaiting();

/**
 * Goes elsewhere once nothing holds any more and the user has left what held: the end of a payment has
 * to be seen, and the code of an eSIM read. The newest wins, and nobody goes where the user before was
 * led.
 */
export function goOnceLeft(go: () => void) {
  forgetWaiting();
  const place = getPlace();
  const stops = [
    navigationRef.addListener('state', () => {
      if (!mayLeave() || isStillOpen(place)) return;
      forgetWaiting();
      go();
    }),
    onSessionEnd(forgetWaiting),
  ];
  stopWaiting = () => stops.forEach((stop) => stop());
}

/**
 * Keeps the page while something is under way whose end has to be seen: neither the phone's own way
 * back nor anything that navigates leads away from it. The help may be opened above it.
 */
export function useStay(isUnderWay: boolean) {
  useBackButton(() => {}, isUnderWay);
  useEffect(() => {
    if (!isUnderWay) return undefined;
    stays += 1;
    const stopAsking = askBeforeUnload();
    return () => {
      stays -= 1;
      stopAsking();
    };
  }, [isUnderWay]);
}
