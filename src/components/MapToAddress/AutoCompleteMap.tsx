/*
 * Lets the user pick a city, type an address and choose one of the places it could mean. The text,
 * the city and their validity belong to the parent: edits go up through callbacks and come back as
 * props, while this component keeps what is open, the recent choices and the access to the
 * location. Accepted text goes up, returns as `addressByMap` and is then searched for. Both
 * predictions and recent addresses end in `choose`, which hands the parent either a place or bare
 * words.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, ScrollView, View, type TextInput } from 'react-native';
import {
  RequestStatusEnum,
  useAutoCompleteOperations,
  type DeliveryCity,
  type PlaceSuggestion,
} from 'tavro_library';
import { CloseIcon } from '../../assets';
import { didUserAllowFindLocation, requestUserLocation } from '../../platform/location';
import { useTranslation } from '../../texts';
import { createStyles, scale, ThemeMode, useStyles, useTheme } from '../../theme';
import { DropdownHeader, DropdownItem, DropdownSearch } from '../UI/Controls/Dropdown';
import { ErrorWarning } from '../UI/Controls/Input/ErrorWarning';
import { InputIcon } from '../UI/Controls/Input/InputIcon';
import { Select } from '../UI/Controls/Select/Select';
import { TextEntry } from '../UI/Controls/TextEntry/TextEntry';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { RecentAddresses } from './RecentAddresses';
import { addRecentSearch, NO_PLACE, type RecentSearch } from './recentSearches';
import { SuggestionRow } from './SuggestionRow';
import { isTypedLetter } from './typedLetter';

interface AutoCompleteMapProps {
  /** The text of the address field. */
  addressByMap: string;
  /**
   * The rows of the city list, shown as given: any filtering by `searchValue` is done before they
   * get here.
   */
  availableDeliveryCities: readonly DeliveryCity[];
  /**
   * An empty name means that no city is chosen; the header then asks for one.
   */
  selectedCity: DeliveryCity;
  /**
   * What is typed in the search of the city list, not in the address field.
   */
  searchValue: string;
  onChangeSearchValue: (text: string) => void;
  onSelectCity: (name: string) => void;
  /** A place is chosen: there is nothing to search for. */
  isComplete: boolean;
  /**
   * When false the field gets a red border, whatever city is chosen.
   */
  isValid: boolean;
  /** Starts with the suggestions open. */
  showSuggestions?: boolean;
  selectedSuggestionAddress: (suggestion: PlaceSuggestion) => void;
  /**
   * Gets the words alone, for a suggestion that has no place behind it.
   */
  selectedManualAddress: (address: string) => void;
  /**
   * Gets text that `changeText` has let through, and the empty text when the field is emptied by
   * hand.
   */
  onTextChangedByUser: (text: string) => void;
  onReset: () => void;
  /**
   * Called whenever the address field loses focus, not just when the keyboard is closed by hand.
   */
  onKeyBoardClose: () => void;
  /**
   * Awaited before the access to the location is checked again, so it should settle once the
   * attempt is over.
   */
  onUserLocation: () => Promise<void>;
}

/**
 * Limits the count read out as well: of five predictions two are shown, and the text says two.
 */
const SHOWN_PREDICTIONS = 2;

