/*
 * Shows the visitor's menu entries in a sheet over the app, with the settings fixed below them.
 * The entries come from moreOptionsList, which judges them by the session and the feature flags,
 * and each visible one becomes a row. A press either opens an address outside the app or closes
 * the menu and goes to a screen of the More stack. Whether the sheet is shown is up to the parent,
 * which has to react to onClose.
 */
import { ScrollView, View } from 'react-native';
import { LanguageEnum, useFeatureTogglesContext, useSession } from 'tavro_library';
import { HeaderButton } from '../../../components/UI/Header';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { Overlay } from '../../../components/overlay/Overlay';
import { AppStackScreensEnum, navigate } from '../../../navigation';
import { openOutside } from '../../../platform/outside';
import { useTranslation } from '../../../texts';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../../theme';
import { MenuSettings } from './MenuSettings';
import { ModalOptionItem } from './ModalOptionItem';
import { moreOptionsList, type MoreOption } from './moreOptionsList';

interface MoreModalProps {
  /**
   * Called by the header button, by the back action, by a press on the backdrop, and before going
   * to a screen of the app.
   */
  onClose: () => void;
  /** Unread messages of the inbox. */
  notificationInbox?: number;
}

/** The sheet with everything that has no tab of its own, and the app's settings. */
export function MoreModal({ onClose, notificationInbox = 0 }: MoreModalProps) {
  const { t, i18n } = useTranslation();
  const { session } = useSession();
  const featureToggle = useFeatureTogglesContext();
  const { theme } = useTheme();
  const { bottom } = useInsets();
  const drawn = useStyles(styles);
  // Filtered before drawing, because the last row is found by its position: with three visible
  // entries, positions 0 and 1 get a divider and position 2 gets none. Hidden entries left in the
  // list would break that count.
  const options = moreOptionsList({ session, featureToggle }).filter(({ hidden }) => !hidden);

  const open = ({ stack, url }: MoreOption) => {
    // An address takes precedence over a stack, and the early return leaves the menu open behind
    // what was opened. Any language but English gets the Arabic address.
    if (url) return void openOutside(url[i18n.language === LanguageEnum.EN ? 'en' : 'ar']);
    onClose();
    // The entry's route lies inside the More stack, so it is passed as the nested screen and not
    // as the target itself.
    navigate<string>(AppStackScreensEnum.MORE_STACK, { screen: stack });
  };

  return (
    <Overlay
      label={t('modals.tabmenu.more.title')}
      backdropColor={theme.V2.bottomSheet.overlayColor}
      backdropOpacity={1}
      onBack={onClose}
      onBackdropPress={onClose}
    >
      <View style={[drawn.sheet, { paddingBottom: scale(16) + bottom }]}>
        <View style={drawn.header}>
          <TypographyV2 type={TypographyTypeV2.H3} role="heading">
            {t('modals.tabmenu.more.title')}
          </TypographyV2>
          <HeaderButton action={onClose} size={scale(16)} />
        </View>
        <ScrollView style={drawn.list} bounces={false} showsVerticalScrollIndicator={false}>
          {options.map((option, position) => (
            <ModalOptionItem
              key={option.id}
              icon={option.icon}
              label={t(option.label)}
              divider={position < options.length - 1}
              notificationNumber={
                option.stack === AppStackScreensEnum.INBOX ? notificationInbox : 0
              }
              leavesApp={option.url !== undefined}
              onPress={() => open(option)}
            />
          ))}
        </ScrollView>
        <MenuSettings />
      </View>
    </Overlay>
  );
}

/**
 * The sheet takes at most nine tenths of the screen's height, such as 720 of 800. When its content
 * needs more, only the list shrinks and scrolls, while the header and the settings keep their
 * height.
 */
const styles = createStyles(({ V2: { background, bottomSheet } }) => ({
  sheet: {
    alignSelf: 'center',
    width: Metrics.screen.width,
    maxHeight: Metrics.screen.height * 0.9,
    paddingTop: scale(20),
    paddingHorizontal: scale(16),
    borderTopStartRadius: scale(24),
    borderTopEndRadius: scale(24),
    backgroundColor: bottomSheet.backgroundColor,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: scale(16),
  },
  list: {
    // As high as its rows, unless the sheet has less room.
    flexGrow: 0,
    flexShrink: 1,
    paddingHorizontal: scale(16),
    borderRadius: scale(16),
    backgroundColor: background.surface.primary,
  },
}));
