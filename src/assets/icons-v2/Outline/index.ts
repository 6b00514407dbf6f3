export { default as OutlineArrowUpRight } from './arrow-up-right.png';
export { default as OutlineCalendarIcon } from './calendar-icon.png';
export { default as OutlineIdTypeIcon } from './id-type-icon.png';
export { default as OutlinePhone } from './phone.png';
