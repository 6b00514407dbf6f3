import { useLayoutEffect, useState, type ComponentType, type ReactNode } from 'react';

/**
 * A component whose code is fetched when it is first drawn, with something to show until it is there:
 * `later(() => import('./Profile').then(({ Profile }) => Profile), <Loader />)`
 *
 * It can also be loaded ahead; it is drawn at once then. When it can't be fetched, the error boundary
 * around it says so, and drawing it again fetches it again. React's `lazy` would ask only once, and
 * hold the part back for 300 ms after its sign of loading.
 */
export function later<Props extends object>(
  importPart: () => Promise<ComponentType<Props>>,
  waiting?: ReactNode,
) {
  let loadedPart: ComponentType<Props> | undefined;
  // Out here, since the React compiler would move it away from what it reads.
  const getPart = () => ({ ThisPart: loadedPart });
  const load = async () => {
    loadedPart = await importPart();
  };

  const Part = (props: Props) => {
    // The same one for as long as it is shown, or it would lose its state.
    const [{ ThisPart, failure }, setState] = useState<{
      ThisPart?: ComponentType<Props>;
      failure?: { reason: unknown };
    }>(getPart);
    const isMissing = !ThisPart;
    useLayoutEffect(() => {
      if (isMissing)
        load().then(
          () => setState(getPart()),
          (reason: unknown) => setState({ failure: { reason } }),
        );
    }, [isMissing]);

    if (failure) throw failure.reason;
    return ThisPart ? <ThisPart {...props} /> : waiting;
  };
  return Object.assign(Part, { load });
}
