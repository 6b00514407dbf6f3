/*
 * Draws a card with a head for picture and name and a foot for what is left. The pill decides the
 * foot in two separate ways: whether there is a bar, and whether the text is a pair of numbers or
 * the word for unlimited. Without a pill the foot is an empty strip, unless the allowance counts
 * as unlimited. A name still on its way holds back only the name; the amounts are drawn meanwhile.
 */
import { View } from 'react-native';
import { isUnlimitedValue, type AllowanceGauge, type ContentPicture } from 'tavro_library';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { ImageParser } from '../../../../components/UI/ImageParser/ImageParser';
import { Shimmer } from '../../../../components/UI/Shimmer/Shimmer';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';
import { getFilledPercentage } from './getFilledPercentage';

interface ExtrasCardProps {
  /**
   * When it is missing, the picture is drawn at 52 instead of 44.
   */
  name?: string | undefined;
  /** What the catalogue calls it is on its way; the usage knows only an English name. */
  isNameLoading?: boolean;
  pill?: AllowanceGauge | undefined;
  /**
   * Drawn only if it has renditions; otherwise the name has the head to itself.
   */
  image?: ContentPicture | undefined;
  /** Without it the card can't be pressed. */
  action: (() => void) | undefined;
  /** The taller card of an add-on. */
  isAddon?: boolean;
}

/** An allowance or an add-on, with what is left of it. */
export function ExtrasCard({
  name,
  isNameLoading = false,
  pill,
  image,
  action,
  isAddon = false,
}: ExtrasCardProps) {
  const drawn = useStyles(styles);
  const { t } = useTranslation();
  // Tested before the pill itself in the foot, so the word for unlimited takes the place of the
  // numbers.
  const isUnlimited = isUnlimitedValue(pill?.maxValue);
  // A missing or zero maximum gives no bar, as there is nothing to take a share of. An empty
  // amount is ruled out by comparison with '' and not by truthiness, so an amount of 0 with a
  // maximum of 10 still passes. Beginning with pill also lets TypeScript take it as present
  // wherever hasBar holds.
  const hasBar = pill && pill.amount !== '' && Boolean(pill.maxValue);

  // An amount of 3 with a maximum of 10 and the unit GB reads "3 / 10 GB". The larger amount is
  // nested in the smaller text, so the two share one line and are cut short as one.
  return (
    <Touchable
      label={undefined}
      disabled={!action}
      onPress={action}
      style={[drawn.card, isAddon && drawn.addonCard]}
    >
      <View style={[drawn.header, isAddon && drawn.addonHeader]}>
        {image?.renditions && (
          <View style={name ? drawn.picture : drawn.onlyPicture}>
            <ImageParser renditions={image.renditions} aspectRatio={1} />
          </View>
        )}
        <Shimmer isLoading={isNameLoading} style={drawn.comingTitle}>
          {name ? (
            <Typography
              type={TypographyType.L3}
              bold
              uppercase
              numberOfLines={2}
              style={drawn.title}
            >
              {name}
            </Typography>
          ) : null}
        </Shimmer>
      </View>
      <View style={drawn.footer}>
        {hasBar && <View style={[drawn.bar, { width: `${getFilledPercentage(pill)}%` }]} />}
        <View style={drawn.amounts}>
          {isUnlimited ? (
            <Typography type={TypographyType.L2} uppercase>
              {t('reVidadPage.pills.unlimited')}
            </Typography>
          ) : (
            pill && (
              <Typography size={scale(11)} numberOfLines={1}>
                <Typography size={scale(15)} bold uppercase>
                  {pill.amount}
                </Typography>
                {` / ${pill.maxValue} ${pill.unit}`}
              </Typography>
            )
          )}
        </View>
      </View>
    </Touchable>
  );
}

/**
 * The least heights add up: 62 for the head and 44 for the foot make the card's 106, and 87 and 44
 * make an add-on's 131. Change them together. Only the head grows, so the feet keep their height
 * when a name needs more room. The foot hides its overflow to keep the bar inside the rounded
 * corners, and start: 0 lets the bar fill from the right in a right-to-left layout.
 */
const styles = createStyles(({ balanceDetails }) => ({
  card: {
    width: scale(121),
    minHeight: scale(106),
    marginHorizontal: scale(7.5),
    marginBottom: scale(15),
    borderRadius: scale(12),
    boxShadow: `0 2px 5px ${balanceDetails.boxShadowColor}`,
  },
  addonCard: { minHeight: scale(131) },
  header: {
    alignItems: 'center',
    justifyContent: 'center',
    // Two lines of Arabic need more in larger letters.
    flexGrow: 1,
    minHeight: scale(62),
    paddingBottom: scale(4),
    borderTopStartRadius: scale(12),
    borderTopEndRadius: scale(12),
    backgroundColor: balanceDetails.extrasHeaderBackground,
  },
  addonHeader: { minHeight: scale(87) },
  picture: { width: scale(44), height: scale(44), marginVertical: scale(5) },
  onlyPicture: { width: scale(52), height: scale(52) },
  title: { maxWidth: '80%' },
  comingTitle: { width: '60%', height: scale(12), borderRadius: scale(6) },
  footer: {
    height: scale(44),
    overflow: 'hidden',
    borderBottomStartRadius: scale(12),
    borderBottomEndRadius: scale(12),
    backgroundColor: balanceDetails.extrasFooterBackground,
  },
  bar: {
    position: 'absolute',
    top: 0,
    start: 0,
    height: scale(4),
    borderRadius: scale(10),
    backgroundColor: balanceDetails.extrasProgressBar,
  },
  amounts: { flex: 1, alignItems: 'center', justifyContent: 'center' },
}));
