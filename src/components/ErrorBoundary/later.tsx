import { lazy, useState, type ComponentType } from 'react';

const failedParts = new Set<() => void>();

/** React's `lazy` alone asks only once, so that a part stays broken until the next start. */
export function fetchFailedPartsAgain() {
  for (const forgetFailure of failedParts) forgetFailure();
  failedParts.clear();
}

/**
 * A component whose code is fetched when it is first drawn:
 * `later(() => import('./Profile').then(({ Profile }) => Profile))`
 *
 * It can also be loaded ahead. It is drawn at once then, which `lazy` alone never does. When it can't
 * be fetched, the error boundary around it says so, and fetches it again.
 */
export function later<Props extends object>(importPart: () => Promise<ComponentType<Props>>) {
  const createPart = () =>
    lazy(async () => {
      try {
        return { default: await importPart() };
      } catch (error) {
        failedParts.add(() => (LaterPart = createPart()));
        throw error;
      }
    });
  let LaterPart = createPart();
  let loadedPart: ComponentType<Props> | undefined;
  // Out here, since the React compiler would move it away from what it reads.
  const getPart = () => loadedPart ?? LaterPart;

  const Part = (props: Props) => {
    // The same one for as long as it is shown, or it would lose its state.
    const [ThisPart] = useState(getPart);
    return <ThisPart {...props} />;
  };
  const load = async () => {
    loadedPart = await importPart();
  };
  return Object.assign(Part, { load });
}
