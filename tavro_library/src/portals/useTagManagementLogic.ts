import { useState } from 'react';
import {
  deleteTag,
  fetchAssociationTags,
  fetchBulkTagLinks,
  fetchTag,
  fetchTags,
  patchTag,
  postBulkTagLinks,
  postTag,
  postTagAssociation,
  postTagDissociation,
  uploadBulkTagLinksFile,
} from '../foundation/calls/communicationManagement';
import { toQueryString } from '../foundation/helpers/queryTexts';
import type { ApiError, ApiResponse } from '../foundation/requests/apiResponse';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useAgentSession } from '../foundation/session/agentSession';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { useOwnedState } from '../foundation/useOwned';
import { buildFileForm, useSharedRequest } from './useSharedRequest';

type Filters = Parameters<typeof toQueryString>[0];

/** As the back end has answered; each from its last request that went well. */
interface TagResults {
  tag?: unknown;
  tagsList?: unknown;
}

/** The same of what the customer is marked with. */
interface TagLinks {
  tagAssociationObj?: unknown;
  tagAssociationObjList?: unknown;
}

const toQuery = (filters?: Filters) => filters && toQueryString(filters);

/** What belongs to a customer can only be done while the agent acts for one. */
function useTagOperations(customer?: string) {
  const { status, send } = useSharedRequest(customer);
  const [results, setResults] = useState<TagResults>({});
  const [links, setLinks] = useOwnedState<TagLinks>(() => ({}), customer);
  const [error, setError] = useState<ApiError>();
  const oneAtATime = useOneAtATime(customer);

  const ask: typeof send = (request) => {
    setError(undefined);
    return send(request);
  };

  /** The page reads from the status whether it went well. */
  const run = async (
    request: () => Promise<ApiResponse>,
    onSuccess?: (data: unknown) => void,
    onFailure?: (error: ApiError) => void,
  ) => {
    try {
      const data = await ask(request);
      onSuccess?.(data);
    } catch (failure) {
      onFailure?.(failure as ApiError);
    }
  };

  /** What is asked for twice at once is done once: the second time it would be refused. */
  const once = <Result>(work: () => Promise<Result>, ...what: unknown[]) =>
    oneAtATime(work, JSON.stringify(what));

  const setTag = (tag: unknown) => setResults((others) => ({ ...others, tag }));
  const setTagsList = (tagsList: unknown) => setResults((others) => ({ ...others, tagsList }));

  return {
    status,
    forAgents: {
      error,
      ...results,
      setTagsList,
      findAllTags: (filters?: Filters) =>
        run(() => fetchTags({ query: toQuery(filters) }), setTagsList),
      createTag: (createTagPayload: object) =>
        once(() => run(() => postTag({ createTagPayload }), setTag), 'create', createTagPayload),
      deleteTagById: (tagId: string) =>
        once(() => run(() => deleteTag({ tagId })), 'delete', tagId),
      updateTagById: (tagId: string, updatedTagPayload: object) =>
        once(
          () => run(() => patchTag({ tagId, updatedTagPayload }), setTag, setError),
          'update',
          tagId,
          updatedTagPayload,
        ),

      /** Rejects with what the back end says against it, as the next ones do. */
      uploadFile: (file: Blob) =>
        ask(() => uploadBulkTagLinksFile({ formData: buildFileForm(file) })),
      bulkTagLinks: (payload: object) =>
        once(() => ask(() => postBulkTagLinks({ payload })), 'bulk', payload),
      getAllBulkTagLinks: (filters?: Filters) =>
        ask(() => fetchBulkTagLinks({ queryParams: toQuery(filters) })),
    },
    forCustomers: {
      ...links,
      getTagById: (tagId: string) => run(() => fetchTag({ tagId }), setTag),
      tagAssociation: (payload: object) =>
        once(
          () =>
            run(
              () => postTagAssociation({ payload }),
              (tagAssociationObj) => setLinks((others) => ({ ...others, tagAssociationObj })),
            ),
          'associate',
          payload,
        ),
      tagDissociation: (payload: object) =>
        once(() => run(() => postTagDissociation({ payload })), 'dissociate', payload),
      getTagLinks: (filters?: Filters) =>
        run(
          () => fetchAssociationTags({ queryParams: toQuery(filters) }),
          (tagAssociationObjList) => setLinks((others) => ({ ...others, tagAssociationObjList })),
        ),
    },
  };
}

type TagOperations = ReturnType<typeof useTagOperations>;

export type TagManagement = { status: RequestStatusEnum } & Partial<
  TagOperations['forAgents'] & TagOperations['forCustomers']
>;

/** The tags that agents mark customers with. What nobody may do now isn't there. */
export function useTagManagementLogic(): TagManagement {
  const { isAgentAuthenticated } = useAgentSession();
  const { session } = useSession();
  // Without a customer what the last one is marked with stays, until there is another.
  const { status, forAgents, forCustomers } = useTagOperations(session.msisdn || undefined);
  if (!isAgentAuthenticated) return { status: RequestStatusEnum.Error };
  return { status, ...forAgents, ...(session.isUserAuthenticated && forCustomers) };
}
