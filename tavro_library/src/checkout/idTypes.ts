import { defaultTypeIdentifiers, ID_NUMBER_DIGITS_PATTERN, IdTypeEnum } from './identityRules';

/** What an id number says of its document. */
export interface IdType {
  type: IdTypeEnum;
  id: string;
}

export interface AssociatedIdType extends IdType {
  /** As the list of documents names it. */
  label: string;
}

const findByFirstDigit = (idNumber: string): IdType | undefined =>
  Object.values(IdTypeEnum)
    .map((type) => ({ type, id: defaultTypeIdentifiers[type].id }))
    .find(({ id }) => idNumber.startsWith(id));

/** Nothing for a number that is too short or too long, or whose first digit stands for no document. */
export const findIdType = (idNumber: string, acceptedIdTypes?: readonly IdTypeEnum[]) => {
  const found = ID_NUMBER_DIGITS_PATTERN.test(idNumber) ? findByFirstDigit(idNumber) : undefined;
  return found && (acceptedIdTypes?.includes(found.type) ?? true) ? found : undefined;
};

/** The same once there is a list of documents, and on request as soon as a digit is typed. */
export function matchIdTypeByFirstDigit({
  selectedIdNumber,
  availableIds = [],
  validateNumberLength = true,
}: {
  selectedIdNumber: string;
  availableIds?: readonly { id: string; label: string }[];
  validateNumberLength?: boolean;
}): AssociatedIdType | undefined {
  if (availableIds.length === 0) return undefined;
  const found = validateNumberLength
    ? findIdType(selectedIdNumber)
    : findByFirstDigit(selectedIdNumber);
  return found && { ...found, label: availableIds.find(({ id }) => id === found.id)?.label ?? '' };
}
