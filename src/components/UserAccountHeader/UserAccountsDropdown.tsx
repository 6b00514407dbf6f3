/*
 * Draws what opens below the account header: entries to switch to, shortcuts and the sign-out, in
 * an overlay over the whole screen. It is open as long as the parent renders it, and each way of
 * closing it goes through `onClose`. Choosing an entry hands its id to the parent and closes; a
 * shortcut closes and then leads to its page. The session decides which shortcuts are offered,
 * while `hideActions` leaves the sign-out alone.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, FlatList, Image, StyleSheet, View, type ImageRequireSource } from 'react-native';
import { useCurrentLines, useSession, type AccountPickerEntry } from 'tavro_library';
import { RoundedManageAccountIcon, RoundedPlusIcon, RoundedProfileIcon } from '../../assets';
import {
  AppStackScreensEnum,
  findWay,
  navigate,
  openSims,
  ReVidadStackScreensEnum,
} from '../../navigation';
import { useTranslation } from '../../texts';
import { createStyles, Metrics, scale, useStyles } from '../../theme';
import { Moving } from '../overlay/Moving';
import { nativeDriver } from '../overlay/nativeDriver';
import { Overlay } from '../overlay/Overlay';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { Typography } from '../UI/Typography/Typography';
import { useInsets } from '../UI-V2/InsetsContainer/useInsets';
import { AccountEntry } from './AccountEntry';
import { signOutToWelcome } from './signOutToWelcome';

/**
 * The header takes this as its height and the list begins below it; two separate values would
 * leave a gap or an overlap.
 */
export const HEADER_HEIGHT = scale(72);
/**
 * Shared by the row's style and `getItemLayout`, which places rows without measuring them: the row
 * at index 3 starts at three times this height. If the two differ, scrolling shows blanks or wrong
 * rows.
 */
const ENTRY_HEIGHT = scale(58);

interface Shortcut {
  /** Key of its text. */
  label: string;
  icon: ImageRequireSource;
  /**
   * Decides whether the shortcut is offered, and is also where it leads when `open` is missing.
   */
  route: string;
  /** Unless the route says it all. */
  open?: () => void;
}

/**
 * Drawn in this order. The label is the React key as well, so no two may be the same.
 */
const shortcuts: readonly Shortcut[] = [
  {
    label: 'accountsList.myProfile',
    icon: RoundedProfileIcon,
    route: ReVidadStackScreensEnum.PROFILE,
  },
  {
    label: 'accountsList.manageAccount',
    icon: RoundedManageAccountIcon,
    route: ReVidadStackScreensEnum.MANAGE,
  },
  {
    label: 'accountsList.buySim',
    icon: RoundedPlusIcon,
    route: AppStackScreensEnum.SHOP_STACK,
    open: openSims,
  },
];

interface UserAccountsDropdownProps {
  /** What can be switched to. */
  userAccounts: readonly AccountPickerEntry[];
  onAccountPress: (id: string) => void;
  /**
   * The parent has to stop rendering the dropdown here, as it keeps no open state of its own.
   */
  onClose: () => void;
  /** Leaves only the way out of the account. */
  hideActions: boolean;
}

