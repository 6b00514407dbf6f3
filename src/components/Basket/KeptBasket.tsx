/*
 * Notes the current basket's id for a restart, and on mounting takes the note left before; only if
 * there is one is `TakenUpBasket` loaded and given that id.
 */
import { use, useEffect, useState } from 'react';
import { ShopBasketContext } from 'tavro_library';
import { noteForRestart, takeNote } from '../../platform/restartNotes';
import { ErrorBoundary } from '../ErrorBoundary/ErrorBoundary';
import { later } from '../ErrorBoundary/later';

const NOTE = 'basketId';

const TakenUpBasket = later(() => import('./TakenUpBasket').then((taken) => taken.TakenUpBasket));

/** The basket lives as long as the app, which another language makes start itself anew. */
export function KeptBasket() {
  const { id } = use(ShopBasketContext).basket;
  const [keptId, setKeptId] = useState<string>();
  useEffect(() => noteForRestart(NOTE, id), [id]);
  // `void` keeps the promise from being returned, since React expects an effect to return a
  // cleanup function or nothing.
  useEffect(() => void takeNote(NOTE).then(setKeptId), []);
  return (
    keptId && (
      <ErrorBoundary fallback={() => null}>
        <TakenUpBasket basketId={keptId} />
      </ErrorBoundary>
    )
  );
}
