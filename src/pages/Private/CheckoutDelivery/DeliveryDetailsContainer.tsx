/*
 * Lays a bottom sheet over the map, with a back button, a title and whatever children it is given.
 * It is hidden by style, not unmounted, so the children keep their state while show is false. Its
 * height depends on platform, screen size and whether contact fields are shown, and anything
 * taller scrolls. When extraPadding turns false, the bottom padding shrinks and the sheet scrolls
 * to its end.
 */
import { useEffect, useRef, type ReactNode } from 'react';
import { Platform, ScrollView, View } from 'react-native';
import { IconButton } from '../../../components/UI/Controls/Buttons/IconButton/IconButton';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import { useTranslation } from '../../../texts';
import { createStyles, Metrics, mirrored, scale, useStyles, useTheme } from '../../../theme';
import { SmallHeader } from './SmallHeader';

interface DeliveryDetailsContainerProps {
  show: boolean;
  /**
   * Chooses the taller height, since the contact form adds several fields. The caller derives it
   * from whether a delivery method is selected.
   */
  showContactInformation: boolean;
  /** False while one of the last fields has the focus; the panel then shows its end. */
  extraPadding: boolean;
  onBack: () => void;
  children: ReactNode;
}

/** The panel that comes up over the map once the address is known. It keeps what was typed. */
export function DeliveryDetailsContainer({
  show,
  showContactInformation,
  extraPadding,
  onBack,
  children,
}: DeliveryDetailsContainerProps) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { panel, hidden, content, header } = useStyles(styles);
  const { bottom } = useInsets();
  const area = useRef<ScrollView>(null);

  // Acts only on the change to false. Moving between two of the last fields may turn the flag true
  // and false again, and the cleanup then drops the pending scroll so that only the latest one
  // runs.
  useEffect(() => {
    if (extraPadding) return undefined;
    // The ref is read when the timer fires, and the optional call covers a scroll view that is no
    // longer there.
    const timer = setTimeout(() => area.current?.scrollToEnd(), KEYBOARD_MS);
    return () => clearTimeout(timer);
  }, [extraPadding]);

  return (
    <View
      style={[
        panel,
        { height: scale(showContactInformation ? HEIGHT.withContact : HEIGHT.alone) },
        !show && hidden,
      ]}
    >
      <ScrollView
        ref={area}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[content, { paddingBottom: scale(extraPadding ? 90 : 30) + bottom }]}
      >
        <View style={header}>
          <View style={mirrored}>
            <IconButton
              name="Back"
              size={16}
              tintColor={theme.text.black}
              accessibilityLabel={t('accessibility.back')}
              onPress={onBack}
            />
          </View>
          <SmallHeader>{t('checkout.steps.deliver.options.type')}</SmallHeader>
        </View>
        {children}
      </ScrollView>
    </View>
  );
}

/** By then the keyboard has taken its room. */
const KEYBOARD_MS = 100;

/**
 * Measured once when the module loads, so a later change of window size has no effect. A height of
 * exactly 700 counts as short: on iOS 800 gives 450 and 290, and 700 gives 330 and 230, before
 * scaling.
 */
const isTall = Metrics.screen.height > 700;

/** How much of the map the panel covers. */
const HEIGHT = Platform.select({
  ios: isTall ? { withContact: 450, alone: 290 } : { withContact: 330, alone: 230 },
  default: isTall ? { withContact: 400, alone: 230 } : { withContact: 250, alone: 250 },
});

/**
 * Uses start and end instead of left and right, so the layout follows the writing direction.
 * maxHeight keeps the sheet within its parent when the scaled height exceeds the room available.
 */
const styles = createStyles(({ map }) => ({
  panel: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    zIndex: 99,
    maxHeight: '100%',
    borderTopStartRadius: scale(8),
    borderTopEndRadius: scale(8),
    backgroundColor: map.deliveryBackground,
    boxShadow: `0 0 ${scale(8)}px rgba(0, 0, 0, 0.2)`,
  },
  hidden: { display: 'none' },
  content: { paddingTop: scale(30), paddingHorizontal: scale(30) },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(10),
    marginTop: scale(5),
    marginBottom: scale(10),
  },
}));
