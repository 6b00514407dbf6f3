/*
 * Shows one month as a grid of days and turns a press on a day into a range for the parent. The
 * chosen dates belong to the parent and come back as props; the only state kept here is how many
 * months back the view is. The grid is computed from the month shown, and each cell is told
 * whether it is ahead, in the range, or at one of its ends. Dates are compared at midnight, so the
 * time of day has no influence.
 */
import { useState } from 'react';
import { Image, View } from 'react-native';
import { generateArrayOfMonthLabels, type HistoryDates, isToday, startOfDay } from 'tavro_library';
import { BackIcon } from '../../../../assets';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, mirrored, scale, useStyles, useTheme } from '../../../../theme';

interface CalendarProps {
  dates: HistoryDates;
  /** A day was pressed, which gives this range. */
  onDayPress: (start: Date, end: Date) => void;
}

/**
 * The order has to match getDay(), where Sunday is 0. The same list gives each week of the grid
 * its seven columns.
 */
const WEEK_DAYS = [
  'calendar.weekDay.sunday',
  'calendar.weekDay.monday',
  'calendar.weekDay.tuesday',
  'calendar.weekDay.wednesday',
  'calendar.weekDay.thursday',
  'calendar.weekDay.friday',
  'calendar.weekDay.saturday',
];

/** A month of days, of which a range can be chosen; none lies ahead. */
export function Calendar({ dates, onDayPress }: CalendarProps) {
  const { t } = useTranslation();
  const { text } = useTheme().theme;
  const { header, arrow, picture, forwards, week, weekDay } = useStyles(styles);
  // At midnight, today's own cell is equal to this and not later, so it can still be pressed.
  const today = startOfDay(new Date());
  // Counted from the current one.
  const [monthsAgo, setMonthsAgo] = useState(0);
  // The Date constructor carries months over: one month back from January 2026 is month -1, which
  // becomes December 2025. With no day given it is the first, and the grid relies on that for its
  // offset.
  const month = new Date(today.getFullYear(), today.getMonth() - monthsAgo);
  const monthName = generateArrayOfMonthLabels(false, t)[month.getMonth()] ?? '';

  // The given dates may carry a time of day. Without this step, a start at noon would leave its
  // own day out of the range and unmarked.
  const start = dates.selectedStartDate && startOfDay(dates.selectedStartDate);
  const end = dates.selectedEndDate && startOfDay(dates.selectedEndDate);
  const choose = (day: Date) => {
    // A range of one day means that its other end is still awaited, so no separate flag is needed.
    // With no dates, or with a longer range, the press starts over. Times are compared because two
    // Date objects are never equal by ===.
    const isOneDay = start && start.getTime() === end?.getTime();
    // After the 12th alone, the 15th gives 12 to 15 and the 5th gives 5 to 12, so the start isn't
    // later than the end. Pressing the 12th again leaves it a range of one day.
    if (!isOneDay) onDayPress(day, day);
    else if (day > start) onDayPress(start, day);
    else onDayPress(day, start);
  };

  // In the current month an empty box of the arrow's size stands in for the next arrow. It keeps
  // the heading centred, and it is what stops the view from moving into the future.
  return (
    <View style={{ minHeight: scale(335) }}>
      <View style={header}>
        <Touchable
          label={t('calendar.previousMonth')}
          onPress={() => setMonthsAgo(monthsAgo + 1)}
          style={arrow}
        >
          <Image source={BackIcon} resizeMode="contain" style={picture} />
        </Touchable>
        <Typography type={TypographyType.H6} role="heading" aria-live="polite">
          {monthName}{' '}
          <Typography type={TypographyType.P3} color={text.midGrey}>
            {month.getFullYear()}
          </Typography>
        </Typography>
        {monthsAgo > 0 ? (
          <Touchable
            label={t('calendar.nextMonth')}
            onPress={() => setMonthsAgo(monthsAgo - 1)}
            style={[arrow, forwards]}
          >
            <Image source={BackIcon} resizeMode="contain" style={picture} />
          </Touchable>
        ) : (
          <View style={arrow} />
        )}
      </View>
      <View aria-hidden style={week}>
        {WEEK_DAYS.map((name) => (
          <Typography key={name} type={TypographyType.H6} color={text.midGrey} style={weekDay}>
            {t(name)}
          </Typography>
        ))}
      </View>
      {getWeeks(month).map((days, position) => (
        <View key={position} style={week}>
          {days.map((day, weekDayPosition) =>
            day ? (
              <Day
                key={day.getDate()}
                day={day}
                label={`${day.getDate()} ${monthName} ${day.getFullYear()}`}
                isAhead={day > today}
                isInRange={Boolean(start && end && start <= day && day <= end)}
                isFirst={day.getTime() === start?.getTime()}
                isLast={day.getTime() === end?.getTime()}
                onPress={() => choose(day)}
              />
            ) : (
              <View key={`none-${weekDayPosition}`} style={weekDay} />
            ),
          )}
        </View>
      ))}
    </View>
  );
}

