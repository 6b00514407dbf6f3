/*
 * Turns the text being typed into place suggestions, and asks the maps service only after a pause
 * in typing.
 */
import { useEffect } from 'react';
import { useRequest } from '../foundation/useRequest';
import type { PlaceSuggestion } from './addressInfo';
import { getMapsService } from './mapsService';

const SHORTEST_SEARCH = 4;
const PAUSE_MS = 750;
const NONE: PlaceSuggestion[] = [];

/** Places for what is being typed, asked for once the typing pauses. */
export function useAutoCompleteOperations({
  addressSearchTerm,
  language,
  suspendRequest = false,
}: {
  addressSearchTerm: string;
  language: string;
  suspendRequest?: boolean;
}) {
  const { result, status, run, reset } = useRequest<PlaceSuggestion[]>();
  // Text that is too short counts as no input and clears the old suggestions: "ola" asks for
  // nothing, "olay" does.
  const input =
    suspendRequest || addressSearchTerm.length < SHORTEST_SEARCH ? '' : addressSearchTerm;

  useEffect(() => {
    if (!input) {
      reset();
      return;
    }
    let pause: ReturnType<typeof setTimeout> | undefined;
    // The pause is waited out inside the request. The cleanup clears the timer, and a promise
    // whose timer is gone never resolves, so text that was typed over never reaches the service.
    void run(async () => {
      await new Promise<void>((resolve) => {
        pause = setTimeout(resolve, PAUSE_MS);
      });
      return getMapsService().fetchGoogleMapSuggestionsForText({ input, language });
    });
    return () => clearTimeout(pause);
  }, [input, language, run, reset]);

  return { predictions: result ?? NONE, predictionsStatus: status };
}
