/** Numbered as `Date.getDay` does; the names are keys of translated texts. */
export enum WeekDaysEnum {
  sunday = 0,
  monday = 1,
  tuesday = 2,
  wednesday = 3,
  thursday = 4,
  friday = 5,
  saturday = 6,
}
