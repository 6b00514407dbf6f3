import { StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { ImageParser } from '../../../components/UI/ImageParser/ImageParser';
import { Typography } from '../../../components/UI/Typography/Typography';
import { scale, useTheme } from '../../../theme';
import type { GiftLogic } from './GiftJourney';
import { getGiftboxSVG, toHsl } from './getGiftboxSVG';
import { StackedPrice } from './StackedPrice';

interface GiftboxProps extends Pick<GiftLogic, 'productGift'> {
  packageItemColor: GiftLogic['packageOptionsList'][number] | undefined;
  ribbonItemColor: GiftLogic['ribbonOptionsList'][number] | undefined;
  message: string;
}

/** The gift as it is wrapped, with its card and its label. */
export function Giftbox({ packageItemColor, ribbonItemColor, message, productGift }: GiftboxProps) {
  const { letterColor, backGroundWhite, transparent } = useTheme().theme.shop.gift.package;
  const { primary, secondary } = ribbonItemColor?.colors ?? {};
  const packageColor = packageItemColor?.color;
  const { productContent, totalPrice } = productGift;
  const hanging = { backgroundColor: secondary ?? transparent };
  // Black letters can't be read on a dark package.
  const labelColor =
    packageColor && toHsl(packageColor).lightness < 30 ? backGroundWhite : letterColor;
  return (
    <View style={styles.block}>
      <SvgXml
        xml={getGiftboxSVG({ packageColor, ribbonPrimary: primary, ribbonSecondary: secondary })}
        width={BOX.width}
        height={BOX.height}
      />
      {message ? (
        <View style={styles.hanging}>
          <View style={[styles.thread, hanging]} />
          <View style={[styles.card, hanging]}>
            <Typography bold size={scale(10)} lineHeight={scale(15)} color={letterColor}>
              {message}
            </Typography>
          </View>
        </View>
      ) : null}
      <View style={[styles.label, { backgroundColor: backGroundWhite }]}>
        <View
          style={[
            styles.labelContent,
            { backgroundColor: packageColor ? `${packageColor}CC` : transparent },
          ]}
        >
          <Typography size={scale(18)} lineHeight={scale(21)} numberOfLines={2} color={labelColor}>
            {productContent?.title}
          </Typography>
          <View style={styles.row}>
            <View style={styles.picture}>
              <ImageParser renditions={productContent?.renditions} aspectRatio={1} />
            </View>
            <StackedPrice price={totalPrice} color={labelColor} />
          </View>
        </View>
      </View>
    </View>
  );
}

const BOX = { width: scale(300), height: scale(191) };

const styles = StyleSheet.create({
  block: { ...BOX, alignSelf: 'center' },
  hanging: {
    position: 'absolute',
    top: '20%',
    start: scale(6),
    alignItems: 'center',
    width: scale(137),
  },
  thread: { width: scale(3), height: scale(12), opacity: 0.8 },
  card: {
    justifyContent: 'center',
    width: '100%',
    height: scale(100),
    paddingHorizontal: scale(10),
    borderRadius: scale(8),
  },
  label: {
    position: 'absolute',
    top: '37.5%',
    end: '9%',
    width: '38.5%',
    height: '55%',
    borderBottomStartRadius: scale(2),
    borderBottomEndRadius: scale(4),
    overflow: 'hidden',
  },
  labelContent: { flex: 1, justifyContent: 'space-between', padding: scale(8) },
  row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  picture: { width: scale(33), height: scale(33) },
});
