/*
 * Turns what the shop says of a way to pay into the data of a list row, with the picture on the
 * left. A single row can do without `onClick`; its handler is then undefined rather than a
 * function that does nothing.
 */
import { View } from 'react-native';
import { ImageParser as ContentPictures, type PaymentMethodOption } from 'tavro_library';
import { ImageParser } from '../../../components/UI/ImageParser/ImageParser';
import type { ListItemData } from '../../../components/UI-V2/List/ListItem/ListItem';
import { scale } from '../../../theme';

const SIZE = { width: scale(24), height: scale(24) };

/** The row by which a way to pay is known. */
export const getPaymentListItemFromContentItem = (
  { id, title = '', subTitle, imagePath = '' }: PaymentMethodOption,
  onClick?: (id: string) => void,
): ListItemData => ({
  id,
  title,
  description: subTitle,
  onClick: onClick && (() => onClick(id)),
  leftElement: (
    <View aria-hidden style={SIZE}>
      <ImageParser
        renditions={[{ path: ContentPictures.parseRenditionImage(imagePath) }]}
        aspectRatio={1}
        shouldAddCustomStylesToSvg
        style={SIZE}
      />
    </View>
  ),
});

/**
 * Keeps the order of the methods. Every row calls the same `onClick`, each with its own method's
 * id.
 */
export const mapPaymentMethodsToList = ({
  paymentMethods,
  onClick,
}: {
  paymentMethods: readonly PaymentMethodOption[];
  onClick: (id: string) => void;
}) => paymentMethods.map((method) => getPaymentListItemFromContentItem(method, onClick));
