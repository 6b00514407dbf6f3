/*
 * Shows the add-ons as a row of cards that scrolls sideways and starts with a tile leading to the
 * shop. When loading failed, placeholders and a button to the same shop category take the row's
 * place. A card opens the product page of its add-on if the add-on has details. The tile logs an
 * analytics event on its way to the shop; the button in the error case doesn't.
 */
import { FlatList, Image, View } from 'react-native';
import {
  AnalyticsEventNamesEnum,
  ButtonStyleEnum,
  useAnalytics,
  type AccountAddon,
} from 'tavro_library';
import { PlusIcon } from '../../../../assets';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import {
  navigate,
  openShopCategory,
  ReVidadStackScreensEnum,
  ShopCategoryId,
} from '../../../../navigation';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';
import { Section, SectionTitle } from '../frame/Section';
import { ExtrasCard } from '../plans/ExtrasCard';
import { ReVidadErrorComponent, ReVidadErrorsEnum } from '../plans/ReVidadErrorComponent';

interface AddonSectionProps {
  addons: readonly AccountAddon[];
  /** What is left of them isn't known. */
  hasError: boolean;
  /** Loads the plans and add-ons again. */
  reload: () => void;
}

/**
 * Needs nothing from a component, so the error button and the tile can share this one function.
 */
const navigateToShopAddons = () => openShopCategory(ShopCategoryId.Addons);

/** The add-ons that the account or the line has, and the way to more of them. */
export function AddonSection({ addons, hasError, reload }: AddonSectionProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // `hasError` decides alone: add-ons that were passed in aren't listed while it is true.
  return (
    <Section>
      <SectionTitle>{t('reVidadPage.addons.title')}</SectionTitle>
      {hasError ? (
        <>
          <ReVidadErrorComponent type={ReVidadErrorsEnum.Addons} reload={reload} />
          <View style={drawn.errorButton}>
            <Button
              title={t('reVidadPage.addons.errorGetAddons')}
              variant={ButtonStyleEnum.Primary}
              onPress={navigateToShopAddons}
              style={drawn.fullWidth}
            />
          </View>
        </>
      ) : (
        <PlanAddons addons={addons} navigateToShopAddons={navigateToShopAddons} />
      )}
    </Section>
  );
}

interface PlanAddonsProps extends Pick<AddonSectionProps, 'addons'> {
  navigateToShopAddons: () => void;
}

/**
 * The prop is renamed to `openShop` so that it doesn't hide the module's function of the same
 * name.
 */
function PlanAddons({ addons, navigateToShopAddons: openShop }: PlanAddonsProps) {
  const drawn = useStyles(styles);
  // The product page gets the whole add-on besides the `id`, which is the add-on's `name` and not
  // its own `id`.
  const navigateToDetails = (addon: AccountAddon) =>
    navigate(ReVidadStackScreensEnum.PRODUCT_DETAIL, { id: addon.name, fromReVidad: true, addon });
  // The index in the key keeps add-ons with the same id apart: two with id "a" become "a0" and
  // "a1". The price is that a card's key changes when its place does. The tile is the list's
  // header, so it scrolls with the cards and remains when there are none; without cards it loses
  // its side margins, and the row centres the list.
  return (
    <View style={drawn.row}>
      <FlatList
        horizontal
        showsHorizontalScrollIndicator={false}
        style={drawn.list}
        data={addons}
        keyExtractor={({ id }, index) => `${id}${index}`}
        ListHeaderComponent={
          <View style={[drawn.first, addons.length > 0 && drawn.besideOthers]}>
            <GetAddonsButton action={openShop} />
          </View>
        }
        renderItem={({ item: addon }) => {
          // Add-ons may lack details, content or pictures, hence the optional steps. An empty
          // title falls back to the commercial name as well, because of `||`. Without details
          // `action` is no function, so the card has nowhere to lead.
          const content = addon.details?.content;
          return (
            <ExtrasCard
              isAddon
              name={content?.title || addon.commercialName}
              pill={addon.usage?.pill}
              image={content?.assets?.[0]}
              action={addon.details && (() => navigateToDetails(addon))}
            />
          );
        }}
      />
    </View>
  );
}

function GetAddonsButton({ action }: { action: () => void }) {
  const { t } = useTranslation();
  const { logEvent } = useAnalytics();
  const drawn = useStyles(styles);
  // Used twice, as the tile's accessible name and as its visible text, so the two can't drift
  // apart.
  const label = t('reVidadPage.addons.getAddons');
  return (
    <Touchable
      label={label}
      onPress={() => {
        // Logged before the shop opens, so the click is recorded even if opening it throws.
        logEvent(AnalyticsEventNamesEnum.CLICKED_GET_MORE_ADDON);
        action();
      }}
      style={drawn.tile}
    >
      <Image source={PlusIcon} resizeMode="contain" style={drawn.plus} />
      <Typography
        type={TypographyType.L0}
        weight="ExtraBold"
        uppercase
        letterSpacing={1.5}
        lineHeight={scale(16)}
        numberOfLines={2}
        style={drawn.tileText}
      >
        {label}
      </Typography>
    </Touchable>
  );
}

/**
 * The tile's text has margins of scale(20) on both sides, which leaves about scale(81) of the
 * tile's scale(121) for its two lines. `besideOthers` applies when cards follow, setting the tile
 * in from the edge and apart from the first card.
 */
const styles = createStyles(({ reVidad: { addons } }) => ({
  errorButton: { paddingHorizontal: scale(30) },
  fullWidth: { width: '100%' },
  row: { alignItems: 'center', marginTop: scale(15), marginBottom: scale(20) },
  list: { maxWidth: '100%' },
  // As high as the cards beside it, which leave room for their shadow.
  first: { flexGrow: 1, marginBottom: scale(15) },
  besideOthers: { marginStart: scale(30), marginEnd: scale(7.5) },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(121),
    flexGrow: 1,
    minHeight: scale(130),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: scale(12),
    borderColor: addons.buttonBorder,
  },
  plus: { width: scale(12), height: scale(12), tintColor: addons.buttonIcon },
  tileText: { marginTop: scale(20), marginHorizontal: scale(20), color: addons.buttonText },
}));
