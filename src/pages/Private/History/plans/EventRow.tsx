/*
 * Lays out one event as a row: a SIM icon with a name, a coloured status and any further lines at
 * the start, and the time at the end. It is purely presentational: callers translate the status
 * and choose its colour beforehand, and only the caption of the time is looked up here.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../../components/UI/Icon/Icon';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { scale, useTheme } from '../../../../theme';

interface EventRowProps {
  /** What it happened to. */
  name: string | undefined;
  /** What happened, in words. */
  status: string | undefined;
  /**
   * Chosen by the caller, since plans and SIM cards take their status colours from different parts
   * of the theme.
   */
  statusColor: string;
  /**
   * When empty, the caption before it is left out as well, so it never stands there without a
   * time.
   */
  time: string;
  /** Further lines. */
  children?: ReactNode;
}

/** Something that happened to a plan or a SIM card. */
export function EventRow({ name, status, statusColor, time, children }: EventRowProps) {
  const { t } = useTranslation();
  const { text } = useTheme().theme;
  // Name and status are held to one line each, while children are placed below them as they are,
  // so their number decides how tall the row gets.
  return (
    <View style={styles.row}>
      <View style={styles.start}>
        <View style={styles.title}>
          <View style={styles.icon}>
            <Icon name="SIM" size={20} tintColor={text.black} />
          </View>
          <Typography type={TypographyType.H6} align="left" numberOfLines={1} style={styles.name}>
            {name}
          </Typography>
        </View>
        <Typography
          type={TypographyType.P3}
          weight="Regular"
          align="left"
          numberOfLines={1}
          color={statusColor}
          style={styles.status}
        >
          {status}
        </Typography>
        {children}
      </View>
      <View style={styles.end}>
        {time ? (
          <Typography
            type={TypographyType.P3}
            weight="Regular"
            numberOfLines={1}
            color={text.altGrey}
            style={styles.timeLabel}
          >
            {t('historyPage.time.title')}
          </Typography>
        ) : null}
        <Typography type={TypographyType.H6} numberOfLines={1}>
          {time}
        </Typography>
      </View>
    </View>
  );
}

/**
 * Both the start column and the name in it may shrink, so a long name is cut off before it pushes
 * the time out of the row. The status is indented by scale(25), the same as the lines that
 * PlanHistory adds below it; change them together to keep the edge straight.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: scale(8) },
  start: { flexShrink: 1 },
  title: { flexDirection: 'row', alignItems: 'center' },
  icon: { margin: scale(5) },
  name: { flexShrink: 1, marginStart: scale(4) },
  status: { marginStart: scale(25) },
  end: { flexDirection: 'row', alignItems: 'flex-start', marginTop: scale(3) },
  timeLabel: { margin: scale(4) },
});
