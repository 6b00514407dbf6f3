/*
 * Draws one notice as a card in the middle of the screen: a picture that fades into the card, the
 * texts, a list of products and a button. `Notices` picks it for notices of the modal type. The
 * back action, the backdrop, the cross, the products and the button share one `close`, which lets
 * the next notice in the queue appear.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { FlatList, StyleSheet, View } from 'react-native';
import type { InAppNotification } from 'tavro_library';
import { Overlay } from '../../../components/overlay/Overlay';
import { RecomendedProduct } from '../../../components/RecomendedProduct/RecomendedProduct';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { HeaderButton, HeaderButtonEnum } from '../../../components/UI/Header/HeaderButton';
import { ImageParser } from '../../../components/UI/ImageParser/ImageParser';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import {
  createStyles,
  getColorWithOpacity,
  Metrics,
  scale,
  useStyles,
  useTheme,
} from '../../../theme';

/**
 * `AlertNotification` takes the same props, so `Notices` can choose between the two by type and
 * draw either in the same way.
 */
export interface NotificationProps {
  /**
   * Its description, picture and products may be missing; the card then leaves out their parts.
   */
  notification: InAppNotification;
  /** The user is done with it. */
  onInteractWithNotification: () => void;
}

/** A notice on a card over the whole app, with the products that it offers. */
export function ModalNotification({
  notification: { title, description, image, products = [], action },
  onInteractWithNotification: close,
}: NotificationProps) {
  // The gradient over the picture ends in the card's own colour, so no edge shows between them. It
  // starts at 0.6 of the height: on a picture 180 high, the upper 108 stay clear.
  const { modalLighterBackground: ground } = useTheme().theme.modal;
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // A single product is drawn in full; from two on, each is compact. The cross comes last, so that
  // it lies above the picture.
  return (
    <Overlay placement="center" label={title} onBack={close} onBackdropPress={close}>
      <View style={drawn.card}>
        {image && (
          <View style={drawn.banner}>
            <ImageParser renditions={image.renditions} resizeMode="cover" aspectRatio={16 / 9} />
            <LinearGradient
              colors={[getColorWithOpacity(ground, 0), ground]}
              locations={[0.6, 1]}
              style={StyleSheet.absoluteFill}
            />
          </View>
        )}
        <View style={drawn.texts}>
          <Typography type={TypographyType.H5} bold align="left" role="heading" style={drawn.title}>
            {title}
          </Typography>
          {description ? (
            <Typography type={TypographyType.P2} weight="Regular" align="left" numberOfLines={2}>
              {description}
            </Typography>
          ) : null}
        </View>
        {products.length > 0 && (
          <FlatList
            data={products}
            keyExtractor={({ id }) => id}
            renderItem={({ item }) => (
              <RecomendedProduct
                product={item}
                compact={products.length > 1}
                onInteractWithNotification={close}
              />
            )}
            showsVerticalScrollIndicator={false}
            style={drawn.products}
          />
        )}
        <Button
          title={action.label || t('inboxPage.notification.go')}
          variant={action.style}
          onPress={() => {
            // The action comes before `close`, as closing takes this card off the screen.
            action.onPress();
            close();
          }}
          style={drawn.button}
        />
        <View style={drawn.close}>
          <HeaderButton type={HeaderButtonEnum.Close} action={close} />
        </View>
      </View>
    </Overlay>
  );
}

/**
 * The card grows to 85% of the screen's height, which is 680 of 800. Beyond that only the product
 * list shrinks, as it alone has `flexShrink`, and it scrolls, so the texts and the button stay in
 * view. The title's 85% width keeps it clear of the cross when there is no picture above it.
 */
const styles = createStyles(({ modal }) => ({
  card: {
    alignSelf: 'center',
    width: Metrics.screen.width - scale(60),
    maxHeight: Metrics.screen.height * 0.85,
    paddingBottom: scale(8),
    borderRadius: scale(12),
    backgroundColor: modal.modalLighterBackground,
    overflow: 'hidden',
  },
  banner: { width: '100%', aspectRatio: 16 / 9, maxHeight: scale(250) },
  texts: { gap: scale(4), padding: scale(16) },
  title: { width: '85%' },
  products: { flexGrow: 0, flexShrink: 1, marginHorizontal: scale(16) },
  button: { alignSelf: 'stretch', width: 'auto', marginStart: scale(16), marginEnd: scale(16) },
  close: {
    position: 'absolute',
    top: scale(8),
    end: scale(8),
    padding: scale(4),
    borderRadius: scale(17),
    // Else the cross is lost on some pictures.
    backgroundColor: getColorWithOpacity(modal.modalLighterBackground, 80),
  },
}));
