/*
 * Maps partners and their categories to the props of the shared list and chips, keeping their
 * order; an empty input gives an empty result.
 */
import type { MirelPartner, MirelPartnerCategory } from 'tavro_library';
import type { ProductListingItem } from '../../../../components/ProductListing';
import type { ChipProps } from '../../../../components/UI-V2/Chip/Chip';

export const mapPartnersDataToProductListing = (
  partners: readonly MirelPartner[],
  onVisitPartnerDetails: (partner: MirelPartner) => void,
): ProductListingItem[] =>
  partners.map((partner) => ({
    id: partner.id,
    title: partner.partnerName,
    description: partner.aboutPartner,
    image: partner.logoImage,
    // Binds the whole partner, so the row needn't know more than its own fields.
    onPress: () => onVisitPartnerDetails(partner),
  }));

/**
 * Marks the chip whose id equals the selected one; with no match none is marked. The handler is
 * passed on unwrapped, so the id has to come from the chip.
 */
export const mapPartnersCategoryToChipList = (
  categories: readonly MirelPartnerCategory[],
  selectedCategoryId: string,
  onSelectCategory: (id: string) => void,
): ChipProps[] =>
  categories.map(({ id, value }) => ({
    id,
    label: value,
    isSelected: id === selectedCategoryId,
    onClick: onSelectCategory,
  }));
