/** Only Android asks its users for such permissions. */
export const hasAndroidPermission = async (_permission: string): Promise<boolean> => true;
