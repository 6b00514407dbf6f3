/*
 * Catalogue entries for the push button: one alone, a page of the kinds against sizes, icons and
 * the disabled state, and a pair in a dock. The first follows the args and controls; the other two
 * have a render that takes no args, so the controls do not change them.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ButtonSize, ButtonType } from 'tavro_library';
import { CartIcon } from '../../../assets';
import { scale } from '../../../theme';
import { ButtonDock } from '../ButtonDock/ButtonDock';
import { ButtonV2 } from './Button';

const meta = {
  title: 'ButtonV2',
  component: ButtonV2,
  tags: ['components'],
  args: { title: 'Buy plan' },
  argTypes: {
    buttonType: { control: 'select', options: Object.values(ButtonType) },
    disabled: { control: 'boolean' },
  },
} satisfies Meta<typeof ButtonV2>;

export default meta;

type Story = StoryObj<typeof meta>;

const sizes = [ButtonSize.XL, ButtonSize.Large, ButtonSize.Medium, ButtonSize.Small];

export const Default: Story = {};

export const AllKinds: Story = {
  parameters: { layout: 'fullscreen' },
  // Each kind gets seven buttons: four sizes, one with a left icon, one with a right icon, and one
  // disabled. The small one with an icon comes out 32 high before scaling, where the small one
  // without is 28.
  render: () => (
    <ScrollView contentContainerStyle={styles.page}>
      {Object.values(ButtonType).map((buttonType) => (
        <View key={buttonType} style={styles.row}>
          {sizes.map((size) => (
            <ButtonV2 key={size} title="Buy plan" {...{ buttonType, size }} />
          ))}
          <ButtonV2 title="Basket" leftIcon={CartIcon} buttonType={buttonType} />
          <ButtonV2
            title="Basket"
            rightIcon={CartIcon}
            buttonType={buttonType}
            size={ButtonSize.Small}
          />
          <ButtonV2 title="Sold out" disabled buttonType={buttonType} />
        </View>
      ))}
    </ScrollView>
  ),
};

export const InDock: Story = {
  // Both buttons are fullWidth in a horizontal dock, so they share the width equally though their
  // titles differ in length.
  render: () => (
    <ButtonDock
      orientation="horizontal"
      buttonsList={[
        { title: 'Back', buttonType: ButtonType.Tertiary, size: ButtonSize.Large, fullWidth: true },
        { title: 'Continue', size: ButtonSize.Large, fullWidth: true },
      ]}
    />
  ),
};

const styles = StyleSheet.create({
  page: { gap: scale(16), padding: scale(16) },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: scale(8) },
});
