import { type ReactNode } from 'react';
import { Image, View, type ImageSourcePropType } from 'react-native';
import { AlertV2 } from '../../../assets';
import { createStyles, scale, useStyles } from '../../../theme';
import { BottomSheetModal } from '../BottomSheetModal/BottomSheetModal';
import { TypographyTypeV2, TypographyV2 } from '../Typography/Typography';
import { SupportButtons } from './SupportButtons';

interface GenericBottomSheetErrorProps {
  title?: string | undefined;
  description?: string | undefined;
  icon?: ImageSourcePropType | undefined;
  isModalOpen?: boolean;
  onPressTryAgain?: (() => void) | undefined;
  /** The sheet was dismissed, or one of its own buttons was pressed. */
  onClose?: (() => void) | undefined;
  /** Drawn in place of the buttons to try again and to ask for help. */
  customButtons?: ReactNode;
}

/** Tells of a failed action in a sheet, after which the user stays on the screen. */
export function GenericBottomSheetError({
  title,
  description,
  icon = AlertV2,
  isModalOpen = false,
  onPressTryAgain,
  onClose,
  customButtons,
}: GenericBottomSheetErrorProps) {
  const { picture, texts, heading, line } = useStyles(styles);
  const tryAgain = () => {
    onPressTryAgain?.();
    onClose?.();
  };
  return (
    <BottomSheetModal
      visible={isModalOpen}
      onClose={onClose}
      accessibilityLabel={title}
      headerElement={<Image source={icon} resizeMode="contain" style={picture} />}
      middleElement={
        <View role="alert" style={texts}>
          <TypographyV2 type={TypographyTypeV2.H3} role="heading" style={heading}>
            {title}
          </TypographyV2>
          <TypographyV2 type={TypographyTypeV2.BodyL} style={line}>
            {description}
          </TypographyV2>
        </View>
      }
      footerElement={customButtons ?? <SupportButtons onTryAgain={tryAgain} onSupport={onClose} />}
    />
  );
}

const styles = createStyles(({ V2: { bottomSheet } }) => ({
  picture: { alignSelf: 'center', width: scale(240), height: scale(240) },
  texts: { gap: scale(8), marginVertical: scale(32) },
  heading: { textAlign: 'center', color: bottomSheet.titleColor },
  line: { textAlign: 'center', color: bottomSheet.textColor },
}));
