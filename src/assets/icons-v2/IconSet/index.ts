export { default as IconSetArrowRight } from './arrow-right.png';
export { default as IconSetChevronRight } from './chevron-right.png';
export { default as IconSetWorld } from './world.png';
