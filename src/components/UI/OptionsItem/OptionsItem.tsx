/*
 * Draws one row of a settings list: a title beside its switch, an error line when the last change
 * failed, and an optional explanation below. The row keeps no state of its own: the parent hands
 * in the option, and a change of the switch goes back through `switchAction`. Two things block the
 * row, a save anywhere on the screen and an open order on this option. The option's `status` then
 * decides whether the row looks busy, faded or failed.
 */
import { Image, View } from 'react-native';
import { RequestStatusEnum } from 'tavro_library';
import { WarningIcon } from '../../../assets';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';
import { BusySwitch } from '../Controls/Switch/BusySwitch';
import { SwitchVariantsEnum } from '../Controls/Switch/Switch';
import { Typography, TypographyType } from '../Typography/Typography';

export interface OptionData {
  title: string;
  /**
   * Handed to the switch as it is, whatever `status` says. After a failed change it is the parent
   * that decides which value stands beside the error.
   */
  isActive: boolean;
  /** State of the option's last change. */
  status?: RequestStatusEnum;
  /** An explanation under the row. */
  description?: string | undefined;
  /** An order on this option is still open, so it can't be changed now. */
  hasOrderInProgress?: boolean;
}

interface OptionsItemProps {
  optionData: OptionData;
  /**
   * Goes straight to the switch as its `onChange`. The row adds no check of its own here; it holds
   * changes back through `disabled` and `pointerEvents`.
   */
  switchAction?: (isActive: boolean) => void;
  /** Some option of the screen is being saved. */
  isUpdating?: boolean;
  /** The first row of a group. */
  hasTopRadius?: boolean;
  /** The last row of a group. */
  hasBottomRadius?: boolean;
  /** Names the switch for tests; people hear the title. */
  accessibilityLabel?: string;
}

/** A setting with its switch. */
export function OptionsItem({
  optionData,
  switchAction,
  isUpdating = false,
  hasTopRadius = false,
  hasBottomRadius = false,
  accessibilityLabel,
}: OptionsItemProps) {
  const { title, isActive, status, description, hasOrderInProgress = false } = optionData;
  const { t } = useTranslation();
  const { theme } = useTheme();
  const drawn = useStyles(styles);
  // Tells the row being saved from the others. While `isUpdating` is true, a row in progress keeps
  // its full opacity and a busy switch, and the rest fade to 0.5; neither kind takes touches.
  const isSaving = status === RequestStatusEnum.InProgress;
  // The bottom corners are rounded on the title block or on the description, not on both: with
  // `hasBottomRadius` and a description, the title block stays square below. An empty description
  // counts as none in both places, so the two conditions have to change together.
  return (
    <View
      testID="switchLoader"
      style={[
        isUpdating && !isSaving && drawn.faded,
        (isUpdating || hasOrderInProgress) && drawn.untouchable,
      ]}
    >
      <View
        style={[
          drawn.titleBlock,
          hasTopRadius && drawn.roundTop,
          hasBottomRadius && !description && drawn.roundBottom,
        ]}
      >
        <Typography
          type={TypographyType.L3}
          size={scale(12)}
          lineHeight={scale(18)}
          letterSpacing={scale(1)}
          bold
          uppercase
          align="left"
          numberOfLines={2}
          style={drawn.title}
        >
          {title}
        </Typography>
        <BusySwitch
          variant={SwitchVariantsEnum.SECONDARY}
          value={isActive}
          onChange={switchAction}
          isBusy={isSaving || hasOrderInProgress}
          disabled={isUpdating || hasOrderInProgress}
          accessibilityLabel={title}
          testID={accessibilityLabel}
        />
      </View>
      {status === RequestStatusEnum.Error && (
        <View role="alert" style={drawn.error}>
          <Image source={WarningIcon} style={drawn.warning} />
          <Typography
            type={TypographyType.P3}
            size={scale(14)}
            weight="Regular"
            letterSpacing={scale(1)}
            align="left"
            numberOfLines={1}
            color={theme.text.error}
          >
            {t('manage.balance.error.tryAgain')}
          </Typography>
        </View>
      )}
      {description ? (
        <View style={[drawn.description, hasBottomRadius && drawn.roundBottom]}>
          <Typography
            type={TypographyType.P2}
            weight="Regular"
            size={scale(12)}
            lineHeight={scale(20)}
            letterSpacing={scale(1)}
            align="left"
          >
            {description}
          </Typography>
        </View>
      ) : null}
    </View>
  );
}

/**
 * `untouchable` keeps touches from the whole row, and the switch gets `disabled` on the same
 * condition. The title takes 80% of the width, which leaves the rest to the switch. Paddings and
 * corners use start and end, so they follow the reading direction.
 */
const styles = createStyles(({ optionsItem, text }) => ({
  faded: { opacity: 0.5 },
  untouchable: { pointerEvents: 'none' },
  titleBlock: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: scale(15),
    paddingEnd: scale(20),
    backgroundColor: optionsItem.titleBackground,
  },
  roundTop: { borderTopStartRadius: scale(14), borderTopEndRadius: scale(14) },
  roundBottom: { borderBottomStartRadius: scale(14), borderBottomEndRadius: scale(14) },
  title: { width: '80%', paddingHorizontal: scale(16) },
  error: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(10),
    paddingVertical: scale(10),
    paddingHorizontal: scale(20),
  },
  warning: { width: scale(10), height: scale(10), tintColor: text.error },
  description: {
    paddingVertical: scale(20),
    paddingHorizontal: scale(15),
    backgroundColor: text.veryLightGrey,
  },
}));
