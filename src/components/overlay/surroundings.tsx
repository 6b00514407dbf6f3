import {
  NavigationContainerRefContext,
  NavigationContext,
  NavigationRouteContext,
} from '@react-navigation/native';
import { use, type Context, type ReactNode } from 'react';
import { SafeAreaFrameContext, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { CheckoutBasketContext, CheckoutManagerContext } from 'tavro_library';

/** A context with the value it has where an overlay was opened. */
export interface Surrounding {
  context: Context<unknown>;
  value: unknown;
}

const carried = new Set<unknown>([
  NavigationContainerRefContext,
  NavigationContext,
  NavigationRouteContext,
  SafeAreaFrameContext,
  SafeAreaInsetsContext,
  CheckoutBasketContext,
  CheckoutManagerContext,
]) as Set<Context<unknown>>;

/**
 * Lets a context reach the overlays that are opened inside it. They are drawn above the whole app, and
 * React carries no contexts from one place of the tree to another.
 */
export function carryIntoOverlays<Value>(context: Context<Value>) {
  carried.add(context as Context<unknown>);
  return context;
}

/** Reads the contexts and follows their changes. */
export const useSurroundings = (): Surrounding[] =>
  [...carried].map((context) => ({ context, value: use(context) }));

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
