import { type ReactNode } from 'react';
import { Image, ScrollView, View } from 'react-native';
import { BrokeIcon } from '../../../assets';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { Overlay } from '../../overlay/Overlay';
import { useInsets } from '../InsetsContainer/useInsets';
import { TopNavigation } from '../TopNavigation/TopNavigation';
import { TypographyTypeV2, TypographyV2 } from '../Typography/Typography';
import { SupportButtons } from './SupportButtons';

interface GenericErrorProps {
  title?: string | undefined;
  subtitle?: string | undefined;
  /** Drawn at the top in place of the broken item. */
  icon?: ReactNode;
  /** Adds a button to try again. */
  onTryAgain?: (() => void) | undefined;
  /** Adds a button to leave what may take long to be mended. */
  onLeave?: (() => void) | undefined;
  /** Drawn in place of the buttons to try again and to ask for help. */
  customButtons?: ReactNode;
}

/** The page that a screen shows in place of its own when its data failed to load. */
export function GenericError({
  title,
  subtitle,
  icon,
  onTryAgain,
  onLeave,
  customButtons,
}: GenericErrorProps) {
  const { t } = useTranslation();
  const { top } = useInsets();
  const { page, explanation, picture, texts, line, secondLine, buttons } = useStyles(styles);
  return (
    <View style={page}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[explanation, { paddingTop: scale(32) + top }]}
      >
        {icon ?? <Image source={BrokeIcon} resizeMode="contain" style={picture} />}
        <View role="alert" style={texts}>
          <TypographyV2 type={TypographyTypeV2.H3} role="heading" style={line}>
            {title || t('error.generic.title')}
          </TypographyV2>
          <TypographyV2 type={TypographyTypeV2.BodyXL} style={[line, secondLine]}>
            {subtitle || t('error.generic.subtitle')}
          </TypographyV2>
        </View>
      </ScrollView>
      <View style={buttons}>
        {customButtons ?? <SupportButtons onTryAgain={onTryAgain} onLeave={onLeave} />}
      </View>
    </View>
  );
}

/** The same page over the whole screen. */
export function GenericErrorModal({
  onBack,
  ...props
}: GenericErrorProps & {
  /** Leads away from what keeps failing, by an arrow at the top and by the phone's own way back. */
  onBack?: (() => void) | undefined;
}) {
  const { t } = useTranslation();
  const { top, bottom } = useInsets();
  const { panel, inner, wayBack } = useStyles(styles);
  return (
    <Overlay placement="fill" label={props.title || t('error.generic.title')} onBack={onBack}>
      <View style={[panel, { paddingBottom: bottom }]}>
        <View style={inner}>
          {onBack && (
            <View style={[wayBack, { top }]}>
              <TopNavigation onBackPress={onBack} />
            </View>
          )}
          <GenericError {...props} />
        </View>
      </View>
    </Overlay>
  );
}

const styles = createStyles((theme) => ({
  panel: { flex: 1, backgroundColor: theme.V2.background.surface.primary },
  inner: { flex: 1 },
  wayBack: { position: 'absolute', start: 0, end: 0, zIndex: 101, pointerEvents: 'box-none' },
  page: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    end: 0,
    zIndex: 100,
    justifyContent: 'space-between',
    padding: scale(16),
    backgroundColor: theme.V2.background.surface.primary,
  },
  explanation: { flexGrow: 1, alignItems: 'center', paddingBottom: scale(16) },
  // Takes what the texts leave, so that a small phone shows them whole.
  picture: {
    flexGrow: 1,
    flexBasis: scale(100),
    width: scale(250),
    maxHeight: scale(250),
    marginBottom: scale(32),
  },
  texts: { gap: scale(8) },
  line: { textAlign: 'center' },
  secondLine: { color: theme.V2.text.secondary },
  buttons: { paddingBottom: scale(24) },
}));
