/*
 * Draws a picture to press that copies a text and confirms it for a while. A press waits for
 * copyText, and only a success with feedback wanted sets isConfirmed. That one state swaps the
 * copy picture for a check mark and shows the toast, until a delayed action sets it back.
 */
import { useState } from 'react';
import { View, type ColorValue } from 'react-native';
import { useDelayedAction } from 'tavro_library';
import { CheckIcon, CopyIcon } from '../../assets';
import { copyText } from '../../platform/clipboard/copyText';
import { useTranslation } from '../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../theme';
import { Overlay } from '../overlay/Overlay';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { TintedPicture } from '../UI/TintedPicture/TintedPicture';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { useInsets } from '../UI-V2/InsetsContainer/useInsets';

interface CopyButtonProps {
  textToCopy: string;
  /** What the confirmation says. */
  feedbackMessage?: string;
  /** Width and height, in the design's units. */
  iconSize?: number;
  /**
   * The theme's black text colour when left out.
   */
  tintColor?: ColorValue;
  /** Confirms the copy with a check mark and a message at the bottom of the screen. */
  showCopyFeedback?: boolean;
  /** Milliseconds for which they stay. */
  feedbackDisplayTime?: number;
}

/** Copies a text, such as a code, and says that it has. */
export function CopyButton({
  textToCopy,
  feedbackMessage,
  iconSize = 16,
  tintColor,
  showCopyFeedback = true,
  feedbackDisplayTime = 1500,
}: CopyButtonProps) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { bottom } = useInsets();
  const { message } = useStyles(styles);
  const [isConfirmed, setIsConfirmed] = useState(false);
  // Another press while the message stands puts its end off: with 1500 ms, presses at 0 and 1000
  // end it at 2500, not at 1500.
  const { delayedAction: endLater } = useDelayedAction<void>({
    action: () => setIsConfirmed(false),
    delayMs: feedbackDisplayTime,
  });

  const copy = async () => {
    const isCopied = await copyText(textToCopy);
    // When copyText reports that nothing was copied, the button stays as it is, so that the
    // message never speaks of a copy that wasn't made.
    if (!isCopied || !showCopyFeedback) return;
    setIsConfirmed(true);
    endLater();
  };

  // The picture and the touchable share this size, so that the touchable knows how large the thing
  // drawn in it is.
  const size = { width: scale(iconSize), height: scale(iconSize) };
  return (
    <>
      <Touchable
        label={t('accessibility.copyText', { text: textToCopy })}
        drawnSize={size}
        onPress={() => void copy()}
      >
        <TintedPicture
          source={isConfirmed ? CheckIcon : CopyIcon}
          tintColor={tintColor ?? theme.text.black}
          style={size}
        />
      </Touchable>
      <Overlay kind="toast" isVisible={isConfirmed}>
        <View
          role="alert"
          accessibilityLiveRegion="polite"
          style={[message, { marginBottom: bottom + scale(16) }]}
        >
          <Typography type={TypographyType.P1}>
            {feedbackMessage ?? t('rewards.mgm.copied')}
          </Typography>
        </View>
      </Overlay>
    </>
  );
}

/**
 * iOS draws the shadow from its offset, opacity and radius, Android from elevation; a change to
 * the look needs both.
 */
const styles = createStyles(({ modal }) => ({
  message: {
    alignSelf: 'center',
    paddingVertical: scale(12),
    paddingHorizontal: scale(20),
    borderRadius: scale(8),
    backgroundColor: modal.modalBackground,
    shadowColor: modal.shadow,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.5,
    shadowRadius: 8,
    elevation: 8,
  },
}));