/** Comes out from under the account header: the rest of the account, shortcuts and the way out. */
export function UserAccountsDropdown({
  userAccounts,
  onAccountPress,
  onClose,
  hideActions,
}: UserAccountsDropdownProps) {
  const { t } = useTranslation();
  // The strip of this height and the margin of `below` add up: the list starts at `top` plus
  // HEADER_HEIGHT, right under the header.
  const { top } = useInsets();
  const { session } = useSession();
  const drawn = useStyles(styles);
  // Called even when the actions are hidden, because hooks must run on every render; the argument
  // carries the condition instead.
  useCurrentLines(!hideActions);

  // Who has no line yet, or none that is registered, doesn't find every page.
  const offered = shortcuts.filter(({ route }) => findWay(route, { session }));

  // The backdrop is transparent and only takes presses, since Unfolding draws its own veil. The
  // overlay's motion is off for the same reason: the list moves by itself.
  return (
    <Overlay
      placement="fill"
      motion="none"
      backdropColor="transparent"
      backdropOpacity={1}
      label={t('accountsList.account')}
      onBack={onClose}
      onBackdropPress={onClose}
      onPageLeft={onClose}
    >
      {/* The header itself has the list's colour too, but ends below the status bar. */}
      <View style={[drawn.statusBar, { height: top }]} />
      <Unfolding>
        <FlatList
          bounces={false}
          data={hideActions ? [] : userAccounts}
          keyExtractor={({ id }) => id}
          windowSize={5}
          getItemLayout={(_, index) => ({
            index,
            length: ENTRY_HEIGHT,
            offset: index * ENTRY_HEIGHT,
          })}
          renderItem={({ item }) => (
            <Touchable
              label={undefined}
              onPress={() => {
                // Nothing waits for the switch: the list closes right after the id is handed over.
                onAccountPress(item.id);
                onClose();
              }}
              style={drawn.entry}
            >
              <AccountEntry entry={item} />
            </Touchable>
          )}
          ListFooterComponent={
            <>
              {!hideActions &&
                offered.map(({ label, icon, route, open }) => (
                  <Touchable
                    key={label}
                    label={t(label)}
                    onPress={() => {
                      // Closing comes first, so the list isn't open when the user returns. Should
                      // `onPageLeft` close it again, nothing changes: the parent just sets the
                      // same state to false.
                      onClose();
                      if (open) open();
                      else navigate(route);
                    }}
                    style={drawn.shortcut}
                  >
                    <Image source={icon} style={drawn.icon} />
                    <Typography bold uppercase size={scale(12)} letterSpacing={scale(1)}>
                      {t(label)}
                    </Typography>
                  </Touchable>
                ))}
              <Touchable
                label={t('accountsList.logout')}
                onPress={signOutToWelcome}
                style={drawn.logout}
              >
                <Typography
                  bold
                  uppercase
                  size={scale(12)}
                  letterSpacing={scale(1)}
                  style={drawn.logoutText}
                >
                  {t('accountsList.logout')}
                </Typography>
              </Touchable>
            </>
          }
        />
      </Unfolding>
    </Overlay>
  );
}

/** Slides its children out from under the account header, while the screen below them fades. */
function Unfolding({ children }: { children: ReactNode }) {
  const drawn = useStyles(styles);
  // Made once per mount: 0 is hidden, 1 is in place. The veil and the list share it and so arrive
  // together.
  const [shown] = useState(() => new Animated.Value(0));
  // The list's height is unknown before its first layout. The screen's height stands in, which is
  // enough to keep it out of sight; a list measured at 400 then starts from -400.
  const [height, setHeight] = useState(Metrics.screen.height);

  // Runs once, as `shown` stays the same object. A height measured later changes the distance but
  // doesn't start the motion again.
  useEffect(() => {
    Animated.timing(shown, { toValue: 1, duration: 350, ...nativeDriver }).start();
  }, [shown]);

  // The container cuts off what lies above its top edge, so the list seems to come from under the
  // header instead of sliding across it. The veil is drawn first and therefore lies behind the
  // list.
  return (
    <View style={drawn.below}>
      <Moving arrival={shown} away={{ opacity: 0 }} style={drawn.veil} />
      <Moving
        arrival={shown}
        away={{ translateY: -height }}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={drawn.list}
      >
        {children}
      </Moving>
    </View>
  );
}

/**
 * `list` is as high as its rows until the screen ends, then shrinks and scrolls. A margin added to
 * `entry` would be missing from the computed offsets.
 */
const styles = createStyles(({ actionList, modal, text, userAccountHeader }) => ({
  statusBar: { backgroundColor: userAccountHeader.dropdownBackground },
  // What isn't covered by the list lets presses through to the backdrop, which closes.
  below: {
    flex: 1,
    overflow: 'hidden',
    marginTop: HEADER_HEIGHT,
    pointerEvents: 'box-none',
  },
  veil: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'none',
    // Half of it shows through.
    backgroundColor: `${modal.modalBackground}80`,
  },
  list: {
    flexShrink: 1,
    paddingBottom: scale(10),
    borderBottomStartRadius: scale(12),
    borderBottomEndRadius: scale(12),
    backgroundColor: userAccountHeader.dropdownBackground,
  },
  entry: { height: ENTRY_HEIGHT, justifyContent: 'center', paddingHorizontal: scale(30) },
  shortcut: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(10),
    height: scale(52),
    marginHorizontal: scale(30),
    borderBottomWidth: 1,
    borderBottomColor: actionList.divider,
  },
  icon: { width: scale(32), height: scale(32) },
  logout: { height: scale(52), justifyContent: 'center', paddingHorizontal: scale(30) },
  logoutText: { alignSelf: 'flex-start', color: text.orange },
}));
