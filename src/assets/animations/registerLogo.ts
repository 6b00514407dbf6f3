import { circle, compose, fill, moving, rectangle, stroke, trim } from './lottie';

/** The sparks wait unseen until the card covers their place. */
const behindCard = moving([
  [0, 0, 'hold'],
  [14, 100],
]);

/** A SIM card rises, the brand's ring and dot come onto it, two sparks fly off. */
export const registerLogo = compose({
  v: '5.6.3',
  fr: 28.0149993896484,
  op: 39.9999991285361,
  w: 90,
  h: 130,
  layers: [
    {
      name: 'dot',
      shapes: [circle(11), fill('#FFCD00')],
      position: moving([
        [18, [58.5, -10, 0]],
        [30, [58.5, 42, 0]],
        [34, [58.5, 36.5, 0]],
        [37, [58.5, 38.5, 0]],
      ]),
    },
    {
      name: 'ring',
      shapes: [
        circle(35),
        trim(
          25.5,
          moving([
            [12, 25.5],
            [28, 99.5],
          ]),
        ),
        stroke('#FFFFFF', 8.5),
      ],
      position: [45, 52, 0],
      opacity: moving([
        [11, 0],
        [13, 100],
      ]),
    },
    {
      name: 'chip',
      shapes: [rectangle(30, 21, 6), fill('#FFE2D1')],
      position: [45, 99, 0],
      size: moving([
        [14, [0, 0, 100]],
        [22, [115, 115, 100]],
        [26, [100, 100, 100]],
      ]),
    },
    {
      name: 'card',
      shapes: [rectangle(66, 102, 13), fill('#FF6117')],
      position: moving([
        [0, [45, 190, 0]],
        [13, [45, 66, 0]],
        [18, [45, 71, 0]],
      ]),
    },
    {
      name: 'first spark',
      shapes: [circle(9), fill('#00B0B9')],
      position: moving([
        [14, [45, 60, 0]],
        [26, [5.5, 26, 0]],
      ]),
      opacity: behindCard,
    },
    {
      name: 'second spark',
      shapes: [circle(7), fill('#00C389')],
      position: moving([
        [16, [45, 60, 0]],
        [28, [85, 96, 0]],
      ]),
      opacity: behindCard,
    },
  ],
});
