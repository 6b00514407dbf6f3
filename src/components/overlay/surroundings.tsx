import { Component, use, type Context, type ReactNode } from 'react';

/** A context with the value it has where an overlay was opened. */
export interface Surrounding {
  context: Context<unknown>;
  value: unknown;
}

interface TreeNode {
  type: unknown;
  return: TreeNode | null;
}

const CONTEXT = Symbol.for('react.context');

const isContext = (type: unknown): type is Context<unknown> =>
  typeof type === 'object' && type !== null && '$$typeof' in type && type.$$typeof === CONTEXT;

/**
 * React carries no contexts from one place of the tree to another, and a portal, which would, exists
 * only in the browser. So this one component reads from React's own record of the tree which
 * contexts surround it.
 */
export class Surroundings extends Component<{
  children: (contexts: ReadonlySet<Context<unknown>>) => ReactNode;
}> {
  render() {
    const contexts = new Set<Context<unknown>>();
    const { _reactInternals: self } = this as unknown as { _reactInternals: TreeNode };
    for (let node = self.return; node; node = node.return)
      if (isContext(node.type)) contexts.add(node.type);
    return this.props.children(contexts);
  }
}

/** A list in an overlay stands alone, even when the overlay was opened from a row of another list. */
const isOfSurroundingList = (value: unknown): boolean =>
  typeof value === 'object' &&
  value !== null &&
  ('registerAsNestedChild' in value || 'horizontal' in value);

/** Reads the contexts and follows their changes. */
export function useSurroundings(contexts: ReadonlySet<Context<unknown>>): Surrounding[] {
  const surroundings: Surrounding[] = [];
  for (const context of contexts) {
    const value = use(context);
    if (!isOfSurroundingList(value)) surroundings.push({ context, value });
  }
  return surroundings;
}

/** Draws its children as if they stood where the surroundings were read. */
export const WithSurroundings = ({
  surroundings,
  children,
}: {
  surroundings: readonly Surrounding[];
  children: ReactNode;
}): ReactNode =>
  surroundings.reduce(
    (inner, { context: Provider, value }) => <Provider value={value}>{inner}</Provider>,
    children,
  );
