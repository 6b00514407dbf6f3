/*
 * Draws the app and, when the library's version check answers that an update is forced, an overlay
 * above it. The children are drawn either way, so they stay mounted and keep their state
 * underneath. The overlay's one button leads to the store page, and pressing it closes nothing:
 * the overlay goes when forceUpdate turns false.
 */
import { type ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { useVersionCheck } from 'tavro_library';
import { Overlay } from '../../components/overlay/Overlay';
import { Button } from '../../components/UI/Controls/Buttons/Button/Button';
import { Typography, TypographyType } from '../../components/UI/Typography/Typography';
import { app } from '../../platform/device';
import { openOutside } from '../../platform/outside';
import { EnvironmentConfig } from '../../settings';
import { useTranslation } from '../../texts';
import { createStyles, Metrics, scale, useStyles } from '../../theme';

/**
 * Chosen once, as the module loads, since the platform can't change during a run. Whatever isn't
 * iOS gets the Google Play page.
 */
const storePage =
  Platform.OS === 'ios' ? EnvironmentConfig.APP_STORE_PAGE : EnvironmentConfig.GOOGLE_PLAY_PAGE;

/** Shuts out versions that the operator has withdrawn, until they are updated. */
export function VersionCheck({ children }: { children: ReactNode }) {
  const { forceUpdate } = useVersionCheck({ localVersion: app.version, os: Platform.OS });
  return (
    <>
      {children}
      {forceUpdate && <ForcedUpdate />}
    </>
  );
}

/** Nothing but an update closes it. */
function ForcedUpdate() {
  const { t } = useTranslation();
  const { card, text, button } = useStyles(styles);
  // Used twice: as the label of the overlay and as the heading that is seen.
  const title = t('versionCheck.modal.title');
  return (
    <Overlay placement="center" label={title}>
      <View style={card}>
        <Typography type={TypographyType.H6} bold role="heading" style={text}>
          {title}
        </Typography>
        <Typography type={TypographyType.P2} numberOfLines={2} style={text}>
          {t('versionCheck.modal.description')}
        </Typography>
        <Button
          title={t('versionCheck.modal.buttonLabel')}
          onPress={() => void openOutside(storePage)}
          style={button}
        />
      </View>
    </Overlay>
  );
}

/**
 * The card centres itself, so the scale(60) taken off the screen's width leaves scale(30) free on
 * each side.
 */
const styles = createStyles(({ modal, text }) => ({
  card: {
    alignItems: 'center',
    alignSelf: 'center',
    gap: scale(16),
    width: Metrics.screen.width - scale(60),
    padding: scale(24),
    borderRadius: scale(12),
    backgroundColor: modal.modalCloseInverted,
  },
  text: { color: text.black },
  button: { width: '100%', marginTop: 0, marginBottom: 0 },
}));
