/*
 * Draws the address step with one city, in stock and already chosen. The callbacks do nothing, so
 * the city and its validity stay as given here, whatever is done on the screen.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { MapToAddress } from './MapToAddress';

const nothing = () => {};
const riyadh = { id: 'LOC-RUH', name: 'Riyadh', code: 'RUH', hasAvailableStock: true };

const meta = {
  title: 'MapToAddress',
  component: MapToAddress,
  args: {
    availableDeliveryCities: [riyadh],
    searchValue: '',
    onChangeSearchValue: nothing,
    selectedCity: riyadh,
    isValid: true,
    onSelectCity: nothing,
    buttonLabel: 'Deliver here',
    onSelectAddress: nothing,
  },
  parameters: { layout: 'fullscreen' },
} satisfies Meta<typeof MapToAddress>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
