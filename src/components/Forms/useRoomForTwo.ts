import { useWindowDimensions } from 'react-native';

/** Whether two fields have room beside each other: larger letters need the whole row. */
export const useRoomForTwo = () => useWindowDimensions().fontScale <= 1;
