import type { ChangeOutcome } from '../foundation/requests/carryOut';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useLatest, useLiveState } from '../foundation/useLiveState';

type Operation = 'create' | 'edit' | 'delete';

const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;
const OPERATIONS: readonly Operation[] = ['create', 'edit', 'delete'];

/**
 * What was loaded of somebody's profile, with the customer's changes since: they show without
 * another load, and never in the profile of somebody else.
 */
export function useProfileRecord<Held>(owner: string, loaded: Held | undefined) {
  const getOwner = useLatest(owner);
  const getLoaded = useLatest(loaded);
  const { state, getState, change } = useLiveState(() => ({
    create: Waiting,
    edit: Waiting,
    delete: Waiting,
    /** Worth nothing after another load. */
    changed: { loaded, held: loaded },
  }));
  const choose = (newest: Held | undefined, { changed }: typeof state) =>
    newest === changed.loaded ? changed.held : newest;

  const getHeld = () => choose(getLoaded(), getState());
  const keep = (merge: (held: Held) => Held) => {
    const held = getHeld();
    if (held !== undefined) change({ changed: { loaded: getLoaded(), held: merge(held) } });
  };

  return {
    held: choose(loaded, state),
    getHeld,
    keep,

    /** Of a kind, one change at a time. `merge` puts into what is held what the change has done. */
    async perform<Answer>(
      operation: Operation,
      request: () => Promise<ChangeOutcome<Answer>>,
      merge: (held: Held, answer: Answer) => Held,
      onSuccess?: () => void,
      onError?: () => void,
    ) {
      if (getState()[operation] === InProgress) return;
      change({ [operation]: InProgress });
      const result = await request();
      // Another line is in view: what was changed shows when its own profile is loaded again.
      if (getOwner() !== owner) return change({ [operation]: Waiting });
      if (result.outcome !== 'done') {
        change({ [operation]: Failed });
        onError?.();
        return;
      }
      keep((held) => merge(held, result.data));
      change({ [operation]: Success });
      onSuccess?.();
    },

    fail: (operation: Operation) => change({ [operation]: Failed }),

    isAny: (status: RequestStatusEnum) => ({
      create: state.create === status,
      edit: state.edit === status,
      delete: state.delete === status,
    }),

    /** What is under way goes on. */
    resetErrors() {
      for (const operation of OPERATIONS)
        if (getState()[operation] === Failed) change({ [operation]: Waiting });
    },
  };
}
