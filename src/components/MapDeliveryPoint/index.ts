export { DeliverySelectFromMap } from './DeliverySelectFromMap';
