/** The back end keeps positions as texts. */
export const toCoordinate = (text?: string) => (text && Number.parseFloat(text)) || undefined;

/** Street and city of a saved address. */
export const getFormattedAddress = ({
  characteristic,
}: {
  characteristic: { street1?: string; city?: string };
}) => [characteristic.street1, characteristic.city].filter(Boolean).join(', ');
