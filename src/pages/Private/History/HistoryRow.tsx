/*
 * Holds the building blocks from which the records of a history are put together. A row takes its
 * two ends as ready content, so the caller decides which titles, lines, times and amounts go into
 * it. Icons are looked up by the type code of the record, and the neutral and muted text colours
 * come from one shared helper. The styles are shared too, so a change to one of them can reach
 * several blocks.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { groupPhoneNumber } from 'tavro_library';
import { Icon } from '../../../components/UI/Icon/Icon';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';
import { getColorFromProps, getIconNameByItemType } from './itemLooks';

/** What happened at the start of the line, and when and for how much at its end. */
export function HistoryRow({ children, end }: { children: ReactNode; end: ReactNode }) {
  // The two ends share the width as 5 to 2 whatever they contain: of 350 units left after the gap,
  // the start gets 250 and the end 100.
  const { row, start, side } = useStyles(styles);
  return (
    <View style={row}>
      <View style={start}>{children}</View>
      <View style={side}>{end}</View>
    </View>
  );
}

interface TypeIconProps {
  /** As the history codes it. */
  type: string;
  size: number;
  color: string;
}

/** Nothing for what has no icon of its own: the one that would stand in means data. */
export function TypeIcon({ type, size, color }: TypeIconProps) {
  const name = getIconNameByItemType(type);
  return name && <Icon name={name} size={size} tintColor={color} />;
}

interface RowTitleProps {
  /** What it was, as the history codes it. */
  type: string;
  label: string;
  color: string;
}

/**
 * The title takes its colour from the caller and gives it to both icon and text. The text may
 * shrink and is cut to one line, so that a long label stays within the row.
 */
export function RowTitle({ type, label, color }: RowTitleProps) {
  const { title, titleText } = useStyles(styles);
  return (
    <View style={title}>
      <TypeIcon type={type} size={18} color={color} />
      <Typography
        type={TypographyType.H6}
        align="left"
        numberOfLines={1}
        color={color}
        style={titleText}
      >
        {label}
      </Typography>
    </View>
  );
}

interface RowLineProps {
  /** What the icon stands for, as the history codes it. */
  icon: string;
  label: string;
  /**
   * Left out, or empty, it draws nothing after the label.
   */
  description?: string | undefined;
}

/** One thing to know, behind a small icon. */
export function RowLine({ icon, label, description }: RowLineProps) {
  const { theme } = useTheme();
  const { line, lineIcon, value, remark } = useStyles(styles);
  const color = getColorFromProps({ theme });
  // The icon sits in a box of fixed width, so labels in successive lines stay aligned even where a
  // type has no icon. Each label passes through the phone number grouping, whatever it holds.
  return (
    <View style={line}>
      <View style={lineIcon}>
        <TypeIcon type={icon} size={12} color={color} />
      </View>
      <Typography
        type={TypographyType.P2}
        weight="Regular"
        align="left"
        numberOfLines={1}
        color={color}
        style={value}
      >
        {groupPhoneNumber(label)}
      </Typography>
      {description ? (
        <Typography
          type={TypographyType.P3}
          weight="Regular"
          align="left"
          numberOfLines={1}
          color={getColorFromProps({ theme, isDescription: true })}
          style={remark}
        >
          {description}
        </Typography>
      ) : null}
    </View>
  );
}

/**
 * Only the time itself takes the given colour; the word in front of it keeps the muted one.
 */
export function RowTime({ time, color }: { time: string; color: string }) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { pair } = useStyles(styles);
  return (
    <View style={pair}>
      <Typography
        type={TypographyType.P3}
        weight="Regular"
        lineHeight={scale(24)}
        color={getColorFromProps({ theme, isDescription: true })}
      >
        {t('historyPage.time.title')}
      </Typography>
      <Typography type={TypographyType.H6} color={color}>
        {time}
      </Typography>
    </View>
  );
}

/**
 * The unit stands before the value. The value is placed inside a text element, so what is passed
 * has to be something that can be drawn within text.
 */
export function RowAmount({ unit, value }: { unit: string; value: ReactNode }) {
  const { theme } = useTheme();
  const { pair } = useStyles(styles);
  const color = getColorFromProps({ theme });
  return (
    <View style={pair}>
      <Typography type={TypographyType.L4} bold uppercase color={color}>
        {unit}
      </Typography>
      <Typography
        type={TypographyType.H5}
        size={scale(16)}
        lineHeight={scale(20)}
        numberOfLines={1}
        color={color}
      >
        {value}
      </Typography>
    </View>
  );
}

/**
 * When a line is too long, the remark gives way twice as readily as the label: if both are equally
 * wide and 30 units are lacking, the remark loses 20 and the label 10.
 */
const styles = createStyles(() => ({
  row: { flexDirection: 'row', gap: scale(8), paddingTop: scale(12) },
  start: { flex: 5, alignItems: 'flex-start' },
  side: { flex: 2, alignItems: 'flex-end' },
  title: { flexDirection: 'row', alignItems: 'center', gap: scale(5), maxWidth: '100%' },
  titleText: { flexShrink: 1 },
  line: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  lineIcon: { justifyContent: 'center', width: scale(20), height: scale(18) },
  value: { flexShrink: 1 },
  remark: { flexShrink: 2, marginStart: scale(5) },
  pair: { flexDirection: 'row', alignItems: 'center', gap: scale(4) },
}));
