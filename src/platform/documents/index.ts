import { download } from '../download';

/** Leaves none of the documents that were opened; what a browser has saved is its user's. */
export const removeDocuments = (): void => {};

/**
 * Opens a PDF, given in Base64; false when that can't be done. A browser saves it: after waiting for
 * the document it may open no window.
 */
export async function openPdf(content: string, _title: string): Promise<boolean> {
  try {
    const bytes = Uint8Array.from(atob(content), (sign) => sign.charCodeAt(0));
    download(`${Date.now()}.pdf`, new Blob([bytes], { type: 'application/pdf' }));
    return true;
  } catch {
    return false;
  }
}
