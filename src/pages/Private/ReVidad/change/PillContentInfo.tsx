/*
 * Draws the bubble that explains a delayed reduction and holds the button that accepts it, with an
 * arrow towards the pill. It only reports the press through onPressConfirm; closing without
 * consent is handled by PillActionPopUp, which also places the bubble beside the pill.
 */
import { View } from 'react-native';
import { ButtonStyleEnum } from 'tavro_library';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';
import { ContentDirections } from './PillActionPopUp';

interface PillContentInfoProps {
  onPressConfirm: () => void;
  /** The side of the pill that it stands on. */
  direction: ContentDirections;
}

/** Says that less of something has to wait, and asks whether it may. */
export function PillContentInfo({ onPressConfirm, direction }: PillContentInfoProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // A bubble before the pill has its arrow last in the row, pointing to the end; one after the
  // pill has it first, pointing to the start.
  const isBefore = direction === ContentDirections.LEFT;
  const arrow = <View style={[drawn.arrow, isBefore ? drawn.toEnd : drawn.toStart]} />;
  return (
    <View style={drawn.room}>
      {!isBefore && arrow}
      <View style={drawn.bubble}>
        <Typography type={TypographyType.P2} bold align="left" role="heading" style={drawn.text}>
          {t('reVidadPage.upgradeDowngrade.downgradePopUpTitle')}
        </Typography>
        <Typography type={TypographyType.P3} align="left" style={drawn.text}>
          {t('reVidadPage.upgradeDowngrade.downgradePopUpInfo')}
        </Typography>
        <Button
          title={t('reVidadPage.upgradeDowngrade.downgradePopUpButton')}
          variant={ButtonStyleEnum.Secondary}
          onPress={onPressConfirm}
          style={drawn.button}
        />
      </View>
      {isBefore && arrow}
    </View>
  );
}

/**
 * Sets both measures of the arrow: the top and bottom borders make it twice this high, and the
 * coloured side border makes it this long.
 */
const ARROW = scale(8);

/**
 * Room and bubble both have flex 1, so they take the width that the pill and the arrow leave, and
 * long text wraps inside it.
 */
const styles = createStyles(({ upgradeDowngrade: { popUpBackground } }) => ({
  room: { flex: 1, flexDirection: 'row', alignItems: 'center', zIndex: 1 },
  bubble: {
    flex: 1,
    gap: scale(8),
    padding: scale(12),
    borderRadius: scale(12),
    backgroundColor: popUpBackground,
  },
  text: { color: 'white' },
  button: { width: '100%' },
  // Two borders that can't be seen leave a triangle of the third.
  arrow: {
    width: 0,
    height: 0,
    borderTopWidth: ARROW,
    borderBottomWidth: ARROW,
    borderColor: 'transparent',
  },
  toStart: { borderEndWidth: ARROW, borderEndColor: popUpBackground },
  toEnd: { borderStartWidth: ARROW, borderStartColor: popUpBackground },
}));
