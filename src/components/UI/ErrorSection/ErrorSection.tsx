import { Image, StyleSheet, View } from 'react-native';
import { IllustrationReVidadError, RefreshIcon } from '../../../assets';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { Touchable } from '../Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../Typography/Typography';

interface ErrorSectionProps {
  /** The refresh button was pressed. */
  onReload?: (() => void) | undefined;
  /** Draws the error illustration above the message. */
  image?: boolean;
  message?: string | undefined;
}

/** Takes the place of content that failed to load, and offers to load it again. */
export function ErrorSection({ onReload, image = false, message }: ErrorSectionProps) {
  const { t } = useTranslation();
  const { block, text, button, icon } = useStyles(styles);
  return (
    <View style={block}>
      {image && (
        <View style={illustration.room}>
          <ErrorImage />
        </View>
      )}
      <Typography
        type={TypographyType.P1}
        weight="Regular"
        role="alert"
        size={scale(18)}
        lineHeight={scale(22)}
        letterSpacing={scale(1)}
        style={text}
      >
        {message || t('error.default.refreshOption')}
      </Typography>
      <Touchable label={t('error.generic.button.retry')} onPress={onReload} style={button}>
        <Image source={RefreshIcon} resizeMode="contain" style={icon} />
      </Touchable>
    </View>
  );
}

/** The illustration of a failure. */
export const ErrorImage = () => (
  <Image source={IllustrationReVidadError} resizeMode="contain" style={illustration.picture} />
);

const illustration = StyleSheet.create({
  room: { marginBottom: scale(60) },
  picture: { alignSelf: 'center', width: scale(140), height: scale(72) },
});

const styles = createStyles((theme) => ({
  block: { paddingTop: scale(20), paddingBottom: scale(10), paddingHorizontal: scale(20) },
  text: { marginBottom: scale(14) },
  button: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 44,
    minHeight: 44,
  },
  icon: { width: scale(25), height: scale(25), tintColor: theme.text.black },
}));
