/** Spares the server codes that can't be right. */
export const isOtpFormatValid = (code: string) => /^[0-9]{4}$/.test(code);
