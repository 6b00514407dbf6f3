import {
  browseProductOffers,
  fetchProductOfferInContext,
  type OfferCharacteristic,
  type ProductOffer,
} from '../../foundation/calls/productManagement';
import { getConfigs } from '../../foundation/configuration/configs';
import { findEntryByName } from '../../foundation/helpers/entries';
import { findCharacteristicValue } from '../../foundation/helpers/offers';
import { raise } from '../../foundation/requests/raise';
import { requireAnswer } from '../../foundation/requests/requireAnswer';
import { CustomerTypeEnum } from '../../foundation/values/customers';
import { isPortInCategory } from './msisdnSelection';

/** Where a number can be brought along from. */
export interface DonorOperator {
  /** The offer that its numbers come with; all but our other brand share one. */
  id: string;
  /** Tells it from the others. */
  operator: string;
  /** As it is shown. */
  name: string;
  /** Our other brand. */
  isVEK: boolean;
  assets?: { renditions: { path: string }[] };
}

/** How the catalogue names the offers of numbers that are brought along. */
enum NumberCategoryNameEnum {
  PORT_IN_NUMBER = 'Port-In Number',
  VEK_NUMBER = 'VEK Number',
}

type DonorValues = NonNullable<OfferCharacteristic['productSpecCharacteristicValue']>;

const NO_PICTURES = { renditions: [] };

const listDonors = (id: string, donors: DonorValues = []): DonorOperator[] =>
  donors.map(({ value = '', description }) => ({
    id,
    operator: value,
    name: description || value,
    isVEK: false,
    assets: NO_PICTURES,
  }));

const describeVek = ({ id }: ProductOffer, operator: string): DonorOperator => ({
  id,
  operator,
  name: getConfigs().translate('checkout.v2.steps.selectNumber.exitingNumber.vek'),
  isVEK: true,
  assets: NO_PICTURES,
});

const readDonors = ({ prodSpecCharValueUse }: ProductOffer) =>
  findEntryByName('donorOperator_list', prodSpecCharValueUse)?.productSpecCharacteristicValue;

interface NumberOffers {
  vekNumberCategory: ProductOffer;
  portInCategory: ProductOffer;
}

/** Our other brand is listed only when the catalogue says by what key the operators know it. */
export function buildDonorOperatorList({ vekNumberCategory, portInCategory }: NumberOffers) {
  const key = findCharacteristicValue('donorOperator', vekNumberCategory.prodSpecCharValueUse);
  return [
    ...(key ? [describeVek(vekNumberCategory, key)] : []),
    ...listDonors(portInCategory.id, readDonors(portInCategory)),
  ];
}

/** Here our other brand goes by the name of its offer. */
const buildDonorOperatorListLegacy = ({
  vekNumberCategory,
  donorsList,
  portInCategoryId,
}: {
  vekNumberCategory: ProductOffer;
  donorsList?: DonorValues;
  portInCategoryId: string;
}) => [
  describeVek(vekNumberCategory, vekNumberCategory.name ?? ''),
  ...listDonors(portInCategoryId, donorsList),
];

/** The list of the second checkout before numbers were checked with their operator. */
export const listDonorsByName = ({ vekNumberCategory, portInCategory }: NumberOffers) =>
  buildDonorOperatorListLegacy({
    vekNumberCategory,
    donorsList: readDonors(portInCategory),
    portInCategoryId: portInCategory.id,
  });

/** The list of the first checkout, which calls our other brand what the catalogue calls it. */
export const listDonorsOfFirstCheckout = (offers: NumberOffers) =>
  listDonorsByName(offers).map((donor) =>
    donor.isVEK ? { ...donor, name: donor.operator } : donor,
  );

/** Rejects when a number can't be brought along. */
export async function loadDonorOperators(
  categoryId: string,
  buildList: (offers: NumberOffers) => DonorOperator[],
) {
  const context = { customerType: CustomerTypeEnum.EXISTING };
  const offers = await requireAnswer(browseProductOffers({ categoryId, context }));
  const find = (wanted: NumberCategoryNameEnum) =>
    offers.find(({ name }) => name?.toLowerCase() === wanted.toLowerCase()) ?? raise();
  const vekNumberCategory = find(NumberCategoryNameEnum.VEK_NUMBER);
  const portIn = find(NumberCategoryNameEnum.PORT_IN_NUMBER);
  if (!isPortInCategory(portIn)) raise();
  const portInCategory = await requireAnswer(
    fetchProductOfferInContext({ productId: portIn.id, context }),
  );
  return buildList({ vekNumberCategory, portInCategory });
}
