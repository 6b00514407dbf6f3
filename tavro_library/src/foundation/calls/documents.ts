import { beginsWith, hasId, isListOf, isRecord, isValue } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet, postForm } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery, encodeSegment } from '../requests/urlEncoding';
import type { DocumentTypeEnum } from '../values/profile';

const documentsUrl = (path: string, query?: string) =>
  buildServiceUrl({ journey: ApiJourneyEnum.Documents, path, query });

interface DocumentOwner {
  msisdn: string;
  SSOId: string;
}

export interface CustomerDocument {
  id?: string;
  documentType: `${DocumentTypeEnum}`;
  creationDate?: string;
}

export const fetchDocuments = ({ msisdn, SSOId }: DocumentOwner, documentType?: DocumentTypeEnum) =>
  httpGet<CustomerDocument[]>(
    documentsUrl(
      'documents',
      buildQuery({
        msisdn,
        ssoId: SSOId,
        // The service knows the types with a blank behind them.
        documentType: documentType && `${documentType} `,
      }),
    ),
    { answer: isListOf() },
  );

/** A document as a PDF in Base64. */
interface DocumentContent {
  characteristic: [{ value: string }];
}

const hasContent = isRecord({
  characteristic: beginsWith(isRecord({ value: isValue })),
});

/** The contract of a line, which the older documents service gives in place of a list. */
export const fetchContract = ({ msisdn, SSOId }: DocumentOwner) =>
  httpGet<DocumentContent>(documentsUrl('documents', buildQuery({ msisdn, ssoId: SSOId })), {
    answer: hasContent,
  });

export const fetchDocumentContent = (documentId: string) =>
  httpGet<DocumentContent>(documentsUrl(`documents/${encodeSegment(documentId)}`), {
    answer: hasContent,
  });

/** Keeps the numbers that a message is to go to. */
export const uploadBulkMessageFile = ({ formData }: { formData: FormData }) =>
  postForm<{ id: string }>(documentsUrl('documents', buildQuery({ type: 'bulk' })), formData, {
    answer: hasId,
  });
