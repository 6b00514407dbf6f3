export { BenefitsProductListing } from './BenefitsProductListing';
export { LISTING_HEIGHTS, ProductListing } from './ProductListing';
export { ProductListingList, ProductListingListComponent } from './ProductListingList';
export type { ProductListingItem } from './productListingItem';
