import type { ButtonType, ContentPicture } from 'tavro_library';

/** Anything that can be listed like a product: plans, rewards, partners. */
export interface ProductListingItem {
  id: string;
  title: string;
  /** HTML or a plain text. */
  description?: string | undefined;
  onPress: () => void;
  image?: ContentPicture | undefined;
  price?: { value: string; currency: string };
  actionButtons?: {
    id: string;
    title: string;
    buttonType: ButtonType;
    disabled?: boolean | undefined;
    onPress: () => void;
  }[];
  /** What it includes, for the compact row. */
  benefits?: { value: string; icon?: ContentPicture | undefined }[];
}
