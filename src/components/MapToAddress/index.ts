export { MapToAddress } from './MapToAddress';
export { type SelectedPlace } from './selectedPlace';
