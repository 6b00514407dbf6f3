/*
 * Lists the cities for a delivery under a search field, with a notice about location access as the
 * list's header. The parent filters the cities and owns the search text; kept here are the row
 * last pressed, whether the notice is open and whether the customer was sent to the settings. A
 * press on a row reports its city and marks where the loader goes. The notice asks for a new
 * location check after a trip to the settings, and the result comes back as hasAccessToLocation.
 */
import { useState } from 'react';
import { FlatList, Image, View } from 'react-native';
import { ButtonType, type DeliveryCity } from 'tavro_library';
import { Navigation } from '../../../assets';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { Loader } from '../../../components/UI-V2/Loader/Loader';
import {
  Notification,
  NotificationStateTypes,
} from '../../../components/UI-V2/NotificationComponent/Notification';
import { ClearButton } from '../../../components/UI-V2/TextField/ClearButton';
import {
  TextField,
  TextFieldSizeEnum,
  TextFieldVariantsEnum,
} from '../../../components/UI-V2/TextField/TextField';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useAppStateListener } from '../../../components/useAppStateListener';
import { openAppSettings } from '../../../platform/outside';
import { useTranslation } from '../../../texts';
import { ColorsV2, createStyles, scale, useStyles } from '../../../theme';

interface SelectDeliveryCityProps {
  /** Those that the search leaves, below the entry for where the phone is. */
  availableDeliveryCities: readonly DeliveryCity[];
  /**
   * Also decides what an empty list says: with a search text it tells that nothing matches,
   * without one it stays blank.
   */
  searchValue: string;
  onChangeSearchValue: (text: string) => void;
  onSelectCity: (city: DeliveryCity) => void;
  /** The chosen city is being looked up. */
  isUpdatingLocation: boolean;
  /** Whether the app knows where the phone is. */
  hasAccessToLocation: boolean;
  /**
   * Nothing is read from the call itself; the notice learns of success only when
   * hasAccessToLocation turns true.
   */
  checkLocation: () => void;
}

/** The cities that a purchase can go to. */
export function SelectDeliveryCity({
  availableDeliveryCities,
  searchValue,
  onChangeSearchValue,
  onSelectCity,
  isUpdatingLocation,
  hasAccessToLocation,
  checkLocation,
}: SelectDeliveryCityProps) {
  const { t } = useTranslation();
  const { page, list, content, nothing, divider } = useStyles(styles);
  // isUpdatingLocation does not say which city is meant, so the pressed one is remembered here. It
  // is not reset afterwards, because the loader also needs isUpdatingLocation and an old value
  // alone draws nothing.
  const [pressed, setPressed] = useState<DeliveryCity>();
  return (
    <View style={page}>
      <TextField
        variant={TextFieldVariantsEnum.Search}
        size={TextFieldSizeEnum.Small}
        value={searchValue}
        onChangeText={onChangeSearchValue}
        placeholder={t('checkout.delivery.subSteps.selectCity.input.placeholder')}
        renderRightIcon={
          searchValue ? <ClearButton onPress={() => onChangeSearchValue('')} /> : null
        }
      />
      <FlatList
        data={availableDeliveryCities}
        keyExtractor={({ id, name }) => id + name}
        renderItem={({ item }) => (
          <CityRow
            city={item}
            isLoading={isUpdatingLocation && item.id === pressed?.id}
            onPress={() => {
              // Noted in the same press that tells the parent, so the loader has its row when
              // isUpdatingLocation turns true.
              setPressed(item);
              onSelectCity(item);
            }}
          />
        )}
        ListHeaderComponent={
          <LocationNotice hasAccessToLocation={hasAccessToLocation} checkLocation={checkLocation} />
        }
        ListEmptyComponent={
          searchValue ? (
            <TypographyV2 type={TypographyTypeV2.BodyL} role="status" style={nothing}>
              {t('checkout.delivery.subSteps.selectCity.empty')}
            </TypographyV2>
          ) : null
        }
        ItemSeparatorComponent={() => <View style={divider} />}
        keyboardShouldPersistTaps="handled"
        style={list}
        contentContainerStyle={content}
      />
    </View>
  );
}

