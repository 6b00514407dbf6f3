/*
 * Builds sample products for the stories, all with the same picture and a press that shows the
 * given message.
 */
import { AssetRenditionEnum } from 'tavro_library';
import { SAMPLE_PICTURE } from '../catalogueSamples';
import type { ProductListingItem } from './productListingItem';

/** For stories: tells when it is pressed. */
export const exampleListing = (
  id: string,
  title: string,
  description: string,
  message: string,
): ProductListingItem => ({
  id,
  title,
  description,
  image: { renditions: [{ path: SAMPLE_PICTURE, rendition: AssetRenditionEnum.ORIGINAL }] },
  onPress: () => alert(message),
});

/**
 * One object shared by the stories of the row and of the list.
 */
export const longListing = exampleListing(
  '0',
  'Product with Long Description',
  'This product has a long description that tells all about it. It goes on about what is in the box and what it can do. By then it has run past the two lines that a row has room for.',
  'Product with long description clicked!',
);
