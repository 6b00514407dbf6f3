export { BenefitsProductListing } from './BenefitsProductListing';
export { ProductListing } from './ProductListing';
export { ProductListingList, ProductListingListComponent } from './ProductListingList';
export type { ProductListingItem } from './productListingItem';
