export { DEFAULT_ADDRESS, handleMapClick, INITIAL_CAMERA, INITIAL_LOCATION } from './camera';
export { Map } from './Map';
export { MapMiddle } from './MapMiddle';
export { hasMap, MapStyled } from './MapStyled';
