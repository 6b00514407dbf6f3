/*
 * Renders one half-width field at two font scales and looks for its width in the drawn tree, to
 * check when PersonalDataForm lets two fields share a row.
 */
import { render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { PersonalDataFieldsEnum, PersonalDataFieldsType } from 'tavro_library';
import { PersonalDataForm } from './PersonalDataForm';

test.each([
  [1, true],
  [1.3, false],
])('with letters %d times as large, two fields in a row: %s', (fontScale, areBeside) => {
  // Set before render, because the form decides on its layout while it renders.
  const window = { ...Dimensions.get('window'), fontScale };
  Dimensions.set({ window, screen: window });
  const title = 'Building number';
  const helperData = { title, type: PersonalDataFieldsType.NUMBER, width: 50, isRequired: true };
  const sectionFields = [{ id: PersonalDataFieldsEnum.BUILDING_NUMBER, helperData }];
  render(
    <PersonalDataForm
      form={{ values: {}, errors: {}, change: () => {} } as never}
      fieldsHelper={[{ title: 'Address', sectionFields }]}
      dropdownOptions={{ nationality: [] }}
      isSaudiNational
    />,
  );
  expect(screen.getByLabelText(title)).toBeOnTheScreen();
  // A width of 50 less 2.7 gives 47.3%. At a scale of 1.3 the field takes 100% instead, so that
  // text is missing.
  expect(JSON.stringify(screen.toJSON()).includes('"width":"47.3%"')).toBe(areBeside);
});
