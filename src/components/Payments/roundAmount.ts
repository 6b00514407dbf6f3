/** Two decimals at most: what is left of a subtraction may have many more. */
export const roundAmount = (amount: number) => Math.round(amount * 100) / 100;
