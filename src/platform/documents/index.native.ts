import { requireOptionalNativeModule } from 'expo';
import { Directory, File, Paths } from 'expo-file-system';

/** All that `@magrinj/expo-quick-look` is. */
interface QuickLook {
  previewFile: (file: { uri: string; chooserTitle: string }) => Promise<void>;
}

const quickLook = requireOptionalNativeModule<QuickLook>('ExpoQuickLook');

const getFolder = () => new Directory(Paths.cache, 'documents');

/** Leaves none of the documents that were opened. */
export function removeDocuments(): void {
  const folder = getFolder();
  if (folder.exists) folder.delete();
}

/**
 * Opens a PDF, given in Base64, where it can also be shared; false when that can't be done. Android
 * lets the user choose an app, under the title.
 */
export async function openPdf(content: string, title: string): Promise<boolean> {
  try {
    // Contracts and invoices don't pile up on the phone.
    removeDocuments();
    const folder = getFolder();
    folder.create();
    const file = new File(folder, `${Date.now()}.pdf`);
    file.write(content, { encoding: 'base64' });
    await quickLook?.previewFile({ uri: file.uri, chooserTitle: title });
    return quickLook !== null;
  } catch {
    return false;
  }
}