/** The city, the address and what could be meant by it, above the map. */
export function AutoCompleteMap({
  addressByMap,
  availableDeliveryCities,
  selectedCity,
  searchValue,
  onChangeSearchValue,
  onSelectCity,
  isComplete,
  isValid,
  showSuggestions = false,
  selectedSuggestionAddress,
  selectedManualAddress,
  onTextChangedByUser,
  onReset,
  onKeyBoardClose,
  onUserLocation,
}: AutoCompleteMapProps) {
  const { t, i18n } = useTranslation();
  const { mode, theme } = useTheme();
  const drawn = useStyles(styles);
  const [hasAccessToLocation, setHasAccessToLocation] = useState(false);
  // `showSuggestions` counts on the first render alone; a later change of the prop opens or closes
  // nothing.
  const [areSuggestionsOpen, setAreSuggestionsOpen] = useState(showSuggestions);
  // Kept in this component's state, so the list starts empty each time it is mounted.
  const [recentAddresses, setRecentAddresses] = useState<RecentSearch[]>([]);
  // While the city list is open the address field and its suggestions are unmounted; their state
  // lives up here and so outlasts that.
  const [isCityListOpen, setIsCityListOpen] = useState(false);
  const field = useRef<TextInput>(null);

  // Searches for the whole text of the field, and pauses while a place is chosen, so an address
  // filled in by the parent is not searched for again.
  const { predictions, predictionsStatus } = useAutoCompleteOperations({
    addressSearchTerm: addressByMap,
    language: i18n.language || 'en',
    suspendRequest: isComplete,
  });

  useEffect(() => {
    let isGone = false;
    const askForAccess = async () => {
      // The user is asked just when access has not been given yet; a first answer of true skips
      // the request.
      const isAllowed = (await didUserAllowFindLocation()) || (await requestUserLocation());
      // The answer may come after the component has gone, and is then dropped.
      if (!isGone) setHasAccessToLocation(isAllowed);
    };
    void askForAccess();
    return () => {
      isGone = true;
    };
  }, []);

  const locate = async () => {
    await onUserLocation();
    // The user may have allowed access during the attempt, so it is checked once more, and the
    // header gets the new answer.
    if (!hasAccessToLocation) setHasAccessToLocation(await didUserAllowFindLocation());
  };

  const changeText = (text: string) => {
    // The field is multiline, so the return key adds a line break instead of closing the keyboard.
    // Such text is not passed on, and the controlled value stays as it was.
    if (text.endsWith('\n')) return Keyboard.dismiss();
    // Changes that do not count as typing against the current text are dropped. Empty text skips
    // this check, so the field can be emptied in one go.
    if (text && !isTypedLetter(addressByMap, text)) return;
    onTextChangedByUser(text);
    if (text) setAreSuggestionsOpen(true);
  };

  // Takes predictions and recent addresses alike, so choosing a recent one also passes it through
  // `addRecentSearch` again.
  const choose = ({ id, description, placeId }: PlaceSuggestion) => {
    Keyboard.dismiss();
    setAreSuggestionsOpen(false);
    setRecentAddresses((recent) => addRecentSearch(recent, description, id, placeId));
    // A missing id and `NO_PLACE` both mean that there is nothing to look up by id.
    if (!placeId || placeId === NO_PLACE) selectedManualAddress(description);
    else selectedSuggestionAddress({ id, description, placeId });
  };

  const found = predictions.slice(0, SHOWN_PREDICTIONS);
  // Keeps "not found" from showing before a search has ended. A failed search counts as ended, and
  // with no predictions shows the same words.
  const hasSearched = [RequestStatusEnum.Success, RequestStatusEnum.Error].includes(
    predictionsStatus,
  );
  // Turns the field green. A valid state without a city stays neutral, since validity alone does
  // not say where to deliver.
  const isAccepted = Boolean(selectedCity.name) && isValid;
  return (
    <View>
      <Select
        isOpen={isCityListOpen}
        headerLabel=""
        handleClose={() => setIsCityListOpen(false)}
        dropdownOptions={availableDeliveryCities}
        renderSearch={() => (
          <DropdownSearch searchValue={searchValue} onChangeValue={onChangeSearchValue} />
        )}
        renderItem={({ name }) => (
          <DropdownItem
            item={name}
            selectItem={(city) => {
              onSelectCity(city);
              setIsCityListOpen(false);
              // The address field comes back when the list closes; without this, suggestions for
              // the earlier text could come back with it.
              setAreSuggestionsOpen(false);
            }}
          />
        )}
      >
        <DropdownHeader
          label={selectedCity.name || t('accessibility.chooseCity')}
          isOpen={isCityListOpen}
          handleDropdownStatus={setIsCityListOpen}
          hasAccessToLocation={hasAccessToLocation}
          onPressLocateIcon={() => void locate()}
        />
      </Select>
      {!isCityListOpen && (
        <>
          <View
            style={[
              drawn.frame,
              isAccepted && drawn.accepted,
              !isValid && { borderColor: theme.alerts.red },
            ]}
          >
            <TextEntry
              ref={field}
              nativeID="address-input-autocomplete-google"
              accessibilityLabel={t('accessibility.address')}
              keyboardType="web-search"
              keyboardAppearance={mode === ThemeMode.DARK ? 'dark' : 'light'}
              autoCorrect={false}
              multiline
              numberOfLines={2}
              value={addressByMap}
              onChangeText={changeText}
              onBlur={onKeyBoardClose}
              style={[drawn.text, isAccepted && drawn.acceptedText]}
            />
            {addressByMap.length > 1 && (
              <InputIcon
                source={CloseIcon}
                tintColor={isAccepted ? theme.monochromatic.black : undefined}
                accessibilityLabel={t('accessibility.clear')}
                onPress={() => {
                  onReset();
                  // The parent empties the text, and the focus lets the user type a new address at
                  // once.
                  field.current?.focus();
                }}
              />
            )}
          </View>
          {!isComplete && areSuggestionsOpen && addressByMap !== '' && (
            <ScrollView keyboardShouldPersistTaps="handled" style={drawn.suggestions}>
              {found.length > 0 && (
                <Typography
                  type={TypographyType.P3}
                  align="left"
                  role="status"
                  accessibilityLiveRegion="polite"
                  distance={[15, 20, 0, 20]}
                >
                  {t('checkout.delivery.addressesFound', { count: found.length })}
                </Typography>
              )}
              {hasSearched && found.length === 0 && (
                <View style={drawn.notFound}>
                  <ErrorWarning errorMessage={t('checkout.delivery.addressNotFound')} />
                  <ErrorWarning errorMessage={t('checkout.delivery.usePinSelector')} />
                </View>
              )}
              {found.map((prediction) => (
                <SuggestionRow
                  key={prediction.placeId}
                  text={prediction.description}
                  onPress={() => choose(prediction)}
                />
              ))}
              {recentAddresses.length > 0 && (
                <RecentAddresses recentAddresses={recentAddresses} onLocationSelected={choose} />
              )}
            </ScrollView>
          )}
        </>
      )}
    </View>
  );
}

/**
 * The transparent border keeps the field's size the same when it turns red. The text is 66 high:
 * two lines of 21 and a padding of 12 above and below. Suggestions grow with their rows up to 250,
 * then scroll.
 */
const styles = createStyles(({ alerts, map, monochromatic, text }) => ({
  frame: {
    flexDirection: 'row',
    marginTop: scale(10),
    borderWidth: scale(1),
    borderColor: 'transparent',
    borderRadius: scale(8),
    backgroundColor: map.autoCompleteBackground,
  },
  accepted: { backgroundColor: alerts.darkGreen },
  text: {
    flex: 1,
    height: scale(66),
    marginStart: scale(20),
    paddingVertical: scale(12),
    fontFamily: 'Tavro-Regular',
    fontSize: scale(14),
    lineHeight: scale(21),
    color: text.black,
    textAlignVertical: 'top',
  },
  acceptedText: { color: monochromatic.black },
  suggestions: {
    flexGrow: 0,
    maxHeight: scale(250),
    borderRadius: scale(8),
    backgroundColor: map.dropdownHeader.background,
  },
  notFound: { justifyContent: 'center', minHeight: scale(70), padding: scale(10) },
}));
