export { LISTING_HEIGHTS, ProductListing } from './ProductListing';
export { ProductListingList } from './ProductListingList';
export type { ProductListingItem } from './productListingItem';
