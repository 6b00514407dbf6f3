/*
 * Shows the parts of the dropdown working together in Storybook. A small wrapper holds the open
 * state, the chosen city and the search text: the header asks to open or close, the search field
 * narrows the list, and a pressed item becomes the header's label.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { scale } from '../../../../theme';
import { DropdownHeader, DropdownItem, DropdownSearch } from '.';

const CITIES = ['Riyadh', 'Jeddah', 'Dammam', 'Abha'];

function CityPicker(props: ComponentProps<typeof DropdownHeader>) {
  // The args seed this state on the first render only. Choosing a city leaves the list open, as
  // only the header changes it.
  const [isOpen, setIsOpen] = useState(props.isOpen);
  const [city, setCity] = useState(props.label);
  // Held outside the part that closes, so the text is still there on reopening. Case is ignored:
  // 'AM' leaves Dammam alone.
  const [searched, setSearched] = useState('');
  return (
    <View style={styles.column}>
      <DropdownHeader {...props} label={city} isOpen={isOpen} handleDropdownStatus={setIsOpen} />
      {isOpen && (
        <>
          <DropdownSearch searchValue={searched} onChangeValue={setSearched} />
          <View>
            {CITIES.filter((name) => name.toLowerCase().includes(searched.toLowerCase())).map(
              (name) => (
                <DropdownItem key={name} item={name} selectItem={setCity} />
              ),
            )}
          </View>
        </>
      )}
    </View>
  );
}

const meta = {
  title: 'Dropdown',
  component: DropdownHeader,
  args: { label: 'Riyadh', isOpen: false, handleDropdownStatus: () => {} },
  // The empty handler in the args only satisfies the required prop; the wrapper sets its own after
  // spreading them.
  render: (args) => <CityPicker {...args} />,
} satisfies Meta<typeof DropdownHeader>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = { args: { hasAccessToLocation: true } };
export const Open: Story = { args: { isOpen: true, inputRadius: 8 } };
export const Disabled: Story = { args: { disabled: true, withoutIcon: true } };

const styles = StyleSheet.create({ column: { gap: scale(12), width: scale(335) } });
