export { MapToAddress } from './MapToAddress';