/** Weeks begin on Sunday; the first and the last may lack some days. */
function getWeeks(month: Date) {
  const [year, position] = [month.getFullYear(), month.getMonth()];
  // Day 0 of the following month is the last day of this one.
  const dayCount = new Date(year, position + 1, 0).getDate();
  // The empty places before the first day count as well: August 2026 starts on a Saturday, so 6 +
  // 31 = 37 places need six weeks. February 2026 starts on a Sunday and fits in four.
  const weekCount = Math.ceil((month.getDay() + dayCount) / 7);
  return Array.from({ length: weekCount }, (_, week) =>
    WEEK_DAYS.map((__, weekDay) => {
      // The offset moves the 1st under its weekday. In August 2026 the first Saturday gives 0 + 6
      // - 6 + 1 = 1, while the Sunday before it gives -5 and stays empty. In the sixth week Sunday
      // is the 30th, Monday the 31st, and Tuesday would be 32, so it is empty again.
      const day = week * 7 + weekDay - month.getDay() + 1;
      return day >= 1 && day <= dayCount ? new Date(year, position, day) : undefined;
    }),
  );
}

interface DayProps {
  /** Its midnight. */
  day: Date;
  /**
   * Day, month and year together, because the cell itself shows just a number, or a word for
   * today.
   */
  label: string;
  /** Still to come, and not to be chosen. */
  isAhead: boolean;
  isInRange: boolean;
  isFirst: boolean;
  isLast: boolean;
  onPress: () => void;
}

function Day({ day, label, isAhead, isInRange, isFirst, isLast, onPress }: DayProps) {
  const { t } = useTranslation();
  const { text, history } = useTheme().theme;
  const { cell, mark, disc, band, range, first, last, faint } = useStyles(styles);
  // Text in the range changes colour along with the background behind it.
  const color = isInRange ? history.filters.textSelected : text.black;
  // A range of one day is both first and last, so it is drawn as a circle. In a longer range,
  // full-width bands join up and only the outer ends are rounded. Days outside the range have the
  // band's width too, but no background.
  return (
    <Touchable
      label={label}
      aria-selected={isInRange}
      disabled={isAhead}
      onPress={onPress}
      style={cell}
    >
      <View
        style={[
          mark,
          isFirst && isLast ? disc : band,
          isInRange && range,
          isFirst && first,
          isLast && last,
          isAhead && faint,
        ]}
      >
        {isToday(day) ? (
          <Typography
            type={TypographyType.L2}
            weight="ExtraBold"
            uppercase
            size={scale(8)}
            numberOfLines={1}
            color={color}
          >
            {t('calendar.day.today')}
          </Typography>
        ) : (
          <Typography size={scale(14)} color={color}>
            {day.getDate()}
          </Typography>
        )}
      </View>
    </Touchable>
  );
}

/**
 * Both the height of a mark and the width of the disc, so that rounding by half of it gives a true
 * circle.
 */
const DIAMETER = scale(30);

/**
 * Weekday names, empty places and day cells share the width equally within the same padding, which
 * keeps each name above its column. The arrow for the next month is the back arrow turned by half
 * a circle.
 */
const styles = createStyles(({ text, history: { filters } }) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: scale(20),
  },
  arrow: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  picture: { ...mirrored, width: scale(7.5), height: scale(15), tintColor: text.black },
  forwards: { transform: [{ rotate: '180deg' }] },
  week: { flexDirection: 'row', paddingHorizontal: scale(25) },
  weekDay: { flex: 1 },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', height: scale(44) },
  mark: { alignItems: 'center', justifyContent: 'center', height: DIAMETER },
  disc: { width: DIAMETER },
  // A little wider than its place, so that no gap is left to the next.
  band: { width: '102%' },
  range: { backgroundColor: filters.backgroundSelected },
  first: { borderTopStartRadius: DIAMETER / 2, borderBottomStartRadius: DIAMETER / 2 },
  faint: { opacity: 0.3 },
  last: { borderTopEndRadius: DIAMETER / 2, borderBottomEndRadius: DIAMETER / 2 },
}));
