// No package for the Huawei services builds with this SDK, so every device counts as one without
// them, and this is what a device without them answers.

/** Whether the phone has the Huawei services. */
export const hasHuaweiServices = async (): Promise<boolean> => false;

/** The link that the phone's app gallery kept for the app. */
export const getGalleryLink = async (): Promise<string | undefined> => undefined;
