/*
 * Lays a round spinner over the start of a switch while isBusy is set. The switch beneath stays
 * mounted and isn't told about isBusy, so the mark changes nothing in how it is drawn or set.
 */
import { ActivityIndicator, View } from 'react-native';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';
import { Switch, type SwitchProps } from './Switch';

/** A switch that shows, by a mark over its start, that its change is still under way. */
export function BusySwitch({ isBusy, ...props }: SwitchProps & { isBusy: boolean }) {
  const { holder, mark } = useStyles(styles);
  const { t } = useTranslation();
  return (
    <View style={holder}>
      <Switch {...props} />
      {isBusy && (
        <View style={mark}>
          <ActivityIndicator size="small" color="black" aria-label={t('accessibility.loading')} />
        </View>
      )}
    </View>
  );
}

/**
 * Being absolute, the mark comes and goes without shifting the switch. With start in place of
 * left, it keeps to the leading edge in right-to-left layouts too.
 */
const styles = createStyles(({ starsRating }) => ({
  holder: { alignItems: 'center', justifyContent: 'center' },
  mark: {
    position: 'absolute',
    start: scale(-6),
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(25),
    height: scale(25),
    borderRadius: scale(20),
    backgroundColor: starsRating.label.primary,
  },
}));
