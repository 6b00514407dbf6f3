import type { RefDataOption } from '../values/tickets';

/** The label of a choice; an id that no choice has stands for itself. */
export const getLabelFromId = (options?: readonly RefDataOption[], id?: string) =>
  options?.find((option) => option.id === id)?.label ?? id;
