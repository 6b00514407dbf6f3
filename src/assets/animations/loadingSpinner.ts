import { circle, compose, fill, moving, stroke, trim } from './lottie';

/** The brand's ring and dot: the dot runs ahead, the ring follows. */
export const loadingSpinner = compose({
  v: '5.7.0',
  fr: 30,
  op: 60,
  w: 160,
  h: 90,
  layers: [
    {
      name: 'dot',
      shapes: [circle(17, [23, -23]), fill('#FFCD00')],
      position: [80, 45, 0],
      rotation: moving([
        [0, 0],
        [48, 360],
        [60, 360],
      ]),
    },
    {
      name: 'ring',
      shapes: [circle(60), trim(25.5, 99.5), stroke('#FF6117', 14)],
      position: [80, 45, 0],
      rotation: moving([
        [0, 0],
        [10, 0],
        [60, 360],
      ]),
    },
  ],
});
