export { DEFAULT_ADDRESS, handleMapClick, INITIAL_CAMERA } from './camera';
export { Map } from './Map';
export { MapMiddle } from './MapMiddle';
export { hasMap, MapStyled } from './MapStyled';
