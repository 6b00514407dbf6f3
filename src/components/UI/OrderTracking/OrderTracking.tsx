/*
 * Draws the progress of an order as a horizontal timeline. Each step's status is first turned into
 * a look, and that look then picks the dot, the line, the colour of the name and the spoken text.
 * Dots and names are two separate rows over the same steps; cells of equal width keep each name
 * below its dot.
 */
import { View } from 'react-native';
import { useTranslation } from '../../../texts';
import { circle, createStyles, scale, useStyles } from '../../../theme';
import { readAs } from '../readAs';
import { Typography, TypographyType } from '../Typography/Typography';

/**
 * The values are compared with a step's raw `status`: '1' is drawn as done, '2' as active, and '3'
 * waits just as an unknown '9' does.
 */
export enum OrderTrackingStatus {
  DONE = '1',
  ACTIVE = '2',
  WAITING = '3',
}

export interface OrderTrackingStep {
  id: string;
  /** Anything but a member counts as waiting. */
  status: OrderTrackingStatus | (string & {});
  /** Key of the step's name. */
  name: string;
}

interface OrderTrackingProps {
  /** Stands above the timeline. */
  title: string;
  /** The steps in the order of the order's progress. */
  data: readonly OrderTrackingStep[];
}

/** How far an order has come. */
export function OrderTracking({ title, data }: OrderTrackingProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // Each step gets an equal share: four steps give 25% each. An empty list would make this
  // "Infinity%", but then no cell is drawn that uses it.
  const width = `${100 / data.length}%` as const;
  const steps = data.map((step) => ({ ...step, look: getLook(step.status) }));
  // The line to the next step is drawn before the halo, so the dot lies over it, and the last step
  // has none. Its colour comes from the step it starts at: between a done and an active step it is
  // coloured, after the active one it is grey. The `id` is the key in both rows and has to be
  // unique.
  return (
    <View style={drawn.tracking}>
      <Typography type={TypographyType.H6} align="left" style={drawn.title}>
        {title}
      </Typography>
      <View style={drawn.row}>
        {steps.map(({ id, look }, index) => (
          <View key={id} style={[drawn.cell, { width }]}>
            {index < steps.length - 1 && (
              <View style={drawn.way}>
                <View style={[drawn.line, look === 'done' && drawn.doneLine]} />
              </View>
            )}
            <View style={[drawn.halo, look === 'active' && drawn.activeHalo]}>
              <View style={drawn[`${look}Dot`]} />
            </View>
          </View>
        ))}
      </View>
      <View style={drawn.row}>
        {steps.map(({ id, name, look }) => (
          <View key={id} style={[drawn.cell, { width }]}>
            <Typography
              type={TypographyType.L2}
              size={scale(10)}
              letterSpacing={scale(1.5)}
              bold
              uppercase
              numberOfLines={3}
              style={[drawn.name, drawn[`${look}Name`]]}
              {...readAs(t(SPOKEN[look], { name: t(name) }))}
            >
              {t(name)}
            </Typography>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * These words are also parts of style names, as in `doneDot` and `doneName`, so a new look needs
 * its dot and name styles too.
 */
type Look = 'done' | 'active' | 'waiting';

/**
 * Says in words what the dots show by colour and size. The translated step name is put into the
 * text as `name`.
 */
const SPOKEN: Record<Look, string> = {
  done: 'accessibility.tracking.done',
  active: 'accessibility.tracking.active',
  waiting: 'accessibility.tracking.waiting',
};

function getLook(status: string): Look {
  if (status === OrderTrackingStatus.DONE) return 'done';
  return status === OrderTrackingStatus.ACTIVE ? 'active' : 'waiting';
}

/**
 * `way` starts at 15.5 and its line is 1 high, so the line's middle is at 16, half of the halo's
 * 32; a halo of another size needs another `top`. The `77` on the halo's colour is a hex alpha of
 * about 47%, which works only while `primary.orange` is a six-digit hex colour.
 */
const styles = createStyles(({ primary, rewards, text }) => ({
  tracking: { alignItems: 'center', width: '100%' },
  title: { alignSelf: 'flex-start', paddingStart: scale(20), paddingBottom: scale(20) },
  row: { flexDirection: 'row', width: '100%', paddingBottom: scale(10) },
  cell: { alignItems: 'center' },
  /** From the middle of this cell to the middle of the next. */
  way: {
    position: 'absolute',
    top: scale(15.5),
    start: '50%',
    width: '100%',
    paddingHorizontal: scale(3),
  },
  line: { height: scale(1), backgroundColor: text.midGrey },
  doneLine: { backgroundColor: rewards.invite.selected },
  halo: { ...circle(32), alignItems: 'center', justifyContent: 'center' },
  activeHalo: { backgroundColor: `${primary.orange}77` },
  doneDot: { ...circle(14), backgroundColor: rewards.invite.selected },
  activeDot: { ...circle(18), backgroundColor: primary.orange },
  waitingDot: { ...circle(12), backgroundColor: text.midGrey },
  name: { maxWidth: '95%' },
  doneName: { color: rewards.invite.selected },
  activeName: { color: primary.orange },
  waitingName: { color: text.midGrey },
}));
