/*
 * Shows the map step in Storybook with fixed data and callbacks that do nothing, so moving the pin
 * or searching changes neither the address nor the suggestions.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { DeliverySelectFromMap } from './DeliverySelectFromMap';

const nothing = () => {};
const load = async () => {};
/**
 * Fits the callbacks that promise a boolean; the component does not read that answer.
 */
const find = async () => true;

const RIYADH = { lat: 24.7136, lng: 46.6753 };

/**
 * With satisfies the object keeps its own type, so StoryObj can see which props already have
 * values and Default needs no args.
 */
const meta = {
  title: 'DeliverySelectFromMap',
  component: DeliverySelectFromMap,
  args: {
    selectedAddressInfo: {
      addressInfo: { address: 'Olaya Street, Riyadh' },
      isOutOfStock: false,
      isValid: true,
    },
    confirmAddressButtonEnabled: true,
    userHasMovedPin: true,
    isUpdatingLocation: false,
    currentLocation: RIYADH,
    changeMapCoordinates: find,
    moveToCurrentLocation: find,
    confirmDeliveryAddress: load,
    openCityList: nothing,
    googleSearchValue: '',
    googleSuggestions: [],
    onChangeGoogleSearchValue: nothing,
    getGoogleSuggestions: load,
    onSelectGoogleSuggestion: find,
    onClearGoogleSearchValue: nothing,
  },
  parameters: { layout: 'fullscreen' },
} satisfies Meta<typeof DeliverySelectFromMap>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
