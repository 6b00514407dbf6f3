import Svg, { Path } from 'react-native-svg';
import { encode } from 'uqr';

interface QRCodeProps {
  value: string;
  /** On the screen. */
  size: number;
  /** What a screen reader calls it. */
  label: string;
}

/** Scanners need the light ground and its margin, in dark mode too. */
const MARGIN = 4;

/** A text for another phone's camera. */
export function QRCode({ value, size, label }: QRCodeProps) {
  const { data, size: width } = encode(value, { border: MARGIN });
  const dark = data.flatMap((row, y) =>
    row.flatMap((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : [])),
  );
  return (
    <Svg
      width={size}
      height={size}
      viewBox={`0 0 ${width} ${width}`}
      role="img"
      aria-label={label}
      style={{ backgroundColor: 'white' }}
    >
      <Path d={dark.join('')} fill="black" />
    </Svg>
  );
}
