/*
 * Draws the support options as a row that scrolls sideways and opens the one that is pressed.
 * `open` sends it one of three ways: to the chat, to a page inside the app through `onOpenPage`,
 * or outside. The chat needs a token first, which `useKhorosIntegration` fetches before
 * `initializeChat` is used; its callbacks drive the loading state and the message of failure.
 */
import { useState } from 'react';
import { Platform, ScrollView, View } from 'react-native';
import { type HelpSupportOption, useFeedbackOperations, useKhorosIntegration } from 'tavro_library';
import { initializeChat } from '../../platform/liveChat';
import { openOutside } from '../../platform/outside';
import { useTranslation } from '../../texts';
import {
  createStyles,
  getColorWithOpacity,
  Metrics,
  scale,
  useStyles,
  useTheme,
} from '../../theme';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { FeedbackOverlay } from '../UI/FeedbackOverlay/FeedbackOverlay';
import { ImageParser } from '../UI/ImageParser/ImageParser';
import { Typography, TypographyType } from '../UI/Typography/Typography';

interface SupportOptionsProps {
  options: readonly HelpSupportOption[];
  /** Opens a page inside the app; without it all open outside. */
  onOpenPage?: (address: string) => void;
}

/** The ways to reach the support, side by side: the live chat, and pages. */
export function SupportOptions({ options, onOpenPage }: SupportOptionsProps) {
  const { t } = useTranslation();
  const { row, option, icon, title: titleStyle } = useStyles(styles);
  const { askUsOptionsTextColor } = useTheme().theme.help;
  const { showLoading, hideLoading } = useFeedbackOperations();
  // Set by the chat's error callback and reset when the message is closed, so that the next
  // failure shows it again.
  const [hasChatFailed, setHasChatFailed] = useState(false);
  const { fetchKhorosJwt } = useKhorosIntegration({
    platform: Platform.OS,
    initKhorosChat: initializeChat,
    onErrorOpeningChat: () => setHasChatFailed(true),
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });

  // The chat goes first, even if the option has a `url` as well. An address that isn't `external`
  // goes to `onOpenPage` where the caller gave one, and outside where not; an `external` one goes
  // outside in both cases. With neither chat nor address, the press does nothing.
  const open = ({ isChat, url, external }: HelpSupportOption) => {
    if (isChat) void fetchKhorosJwt();
    else if (url && (external || !onOpenPage)) void openOutside(url);
    else if (url) onOpenPage?.(url);
  };

  // The ids serve as keys and must differ within the list. The label is on the whole option, and
  // an empty title draws no text, so that no gap is left under the icon.
  return (
    <>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={row}>
        {options.map((each) => (
          <Touchable key={each.id} label={each.title} onPress={() => open(each)} style={option}>
            <View style={icon}>
              <ImageParser renditions={each.icon?.renditions} />
            </View>
            {each.title ? (
              <Typography
                type={TypographyType.L2}
                bold
                uppercase
                letterSpacing={scale(1.5)}
                numberOfLines={1}
                color={askUsOptionsTextColor}
                style={titleStyle}
              >
                {each.title}
              </Typography>
            ) : null}
          </Touchable>
        ))}
      </ScrollView>
      <FeedbackOverlay
        isVisible={hasChatFailed}
        message={t('khorosChat.error.opening')}
        onClose={() => setHasChatFailed(false)}
      />
    </>
  );
}

/**
 * The icon's side of 48 less twice the padding of 12 leaves 24 for the picture, and the radius of
 * 24 makes it round. A title may widen its option up to half the screen; beyond that its single
 * line is cut, so that one long title can't fill the row.
 */
const styles = createStyles(({ text }) => ({
  row: { flexGrow: 1, gap: scale(24) },
  option: { alignItems: 'center', gap: scale(8), minWidth: scale(64) },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(48),
    height: scale(48),
    padding: scale(12),
    borderRadius: scale(24),
    // Seen on a page and on a card, whichever mode.
    backgroundColor: getColorWithOpacity(text.black, 8),
  },
  title: { maxWidth: Metrics.screen.width / 2 },
}));
