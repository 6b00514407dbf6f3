import { type ReactNode } from 'react';
import { Image, ScrollView, View } from 'react-native';
import { ButtonStyleEnum } from 'tavro_library';
import { CrossIcon } from '../../../assets';
import { Overlay } from '../../overlay/Overlay';
import { Button } from '../Controls/Buttons/Button/Button';
import { Touchable } from '../Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../Typography/Typography';
import { useInsets } from '../../UI-V2/InsetsContainer/useInsets';
import { useTranslation } from '../../../texts';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../../theme';

export interface FilterSheetProps {
  isVisible: boolean;
  onClose: () => void;
  /** Shows what was chosen. */
  onApply: () => void;
  /** Goes back to how everything was at first. */
  onClean: () => void;
}

interface SheetContent {
  title: string;
  applyLabel: string;
  cleanLabel: string;
  children: ReactNode;
  /** Leaves the buttons out, where there is nothing to choose. */
  hideButtons?: boolean;
}

/** The sheet in which a list is narrowed down. */
export function FilterSheet({
  isVisible,
  title,
  applyLabel,
  cleanLabel,
  children,
  hideButtons = false,
  onClose,
  onApply,
  onClean,
}: FilterSheetProps & SheetContent) {
  const { t } = useTranslation();
  const { bottom } = useInsets();
  const { shop, history } = useTheme().theme;
  const { sheet, header, heading, close, cross, footer, button } = useStyles(styles);
  return (
    <Overlay
      isVisible={isVisible}
      label={title}
      duration={10}
      backdropColor={shop.modal.darkerBackdrop}
      backdropOpacity={1}
      onBack={onClose}
      onBackdropPress={onClose}
      onPageLeft={onClose}
    >
      <View style={[sheet, { paddingBottom: scale(20) + bottom }]}>
        <View style={header}>
          <Typography
            type={TypographyType.H5}
            role="heading"
            align="left"
            color={history.filters.title}
            style={heading}
          >
            {title}
          </Typography>
          <Touchable label={t('accessibility.close')} onPress={onClose} style={close}>
            <Image source={CrossIcon} resizeMode="contain" style={cross} />
          </Touchable>
        </View>
        <ScrollView showsVerticalScrollIndicator={false}>{children}</ScrollView>
        {!hideButtons && (
          <View style={footer}>
            <Button title={applyLabel} onPress={onApply} style={button} />
            <Button
              title={cleanLabel}
              variant={ButtonStyleEnum.Tertiary}
              onPress={onClean}
              style={button}
            />
          </View>
        )}
      </View>
    </Overlay>
  );
}

const styles = createStyles(({ modal }) => ({
  sheet: {
    alignSelf: 'center',
    width: Metrics.screen.width,
    maxHeight: Metrics.screen.height * 0.92,
    borderTopStartRadius: scale(12),
    borderTopEndRadius: scale(12),
    backgroundColor: modal.modalBackground,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: scale(10),
    paddingStart: scale(30),
    paddingEnd: scale(16),
  },
  heading: { flexShrink: 1 },
  close: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  cross: { width: scale(16), height: scale(16), tintColor: modal.modalClose },
  footer: { gap: scale(10), paddingTop: scale(10), paddingHorizontal: scale(30) },
  button: { width: '100%', height: scale(40) },
}));