/** Offers the way to the settings, until the app knows where the phone is. */
function LocationNotice({
  hasAccessToLocation,
  checkLocation,
}: Pick<SelectDeliveryCityProps, 'hasAccessToLocation' | 'checkLocation'>) {
  const { t } = useTranslation();
  const { notice } = useStyles(styles);
  // The prop counts only for the first render. Later the notice can close, by the customer or by
  // the next line, but nothing opens it again while it stays mounted, not even a loss of access.
  const [isOpen, setIsOpen] = useState(!hasAccessToLocation);
  // A state change during render makes React render again before it shows anything, so the notice
  // does not flash up as it could with an effect. The test of isOpen ends the repetition, since it
  // is false the next time.
  if (isOpen && hasAccessToLocation) setIsOpen(false);

  // True from the press on the button until the customer is back, which tells that return apart
  // from others.
  const [isAtSettings, setIsAtSettings] = useState(false);
  useAppStateListener({
    onFocusBack: () => {
      // Coming back from another app, without a press on the button before, starts no check.
      if (!isAtSettings) return;
      // Cleared together with the check, so one trip leads to one check however often the app is
      // left later.
      setIsAtSettings(false);
      checkLocation();
    },
  });

  const openSettings = async () => {
    // Set before the await, because the app may be left and come back before the promise settles.
    setIsAtSettings(true);
    // If the settings opened, the check waits for the return. If not, there is no return to wait
    // for, so the mark is taken back and the location is checked right away.
    if (await openAppSettings()) return;
    setIsAtSettings(false);
    checkLocation();
  };

  return (
    <Notification
      isOpen={isOpen}
      notificationState={NotificationStateTypes.WARNING}
      title={t('checkout.delivery.subSteps.locationAccess.title')}
      description={t('checkout.delivery.subSteps.locationAccess.description')}
      actionButton={{
        title: t('checkout.delivery.subSteps.locationAccess.button'),
        buttonType: ButtonType.Ghost,
        onPress: () => void openSettings(),
      }}
      onClose={() => setIsOpen(false)}
      style={notice}
    />
  );
}

interface CityRowProps {
  city: DeliveryCity;
  isLoading: boolean;
  onPress: () => void;
}

/**
 * The entry for the phone's place is a DeliveryCity like the others; isCurrentLocation alone gives
 * it the picture and the orange name. The loader comes after the name, so the name does not shift
 * when it appears.
 */
function CityRow({ city: { name, isCurrentLocation }, isLoading, onPress }: CityRowProps) {
  const { row, text, picture } = useStyles(styles);
  return (
    <Touchable label={name} onPress={onPress} style={row}>
      {isCurrentLocation && <Image source={Navigation} resizeMode="contain" style={picture} />}
      <Typography
        type={TypographyType.L1}
        bold
        align="left"
        color={isCurrentLocation ? ColorsV2.orange[500] : undefined}
        style={text}
      >
        {name}
      </Typography>
      {isLoading && <Loader />}
    </Touchable>
  );
}

/**
 * The name in a row may shrink, so a long one leaves room for the picture and the loader. The
 * picture is tinted in the same orange as the name beside it, and rows have a minimum height so
 * that larger text can stretch them.
 */
const styles = createStyles(({ V2: { divider, text } }) => ({
  page: { flex: 1, paddingTop: scale(8), paddingHorizontal: scale(16) },
  list: { flex: 1 },
  content: { paddingBottom: scale(24) },
  nothing: { marginTop: scale(24), color: text.secondary, textAlign: 'center' },
  notice: { marginTop: scale(16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(8), minHeight: scale(56) },
  text: { flexShrink: 1 },
  picture: { width: scale(24), height: scale(24), tintColor: ColorsV2.orange[500] },
  divider: { height: scale(1), backgroundColor: divider.background },
}));
