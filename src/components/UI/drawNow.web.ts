/** React lets what follows a scroll wait, and browsers hand on a press first. */
export { flushSync as drawNow } from 'react-dom';
