/** The back end keeps positions as texts. */
export const toCoordinate = (text?: string) => (text && Number.parseFloat(text)) || undefined;

/** The address that the state has registered goes by this name. */
export const isNationalAddress = ({
  characteristic,
}: {
  characteristic: { description?: string };
}) => characteristic.description === 'National Address';

/** Street and city of a saved address. */
export const getFormattedAddress = ({
  characteristic,
}: {
  characteristic: { street1?: string; city?: string };
}) => [characteristic.street1, characteristic.city].filter(Boolean).join(', ');
