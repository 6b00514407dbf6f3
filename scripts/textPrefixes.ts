/** Keys that the code builds from a beginning and a code, with every code that can follow. */
export const textPrefixes: Record<string, readonly string[]> = {};
