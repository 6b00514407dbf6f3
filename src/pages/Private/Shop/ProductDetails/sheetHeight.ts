import { Metrics } from '../../../../theme';

const { height } = Metrics.screen;

/** What the sheet takes of the screen before it is moved up; the pictures have the rest. */
export const SHEET_HEIGHT = height * (height > 650 ? 0.53 : 0.45);
export const BACKDROP_HEIGHT = height - SHEET_HEIGHT;

/** Of the bar with the way back, which lies over the pictures. */
export const HEADER_HEIGHT = 52;
