/*
 * Draws motionless placeholders in the shape of content that failed to load, together with an
 * error message that can load it again. The `type` picks one of three layouts from the `skeletons`
 * table, and `reload` is handed down to the message in it. The pills' layout leaves the message
 * out when there is no `reload`; the other two show it regardless.
 */
import { StyleSheet, View } from 'react-native';
import { capsuleShape } from '../../../../components/UI/Capsule/Capsule';
import { ErrorSection } from '../../../../components/UI/ErrorSection/ErrorSection';
import { PlaceholderRow } from '../../../../components/UI/Shimmer/PlaceholderRow';
import { Metrics, scale } from '../../../../theme';
import { SkeletonMessage } from '../frame/SkeletonMessage';

/**
 * Each member is a key of `skeletons`, so a new one needs an entry there.
 */
export enum ReVidadErrorsEnum {
  Pills = 'pills',
  Used = 'used',
  Addons = 'addons',
}

interface ReVidadErrorComponentProps {
  type: ReVidadErrorsEnum;
  /** Loads the missing content again. */
  reload?: () => void;
}

/** Takes the place of content that failed to load, in its shape. */
export function ReVidadErrorComponent({ type, reload }: ReVidadErrorComponentProps) {
  // The capital letter matters: JSX would take a lowercase name for a built-in element. The table
  // is made once, so the component keeps its identity between renders and isn't mounted anew.
  const Skeleton = skeletons[type];
  return (
    <View style={styles.box}>
      <Skeleton reload={reload} />
    </View>
  );
}

type SkeletonProps = Pick<ReVidadErrorComponentProps, 'reload'>;

const ErrorSectionContainer = ({ reload }: SkeletonProps) => (
  <SkeletonMessage>
    <ErrorSection onReload={reload} />
  </SkeletonMessage>
);

/**
 * A title bar and three cards, shared by the layouts for pills and for usage.
 */
const Extras = () => (
  <View style={styles.extras}>
    <PlaceholderRow isStill count={1} box={styles.extrasTitle} />
    <PlaceholderRow isStill count={3} box={styles.extra} />
  </View>
);

/**
 * For the pills the message sits inside their fixed-height box, before the extras; in the other
 * layouts it follows the placeholders.
 */
const skeletons = {
  [ReVidadErrorsEnum.Pills]: ({ reload }: SkeletonProps) => (
    <>
      <View style={styles.pills}>
        <PlaceholderRow isStill count={2} box={capsuleShape} style={styles.pillRow} />
        {reload && <ErrorSectionContainer reload={reload} />}
      </View>
      <Extras />
    </>
  ),
  [ReVidadErrorsEnum.Used]: ({ reload }: SkeletonProps) => (
    <>
      <Extras />
      <ErrorSectionContainer reload={reload} />
    </>
  ),
  [ReVidadErrorsEnum.Addons]: ({ reload }: SkeletonProps) => (
    <>
      <PlaceholderRow isStill count={3} box={styles.addon} style={styles.addons} />
      <ErrorSectionContainer reload={reload} />
    </>
  ),
};

/**
 * Spread into two styles while the module loads, so it has to be defined above them.
 */
const card = { width: scale(121), marginEnd: scale(15), borderRadius: scale(14) };

const styles = StyleSheet.create({
  box: { maxWidth: Metrics.screen.width },
  pills: { height: scale(330), justifyContent: 'center' },
  pillRow: { justifyContent: 'center', gap: scale(45) },
  extras: { gap: scale(25), marginBottom: scale(22.5), paddingStart: scale(30) },
  extrasTitle: { width: scale(121), height: scale(29), borderRadius: scale(4) },
  extra: { ...card, height: scale(106) },
  addon: { ...card, height: scale(130) },
  addons: { marginBottom: scale(20), paddingStart: scale(30) },
});
