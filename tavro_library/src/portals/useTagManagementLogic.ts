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
import { buildFileForm, useSharedRequest } from './useSharedRequest';

type Filters = Parameters<typeof toQueryString>[0];

/** As the back end has answered; each from its last request that went well. */
interface TagResults {
  tag?: unknown;
  tagsList?: unknown;
  tagAssociationObj?: unknown;
  tagAssociationObjList?: unknown;
}

const toQuery = (filters?: Filters) => filters && toQueryString(filters);

/** What belongs to a customer can only be done while the agent acts for one. */
function useTagOperations() {
  const { status, send } = useSharedRequest();
  const [results, setResults] = useState<TagResults>({});
  const [error, setError] = useState<ApiError>();

  const ask: typeof send = (request) => {
    setError(undefined);
    return send(request);
  };

  /** The page reads from the status whether it went well. */
  const run = async (
    request: () => Promise<ApiResponse>,
    result?: keyof TagResults,
    onFailure?: (error: ApiError) => void,
  ) => {
    try {
      const data = await ask(request);
      if (result) setResults((others) => ({ ...others, [result]: data }));
    } catch (failure) {
      onFailure?.(failure as ApiError);
    }
  };

  return {
    status,
    forAgents: {
      error,
      tag: results.tag,
      tagsList: results.tagsList,
      setTagsList: (tagsList: unknown) => setResults((others) => ({ ...others, tagsList })),
      findAllTags: (filters?: Filters) =>
        run(() => fetchTags({ query: toQuery(filters) }), 'tagsList'),
      createTag: (createTagPayload: object) => run(() => postTag({ createTagPayload }), 'tag'),
      deleteTagById: (tagId: string) => run(() => deleteTag({ tagId })),
      updateTagById: (tagId: string, updatedTagPayload: object) =>
        run(() => patchTag({ tagId, updatedTagPayload }), 'tag', setError),

      /** Rejects with what the back end says against it, as the next ones do. */
      uploadFile: (file: Blob) =>
        ask(() => uploadBulkTagLinksFile({ formData: buildFileForm(file) })),
      bulkTagLinks: (payload: object) => ask(() => postBulkTagLinks({ payload })),
      getAllBulkTagLinks: (filters?: Filters) =>
        ask(() => fetchBulkTagLinks({ queryParams: toQuery(filters) })),
    },
    forCustomers: {
      tagAssociationObj: results.tagAssociationObj,
      tagAssociationObjList: results.tagAssociationObjList,
      getTagById: (tagId: string) => run(() => fetchTag({ tagId }), 'tag'),
      tagAssociation: (payload: object) =>
        run(() => postTagAssociation({ payload }), 'tagAssociationObj'),
      tagDissociation: (payload: object) => run(() => postTagDissociation({ payload })),
      getTagLinks: (filters?: Filters) =>
        run(() => fetchAssociationTags({ queryParams: toQuery(filters) }), 'tagAssociationObjList'),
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
  const { status, forAgents, forCustomers } = useTagOperations();
  if (!isAgentAuthenticated) return { status: RequestStatusEnum.Error };
  return { status, ...forAgents, ...(session.isUserAuthenticated && forCustomers) };
}
