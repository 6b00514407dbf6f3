/*
 * Lets the user pick a low and a high value by dragging two markers along a track. Drag distances
 * in points are turned into values, rounded to steps and held within the range and away from the
 * other marker. During a drag the pair lives in local state; at its end the pair goes to the
 * parent and the local copy is dropped. From then on the position comes from `values` again, so
 * the parent must store what it is given or the marker jumps back.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { limit } from 'tavro_library';
import { DragHandle } from '../../../../components/DragHandle/DragHandle';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { circle, createStyles, Metrics, scale, useStyles, useTheme } from '../../../../theme';

interface SliderProps {
  id: string;
  /** What the range is of. */
  title: string;
  /** The lowest and the highest of what is wanted. */
  values: readonly number[];
  min: number;
  max: number;
  /** Units before the two ends. */
  startLabel: string;
  endLabel: string;
  /** A marker has come to rest. */
  onChange: (id: string, values: [low: number, high: number]) => void;
}

const STEP = 10;
/**
 * Worked out once, when the module loads; both the styles and the conversion from points to values
 * rely on it.
 */
const TRACK = Metrics.screen.width - 60;
/** The markers keep so far apart, and so does what they stand for. */
const APART = 50;

/** Two markers on a line, between which lies what is wanted. */
export function Slider({
  id,
  title,
  values,
  min,
  max,
  startLabel,
  endLabel,
  onChange,
}: SliderProps) {
  const { t } = useTranslation();
  const { text } = useTheme().theme.slider;
  const drawn = useStyles(styles);
  // Set only while a marker is being dragged. Otherwise the values come from the props, and an end
  // missing there falls back to `min` or `max`.
  const [dragged, setDragged] = useState<[number, number]>();
  const [low, high] = dragged ?? [values[0] ?? min, values[1] ?? max];
  // The pair as it stood when the drag began. `distance` counts from that point, so adding it to
  // the current value would count the earlier movement twice.
  const [atStart, setAtStart] = useState({ low, high });

  // Value units per point of track: with a range of 0 to 1000 on a track of 300 points, about
  // 3.33.
  const perPoint = (max - min) / TRACK;
  const toPoints = (value: number) => (value - min) / perPoint;
  // Steps are counted from `min`, not from zero: with `min` 5, a value of 27 becomes 5 + 2 * 10 =
  // 25.
  const toStep = (value: number) => min + Math.round((value - min) / STEP) * STEP;
  // The gap in value units, rounded up to whole steps so that the markers never come closer than
  // `APART` points. At 3.33 units per point, 50 points are 166.7 units, which gives 170.
  const apart = Math.ceil((APART * perPoint) / STEP) * STEP;
  // Rounding comes before limiting, so an end of the range can be reached even where it doesn't
  // fall on a step.
  const moveLow = (value: number): [number, number] => [
    limit(toStep(value), min, high - apart),
    high,
  ];
  const moveHigh = (value: number): [number, number] => [
    low,
    limit(toStep(value), low + apart, max),
  ];
  // Clears the local pair in the same go as it tells the parent, so the next drawing follows the
  // props.
  const report = (changed: [number, number]) => {
    setDragged(undefined);
    onChange(id, changed);
  };

  // Both markers share one drawing; they differ in their value, their starting point and the
  // function that keeps them clear of the other.
  const markers = [
    { end: 'lowest', value: low, start: atStart.low, move: moveLow },
    { end: 'highest', value: high, start: atStart.high, move: moveHigh },
  ];
  // Subtracting half of `FINGER` centres each handle on its value, so at `min` it begins 22 points
  // before the track. `onStep` has no drag behind it and counts from the current value.
  return (
    <View style={drawn.slider}>
      <View style={drawn.track}>
        <View
          style={[drawn.chosen, { start: toPoints(low), width: toPoints(high) - toPoints(low) }]}
        />
        {markers.map(({ end, value, start, move }) => (
          <DragHandle
            key={end}
            isHorizontal
            label={t(`accessibility.range.${end}`, { title })}
            amount={value}
            minimum={min}
            maximum={max}
            spoken={`${startLabel} ${value}`}
            onStart={() => setAtStart({ low, high })}
            onMove={(distance) => setDragged(move(start + distance * perPoint))}
            onEnd={(distance) => report(move(start + distance * perPoint))}
            onStep={(steps) => report(move(value + steps * STEP))}
            style={[drawn.handle, { start: toPoints(value) - FINGER / 2 }]}
          >
            <Typography type={TypographyType.L3} bold color={text} style={drawn.value}>
              {value}
            </Typography>
            <View style={drawn.marker} />
          </DragHandle>
        ))}
      </View>
      <View style={drawn.ends}>
        <Typography type={TypographyType.L3} style={drawn.end}>
          {startLabel}
          {min}
        </Typography>
        <Typography type={TypographyType.L3} style={drawn.end}>
          {endLabel}
          {max}
        </Typography>
      </View>
    </View>
  );
}

/**
 * Width and height of the area that takes the touch, larger than the marker of 24 drawn inside it.
 */
const FINGER = 44;

const styles = createStyles(({ slider, text }) => ({
  slider: { alignSelf: 'center', width: TRACK, paddingTop: scale(44) },
  track: { height: 2, backgroundColor: slider.track.default },
  chosen: { position: 'absolute', height: 2, backgroundColor: slider.track.selected },
  handle: {
    position: 'absolute',
    top: -FINGER / 2,
    alignItems: 'center',
    justifyContent: 'center',
    width: FINGER,
    height: FINGER,
  },
  marker: { ...circle(24), backgroundColor: slider.marker },
  value: { position: 'absolute', top: scale(-14), width: scale(60), color: text.black },
  ends: { flexDirection: 'row', justifyContent: 'space-between', marginTop: scale(24) },
  end: { color: slider.label },
}));
