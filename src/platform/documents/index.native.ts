import { requireOptionalNativeModule } from 'expo';
import { Directory, File, Paths } from 'expo-file-system';

/** All that `@magrinj/expo-quick-look` is. */
interface QuickLook {
  previewFile: (file: { uri: string; chooserTitle: string }) => Promise<void>;
}

const quickLook = requireOptionalNativeModule<QuickLook>('ExpoQuickLook');

/**
 * Opens a PDF, given in Base64, where it can also be shared; false when that can't be done. Android
 * lets the user choose an app, under the title.
 */
export async function openPdf(content: string, title: string): Promise<boolean> {
  try {
    const folder = new Directory(Paths.cache, 'documents');
    // Contracts and invoices don't pile up on the phone.
    if (folder.exists) folder.delete();
    folder.create();
    const file = new File(folder, `${Date.now()}.pdf`);
    file.write(content, { encoding: 'base64' });
    await quickLook?.previewFile({ uri: file.uri, chooserTitle: title });
    return quickLook !== null;
  } catch {
    return false;
  }
}
