/** A stack's header without a line or a shadow below it. */
export const headerStyle = { elevation: 0, shadowOpacity: 0, borderBottomWidth: 0 } as const;
