/** Riyals, or points of the loyalty programme. */
export enum CurrencyEnum {
  SAR = 'SAR',
  MRP = 'MRP',
}

export namespace CurrencyEnum {
  export function parseCurrency(unit?: string): CurrencyEnum {
    return unit?.toUpperCase() === CurrencyEnum.MRP ? CurrencyEnum.MRP : CurrencyEnum.SAR;
  }
}
