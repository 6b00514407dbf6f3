/*
 * Drives the select field by labels and roles, inside a small form that keeps its state. The tests
 * check that a search narrows the options and outlives a choice, that the back button clears it,
 * and that a disabled field doesn't open.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState, type ComponentProps } from 'react';
import { SelectInput } from './SelectInput';

// The clock moves only when a test calls letTimePass, so checks made after closing don't depend on
// real time.
jest.useFakeTimers();
const letTimePass = () => act(() => jest.advanceTimersByTime(500));

const FRUITS = ['Apple', 'Mango', 'Banana', 'Strawberry'].map((name, id) => ({
  id: String(id),
  name,
}));

/**
 * The state props stand after the spread and win over it; a selectedOption passed in is only the
 * starting value.
 */
function Form(props: Partial<ComponentProps<typeof SelectInput>>) {
  const [isOpen, setIsOpen] = useState(false);
  const [fruit, setFruit] = useState(props.selectedOption);
  return (
    <SelectInput
      headerLabel="Fruit"
      placeholder="Choose"
      shouldRenderSearch
      dropdownOptions={FRUITS}
      {...props}
      isOpen={isOpen}
      handleSelectStatus={setIsOpen}
      selectedOption={fruit}
      onOptionSelected={setFruit}
    />
  );
}

const SEARCH = 'checkout.delivery.subSteps.selectCity.input.placeholder';
const search = () => screen.queryByLabelText(SEARCH);
const options = () =>
  FRUITS.map(({ name }) => name).filter((name) => screen.queryByLabelText(name));
const press = (name: string) => fireEvent.press(screen.getByLabelText(name));
/**
 * Asking for the collapsed state picks out the closed field among the buttons, and throws if the
 * list is already open.
 */
const pressField = () => fireEvent.press(screen.getByRole('button', { expanded: false }));

test('an option is searched and chosen; the search stays until the list is left', () => {
  render(<Form />);
  pressField();
  expect(options()).toHaveLength(4);
  fireEvent.changeText(screen.getByLabelText(SEARCH), 'AN');
  expect(options()).toEqual(['Mango', 'Banana']);
  press('Mango');
  letTimePass();
  expect(search()).toBeNull();

  pressField();
  // The list reopens narrowed because choosing Mango kept the search; only the back button below
  // empties it.
  expect(options()).toEqual(['Mango', 'Banana']);
  press('accessibility.back');
  letTimePass();
  expect(search()).toBeNull();

  pressField();
  expect(options()).toHaveLength(4);
});

test('a disabled field shows its option and stays closed', () => {
  render(<Form disabled selectedOption={FRUITS[1]} />);
  expect(screen.getByText('Mango')).toBeTruthy();
  pressField();
  expect(search()).toBeNull();
});
