/*
 * Shows TextField in its variants, sizes and states. The field doesn't keep its own text, so each
 * story goes through a wrapper that does: Typed holds plain text in state, and MobileNumber leaves
 * the text and its checking to usePhoneNumber. Both spread the story's args first and then set the
 * value and its handler over them.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { PhoneIcon } from '../../../assets';
import { scale } from '../../../theme';
import { usePhoneNumber } from '../../UI/Controls/PhoneNumberInput/usePhoneNumber';
import { ClearButton } from './ClearButton';
import { TextField, TextFieldSizeEnum, TextFieldVariantsEnum } from './TextField';

type TextFieldProps = ComponentProps<typeof TextField>;

/**
 * The value prop is only the starting text. Later changes to it don't reach the state, while the
 * other props stay live.
 */
function Typed(props: TextFieldProps) {
  const [value, setValue] = useState(props.value ?? '');
  // Without a text, or outside a search, this is false, and React draws nothing for
  // renderRightIcon.
  const canClear = props.variant === TextFieldVariantsEnum.Search && value !== '';
  return (
    <TextField
      {...props}
      value={value}
      onChangeText={setValue}
      renderRightIcon={canClear && <ClearButton onPress={() => setValue('')} />}
    />
  );
}

/**
 * The hook gives the text to show, the verdict and the message, so success and error from the args
 * have no effect here.
 */
function MobileNumber(props: TextFieldProps) {
  const { visualPhoneNumber, handlePhoneNumberChange, isNumberValid, errorMessage } =
    usePhoneNumber({ initialValue: props.value });
  return (
    <TextField
      {...props}
      value={visualPhoneNumber}
      onChangeText={handlePhoneNumberChange}
      success={isNumberValid}
      error={errorMessage}
    />
  );
}

const meta = {
  title: 'TextField',
  component: TextField,
  args: { title: 'Full name', placeholder: 'Full name', size: TextFieldSizeEnum.Large },
  argTypes: {
    size: { control: 'select', options: Object.values(TextFieldSizeEnum) },
    variant: { control: 'select', options: Object.values(TextFieldVariantsEnum) },
  },
  render: (args) => (
    <View style={styles.column}>
      <Typed {...args} />
    </View>
  ),
} satisfies Meta<typeof TextField>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
export const Search: Story = {
  args: {
    variant: TextFieldVariantsEnum.Search,
    size: TextFieldSizeEnum.Small,
    placeholder: 'Search',
    value: 'Riyadh',
  },
};
/**
 * The empty error marks the field without a message under it, unlike the one with a text. The two
 * notes differ in having a text, which changes the upper padding and brings in the title.
 */
export const States: Story = {
  render: (args) => (
    <View style={styles.column}>
      <Typed {...args} />
      <Typed {...args} value="Noura Al Harbi" />
      <Typed {...args} value="Noura Al Harbi" success />
      <Typed {...args} value="N" error="Enter your full name" />
      <Typed {...args} error="" />
      <Typed {...args} value="Noura Al Harbi" disabled />
      <Typed
        {...args}
        title="Notes"
        placeholder="Notes"
        size={TextFieldSizeEnum.ExtraLarge}
        numberOfLines={4}
      />
      <Typed
        {...args}
        title="Notes"
        value={'Ring twice,\nthen wait at the gate'}
        size={TextFieldSizeEnum.ExtraLarge}
        numberOfLines={4}
      />
    </View>
  ),
};
export const PhoneNumber: Story = {
  args: { title: 'Mobile number', placeholder: 'Mobile number', leftIcon: PhoneIcon },
  // One field starts empty and the other with a number, each with a different keyboard type.
  render: (args) => (
    <View style={styles.column}>
      <MobileNumber {...args} keyboardType="phone-pad" />
      <MobileNumber {...args} keyboardType="number-pad" value="0512345678" />
    </View>
  ),
};

const styles = StyleSheet.create({ column: { gap: scale(16), width: scale(335) } });
