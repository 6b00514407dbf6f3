import { circle, compose, moving, stroke, trim } from './lottie';

/** An arc that runs around a quiet ring, longer and shorter in turn. */
export const loadingSpinnerV2 = compose({
  v: '5.7.0',
  fr: 30,
  op: 120,
  w: 40,
  h: 40,
  layersEnd: 150,
  layers: [
    {
      name: 'arc',
      shapes: [
        circle(33),
        trim(
          0,
          moving([
            [0, 18],
            [30, 62],
            [60, 18],
            [90, 62],
            [120, 18],
          ]),
        ),
        stroke('#FF671F', 4),
      ],
      position: [20, 20, 0],
      rotation: moving(
        [
          [0, 0],
          [120, 1080],
        ],
        'even',
      ),
    },
    {
      name: 'ring',
      shapes: [circle(33), stroke('#8A929E', 4, 28)],
      position: [20, 20, 0],
    },
  ],
});
