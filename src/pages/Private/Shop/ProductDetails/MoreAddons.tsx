/*
 * Draws a link button with a plus and a text that opens the shop's add-ons category; it takes no
 * props and keeps no state.
 */
import { Image } from 'react-native';
import { ButtonStyleEnum } from 'tavro_library';
import { PlusIcon } from '../../../../assets';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { openShopCategory, ShopCategoryId } from '../../../../navigation';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';

/** From an add-on that the customer has to those of the shop. */
export function MoreAddons() {
  const { t } = useTranslation();
  // Used twice, as the visible text and as the spoken label, so that both say the same in each
  // language.
  const text = t('productDetailPage.addons.getMoreAddons');
  return (
    <Button
      variant={ButtonStyleEnum.Link}
      accessibilityLabel={text}
      onPress={() => openShopCategory(ShopCategoryId.Addons)}
    >
      <Image source={PlusIcon} style={useStyles(styles).plus} />
      <Typography type={TypographyType.L0} weight="ExtraBold" uppercase numberOfLines={1}>
        {text}
      </Typography>
    </Button>
  );
}

/**
 * The margin is on the plus icon's end side, so it stays between icon and text in right-to-left
 * languages too.
 */
const styles = createStyles(({ userActionsBar }) => ({
  plus: {
    width: scale(12),
    height: scale(12),
    marginEnd: scale(8),
    tintColor: userActionsBar.iconMore,
  },
}));
