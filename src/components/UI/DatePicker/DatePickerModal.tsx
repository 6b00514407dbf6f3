/*
 * Puts the date wheels on a sheet, with a heading, a switch for the calendar and a button that
 * closes it. Date and calendar both belong to the parent; the wheels and the switch only call
 * back. As dates go out while the wheels turn, there is nothing left to confirm: the buttons, the
 * backdrop and the back button all call the same onClose, and closing does not bring the earlier
 * date back.
 */
import { View } from 'react-native';
import { createStyles, Metrics, scale, useStyles } from '../../../theme';
import { useTranslation } from '../../../texts';
import { useInsets } from '../../UI-V2/InsetsContainer/useInsets';
import { Button } from '../Controls/Buttons/Button/Button';
import { Touchable } from '../Controls/Touchable/Touchable';
import { HeaderButton } from '../Header/HeaderButton';
import { ModalView } from '../Modal/Modal';
import { Typography, TypographyType } from '../Typography/Typography';
import { DatePickerWrapper } from './DatePickerWrapper';

interface DatePickerModalProps {
  title?: string;
  isOpen: boolean;
  onClose: () => void;
  date: string;
  /** Gets every date that the wheels come to, at once. */
  onDateChange: (date: string) => void;
  isHijri: boolean;
  /**
   * Gets the calendar that is wanted next. The parent has to pass it back as isHijri; that gives
   * the wheels a new key, so they are mounted again and start from the date that is passed at that
   * moment.
   */
  handleOnHijriChange: (isHijri: boolean) => void;
}

/** The wheels for a date in either calendar, on a sheet. */
export function DatePickerModal({
  title,
  isOpen,
  onClose,
  date,
  onDateChange,
  isHijri,
  handleOnHijriChange,
}: DatePickerModalProps) {
  const { t } = useTranslation();
  // Added to the sheet's own space at the bottom, where it replaces the general padding: with a
  // scale of 1 and an inset of 34, that makes 58 in place of 20.
  const { bottom } = useInsets();
  const { sheet, header, heading, pill, pillOn, pillText, pillTextOn } = useStyles(styles);
  return (
    <ModalView
      isVisible={isOpen}
      accessibilityLabel={title}
      onBackdropPress={onClose}
      onBackButtonPress={onClose}
      onPageLeft={onClose}
    >
      <View style={[sheet, { paddingBottom: bottom + scale(24) }]}>
        <View style={header}>
          <Typography type={TypographyType.H5} bold align="left" role="heading" style={heading}>
            {title}
          </Typography>
          <HeaderButton action={onClose} />
        </View>
        <Touchable
          role="switch"
          aria-checked={isHijri}
          label={t('calendar.switch.hijri')}
          drawnSize={{ width: scale(120), height: scale(36) }}
          onPress={() => handleOnHijriChange(!isHijri)}
          style={[pill, isHijri && pillOn]}
        >
          <Typography type={TypographyType.P2} bold style={isHijri ? pillTextOn : pillText}>
            {t('calendar.switch.hijri')}
          </Typography>
        </Touchable>
        <DatePickerWrapper date={date} setDateCalendar={onDateChange} isHijri={isHijri} />
        <Button title={t('calendar.button.done')} onPress={onClose} />
      </View>
    </ModalView>
  );
}

/**
 * The pill's radius is half its height, which makes the ends round. The height is also given to
 * the switch as its drawnSize, so the two have to change together.
 */
const styles = createStyles(({ V2, button, text }) => ({
  sheet: {
    gap: scale(16),
    width: Metrics.screen.width,
    padding: scale(20),
    borderTopStartRadius: scale(16),
    borderTopEndRadius: scale(16),
    backgroundColor: V2.background.surface.primary,
  },
  header: { flexDirection: 'row', alignItems: 'center' },
  heading: { flex: 1 },
  pill: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    height: scale(36),
    paddingHorizontal: scale(16),
    borderRadius: scale(18),
    backgroundColor: button.background.primary.disabled,
  },
  pillOn: { backgroundColor: button.background.primary.active },
  pillText: { color: text.black },
  pillTextOn: { color: button.title.primary.active },
}));
