import { Image } from 'react-native';
import { CrossIcon } from '../../../assets';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { Touchable } from '../Controls/Touchable/Touchable';

/** How far the cross stands out of its box; the view around both leaves this much room above. */
export const CROSS_ABOVE_BOX = scale(18);

/** The round cross on the top edge of a modal's box, drawn after the box in the view around both. */
export function ModalCloseButton({ onPress }: { onPress: (() => void) | undefined }) {
  const { t } = useTranslation();
  const { button, icon } = useStyles(styles);
  return (
    <Touchable label={t('accessibility.close')} hitSlop={30} onPress={onPress} style={button}>
      <Image source={CrossIcon} resizeMode="contain" style={icon} />
    </Touchable>
  );
}

const DIAMETER = scale(35);

const styles = createStyles(({ modal }) => ({
  button: {
    position: 'absolute',
    top: 0,
    end: scale(30),
    alignItems: 'center',
    justifyContent: 'center',
    width: DIAMETER,
    height: DIAMETER,
    borderRadius: DIAMETER / 2,
    backgroundColor: modal.modalBackground,
    boxShadow: `0 0 ${scale(17.5)}px rgba(0, 0, 0, 0.4)`,
  },
  icon: { width: scale(15), height: scale(15), tintColor: modal.modalClose },
}));
