/*
 * Puts a QR code, framed by four corner marks, into the instruction page. The remaining props go
 * to `EsimInstallation` unchanged, and the framed code becomes its `children`, between the heading
 * and the steps.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslation } from '../../texts';
import { ColorsV2, createStyles, scale, useStyles } from '../../theme';
import { QRCode } from '../UI/QRCode/QRCode';
import { EsimInstallation, type EsimInstallationProps } from './EsimInstallation';

/**
 * `children` is left out because this component fills that place itself.
 */
interface EsimInstallationQrCodeProps extends Omit<EsimInstallationProps, 'children'> {
  /** Empty while it isn't known. */
  activationCode: string;
}

/** The activation code for the camera of the phone that is to hold the eSIM. */
export function EsimInstallationQrCode({ activationCode, ...page }: EsimInstallationQrCodeProps) {
  const { t } = useTranslation();
  // `frame` has a fixed size, so the steps below don't jump when the code arrives.
  const { area, frame } = useStyles(styles);
  return (
    <EsimInstallation {...page}>
      <View style={area}>
        <View>
          {CORNERS.map((corner, position) => (
            <View key={position} style={[layout.corner, corner]} />
          ))}
          <View style={frame}>
            {activationCode ? (
              <QRCode
                value={activationCode}
                size={scale(180)}
                label={t('accessibility.activationCode')}
              />
            ) : null}
          </View>
        </View>
      </View>
    </EsimInstallation>
  );
}

/**
 * Negative, so the corner marks reach a little beyond the frame they are positioned against.
 */
const OUTSIDE = scale(-3);
const LINE = scale(4);
/**
 * Shared by the marks and the frame, so that their curves go together.
 */
const ROUND = scale(16);

/** Each draws the two edges that meet in its corner. */
const CORNERS: readonly ViewStyle[] = [
  {
    top: OUTSIDE,
    start: OUTSIDE,
    borderTopWidth: LINE,
    borderStartWidth: LINE,
    borderTopStartRadius: ROUND,
  },
  {
    top: OUTSIDE,
    end: OUTSIDE,
    borderTopWidth: LINE,
    borderEndWidth: LINE,
    borderTopEndRadius: ROUND,
  },
  {
    bottom: OUTSIDE,
    start: OUTSIDE,
    borderBottomWidth: LINE,
    borderStartWidth: LINE,
    borderBottomStartRadius: ROUND,
  },
  {
    bottom: OUTSIDE,
    end: OUTSIDE,
    borderBottomWidth: LINE,
    borderEndWidth: LINE,
    borderBottomEndRadius: ROUND,
  },
];

/**
 * Sets no border width: a mark shows just the two sides that its entry in `CORNERS` gives one.
 * Before scaling, two marks of 80 along a side of 228 + 2 × 3 = 234 leave 74 open between them.
 */
const layout = StyleSheet.create({
  corner: {
    position: 'absolute',
    width: scale(80),
    height: scale(80),
    borderColor: ColorsV2.green[500],
  },
});

/**
 * A code of 180 in a frame of 228 keeps a margin of 24 on each side, before scaling.
 */
const styles = createStyles(({ V2: { background } }) => ({
  area: { alignItems: 'center', paddingTop: scale(24), paddingBottom: scale(16) },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(228),
    height: scale(228),
    borderRadius: ROUND,
    backgroundColor: background.container.primary,
  },
}));
