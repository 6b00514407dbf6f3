import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { getConfigs, isAppSystem } from '../configuration/configs';
import { warnOfMissing } from '../configuration/warnings';
import { DEFAULT_FEATURE_TOGGLES, type FeatureFlags } from './featureFlags';
import { layStoredFlags, loadFeatureToggles } from './loadFeatureToggles';

export interface FeatureToggles extends FeatureFlags {
  /** The iteration that the flag service is at; 0 while unknown. */
  toggle: number;
  /** True until stored or fetched flags are there, or can't be had. */
  isInitiating: boolean;
  /** Whether the flag service has reached the iteration that this library expects. */
  isFeatureAvailable: boolean;
}

export interface FeatureTogglesContextValue extends FeatureToggles {
  /** The iteration that this library expects. */
  iteraction: number;
  /**
   * Flags are on their way: whatever begins with one of them waits. Outside a provider none will
   * come, though `isInitiating` is true there too.
   */
  isPending?: true | undefined;
}

const EXPECTED_ITERATION = 81;

export const DEFAULT_FEATURE_TOGGLES_CONTEXT: FeatureTogglesContextValue = {
  ...DEFAULT_FEATURE_TOGGLES,
  toggle: 0,
  iteraction: EXPECTED_ITERATION,
  isInitiating: true,
  isFeatureAvailable: false,
};

export const FeatureTogglesContext = createContext(DEFAULT_FEATURE_TOGGLES_CONTEXT);

export function useFeatureTogglesContext() {
  const toggles = useContext(FeatureTogglesContext);
  if (toggles === DEFAULT_FEATURE_TOGGLES_CONTEXT && getConfigs().featureTogglesKey)
    warnOfMissing('FeatureTogglesProvider');
  return toggles;
}

/** Loads as soon as the library is configured: on phones at once, elsewhere when the host says so. */
export function useFeatureToggles(iteration: number, isConfigLoaded = false): FeatureToggles {
  const [{ flags, toggle, isInitiating }, setState] = useState({
    flags: DEFAULT_FEATURE_TOGGLES,
    toggle: 0,
    isInitiating: true,
    isFetched: false,
  });

  useEffect(() => {
    if (!isConfigLoaded && !isAppSystem()) return;
    return loadFeatureToggles({
      onStored: (stored) =>
        setState((state) =>
          state.isFetched
            ? state
            : { ...state, flags: layStoredFlags(state.flags, stored), isInitiating: false },
        ),
      onFetched: (fetched, remoteIteration) =>
        setState((state) => ({
          flags: fetched,
          toggle:
            typeof remoteIteration === 'number' && remoteIteration ? remoteIteration : state.toggle,
          isInitiating: false,
          isFetched: true,
        })),
      onFailure: () => setState((state) => ({ ...state, isInitiating: false })),
    });
  }, [isConfigLoaded]);

  return useMemo(() => {
    const isFeatureAvailable = toggle !== 0 && toggle >= iteration;
    return { ...flags, toggle, isInitiating, isFeatureAvailable };
  }, [flags, toggle, isInitiating, iteration]);
}

interface FeatureTogglesProviderProps {
  children: ReactNode;
  /** For hosts that configure the library later than they draw: true once that is done. */
  isConfigLoaded?: boolean;
}

export function FeatureTogglesProvider({ children, isConfigLoaded }: FeatureTogglesProviderProps) {
  const toggles = useFeatureToggles(EXPECTED_ITERATION, isConfigLoaded);
  const value = useMemo(
    () => ({
      ...toggles,
      iteraction: EXPECTED_ITERATION,
      isPending: toggles.isInitiating || undefined,
    }),
    [toggles],
  );
  return <FeatureTogglesContext value={value}>{children}</FeatureTogglesContext>;
}
