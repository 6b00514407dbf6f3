/*
 * Shows a heading, a picture and a single button for a basket with nothing in it. What the button
 * says and does comes from the caller through `handleCancel`, while its look is settled here.
 */
import { Image, View } from 'react-native';
import { ButtonStyleEnum } from 'tavro_library';
import { IllustrationEmptyBasket } from '../../assets';
import { useTranslation } from '../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../theme';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { BasketActions, type BasketAction } from './BasketActions';

/** A basket without anything in it, and the way back to where it is filled. */
export function EmptyBasket({ handleCancel }: { handleCancel: BasketAction }) {
  const { t } = useTranslation();
  const { basket } = useTheme().theme;
  const { page, picture } = useStyles(styles);
  // The variant stands after the spread, so it wins over one that the caller may have set in
  // `handleCancel`.
  return (
    <View style={page}>
      <Typography type={TypographyType.H3} color={basket.emptyText}>
        {t('basketContainer.text.empty')}
      </Typography>
      <Image source={IllustrationEmptyBasket} style={picture} />
      <BasketActions handleCancel={{ ...handleCancel, variant: ButtonStyleEnum.Tertiary }} />
    </View>
  );
}

const styles = createStyles(() => ({
  page: { alignItems: 'center', gap: scale(16), paddingVertical: scale(16) },
  picture: { width: scale(180), height: scale(180) },
}));
