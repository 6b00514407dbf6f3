/** How long a code holds when the server doesn't say. */
export const DEFAULT_OTP_EXPIRATION_IN_SECONDS = 60;

/** Spares the server codes that can't be right. */
export const isOtpFormatValid = (code: string) => /^[0-9]{4}$/.test(code);
