/*
 * Lists the documents of the profile's owner, narrowed by an optional kind, and fetches the
 * content of one on request. The list is loaded by owner, and each raw document is mapped to a
 * title, a text and a type through a table. The chosen kind is not part of the load's key, so a
 * new choice needs a reload to take effect. List and download are separate requests, but they
 * share one loading state and one error state.
 */
import { useState } from 'react';
import {
  type CustomerDocument,
  fetchDocumentContent,
  fetchDocuments,
} from '../foundation/calls/documents';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useRequest } from '../foundation/useRequest';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { DocumentTypeEnum, ProfileCategoryContentTypeEnum } from '../foundation/values/profile';
import { getProfileOwner } from './profileOwner';
import type { ProfileCategoryContent } from './profileRecords';

type DocumentLook = Pick<ProfileCategoryContent, 'title' | 'text' | 'type' | 'isInvoice'>;

/**
 * The type doesn't tell the kinds apart: QR codes and devices have the type of an invoice too, and
 * only a real invoice sets isInvoice. Both kinds of contract share a title and differ in text and
 * type.
 */
const looks: Partial<Record<string, DocumentLook>> = {
  [DocumentTypeEnum.CONTRACT]: {
    title: 'profile.titles.contract',
    text: 'profile.titles.seeYourContract',
    type: ProfileCategoryContentTypeEnum.CONTRACT,
  },
  [DocumentTypeEnum.INVOICE]: {
    title: 'profile.titles.invoice',
    text: 'profile.titles.seeYourInvoice',
    type: ProfileCategoryContentTypeEnum.INVOICE,
    isInvoice: true,
  },
  [DocumentTypeEnum.CONTRACT_ACTIVATION]: {
    title: 'profile.titles.contract',
    text: 'profile.titles.seeYourContractActivation',
    type: ProfileCategoryContentTypeEnum.ACTIVATION_CODE,
  },
  [DocumentTypeEnum.QRCODE]: {
    title: 'profile.titles.qrCode',
    text: 'profile.titles.seeYourQrCode',
    type: ProfileCategoryContentTypeEnum.INVOICE,
  },
  [DocumentTypeEnum.DEVICE]: {
    title: 'profile.titles.device',
    text: 'profile.titles.seeYourDevice',
    type: ProfileCategoryContentTypeEnum.INVOICE,
  },
};

/** Documents of a kind that isn't known here, or that can't be fetched, are left out. */
export const mapProfileDocuments = (
  documents: readonly CustomerDocument[],
): ProfileCategoryContent[] =>
  documents.flatMap(({ id, documentType, creationDate }) => {
    const look = looks[documentType];
    // The default isInvoice stands before the look so that the look can override it; the other way
    // round, no invoice would be marked as one. A document of the kind 'Letter' has no look and
    // adds nothing to the list.
    return id && look
      ? {
          isInvoice: false,
          ...look,
          id,
          data: id,
          date: creationDate,
          isEditable: true,
          isDocument: true,
        }
      : [];
  });

/** The documents of the line in view. */
export function useProfileDocuments(callbacks: LoadingCallbacks) {
  const { session } = useSession();
  const owner = getProfileOwner(session);
  const [selectedFilter, setSelectedFilter] = useState<DocumentTypeEnum>();
  const [isFiltersModalOpen, setIsFiltersModalOpen] = useState(false);

  const list = useSelectionLoad(`${owner.SSOId}/${owner.msisdn}`, async () => {
    const documents = mapProfileDocuments(
      await requireAnswer(fetchDocuments(owner, selectedFilter)),
    );
    // An empty list is raised as a failure, so hasError also covers a line that has no documents
    // of the chosen kind.
    return documents.length > 0 ? documents : raise();
  });
  const download = useRequest<string>();
  const isLoading = list.isLoading || download.status === RequestStatusEnum.InProgress;
  useLoadingCallbacks(isLoading, callbacks);

  const showFiltered = () => {
    list.reload();
    setIsFiltersModalOpen(false);
  };

  return {
    profileDocuments: list.status === RequestStatusEnum.Success ? list.result : undefined,
    isLoading,
    hasError: list.hasFailed || download.status === RequestStatusEnum.Error,

    selectedFilter,
    isFiltersModalOpen,
    openFiltersModal: () => setIsFiltersModalOpen(true),
    closeFiltersModal: () => setIsFiltersModalOpen(false),
    /** A choice holds once it is applied; taking it back shows everything at once. */
    onChangeFilter(type?: DocumentTypeEnum) {
      // Choosing the same kind again changes nothing and, with no kind chosen, also avoids a
      // needless reload.
      if (type === selectedFilter) return;
      setSelectedFilter(type);
      if (!type) list.reload();
    },
    onApplyFilters: showFiltered,
    // The filter set here reaches the loader only with the next render, as this render's loader
    // still holds the old one. The reload therefore has to run with the newer loader.
    onClearFilters() {
      setSelectedFilter(undefined);
      showFiltered();
    },

    /** Gives the document as a PDF in Base64. */
    async onSelectDocument(
      id: string,
      onContent: (content: string) => void,
      onFailure?: () => void,
    ) {
      const outcome = await download.run(async () => {
        const { characteristic } = await requireAnswer(fetchDocumentContent(id));
        return characteristic[0].value;
      });
      // Without an outcome neither callback is called. An outcome without content counts as a
      // failure.
      if (outcome?.result) onContent(outcome.result);
      else if (outcome) onFailure?.();
    },

    handleTryAgain() {
      list.reload();
      // Only a failed download is reset, so one that is still running goes on.
      if (download.status === RequestStatusEnum.Error) download.reset();
    },
  };
}
