/*
 * Renders the screen of one group with an empty product list and calls the handler that was last
 * registered with `BackHandler` by hand, as no device sends a key press here.
 */
import { render } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { ViewModeEnum } from 'tavro_library';
import { exampleCategory } from './exampleProducts';
import { ViewAllCategory } from './ViewAllCategory';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // Takes the place of a navigator's answer, as the screen is rendered outside one.
  useIsFocused: () => true,
}));

test("Android's back button leads from one group to all of them, not out of the shop", () => {
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  const onBack = jest.fn();
  render(
    <ViewAllCategory
      category={exampleCategory('Phones', [])}
      selectedCategoryId="Devices"
      selectedViewMode={ViewModeEnum.List}
      filters={null}
      onBack={onBack}
      onFavoritePress={() => {}}
    />,
  );
  // `true` tells React Native that the press has been dealt with, so its default of leaving
  // doesn't follow.
  expect(listen.mock.lastCall?.[1]({ type: 'hardwareBackPress', timeStamp: 0 })).toBe(true);
  expect(onBack).toHaveBeenCalledTimes(1);
});
