import { type ApiResponse, ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useLiveState } from '../foundation/useLiveState';

const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;

/** A file as the services take it. */
export function buildFileForm(file: Blob) {
  const form = new FormData();
  form.append('file', file);
  return form;
}

/** One status for all that a page asks for one `owner`: whatever ends last says how it is. */
export function useSharedRequest(owner?: string) {
  const { state, change } = useLiveState(() => ({ status: Waiting }), owner);
  return {
    status: state.status,
    /** Rejects with what the back end says against it. */
    async send<Data>(request: () => Promise<ApiResponse<Data>>): Promise<Data> {
      change({ status: InProgress });
      try {
        const response = await request();
        if (response.status === ResponseStatusEnum.ERROR) throw response.error;
        change({ status: Success });
        return response.data;
      } catch (error) {
        change({ status: Failed });
        throw error;
      }
    },
  };
}
