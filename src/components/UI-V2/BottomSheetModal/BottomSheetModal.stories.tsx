/*
 * Catalogue entry that opens the bottom sheet with a heading, a text and one button, inside
 * ModalStory, which supplies the function that closes it.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { ButtonV2 } from '../Button/Button';
import { ModalStory } from '../Modal/ModalStory';
import { TypographyTypeV2, TypographyV2 } from '../Typography/Typography';
import { BottomSheetModal } from './BottomSheetModal';

const meta = {
  title: 'BottomSheetModal',
  component: BottomSheetModal,
  args: {
    accessibilityLabel: 'Your number',
    headerElement: <TypographyV2 type={TypographyTypeV2.H4}>Your number</TypographyV2>,
    middleElement: (
      <TypographyV2 type={TypographyTypeV2.BodyM}>We keep it for ten minutes.</TypographyV2>
    ),
  },
  // The footer is built here and not in args because its button needs close. The visible prop
  // stands after the spread, so the args cannot hide the sheet.
  render: (args) => (
    <ModalStory>
      {({ close }) => (
        <BottomSheetModal
          {...args}
          visible
          footerElement={<ButtonV2 fullWidth title="Continue" onPress={close} />}
          onClose={close}
        />
      )}
    </ModalStory>
  ),
} satisfies Meta<typeof BottomSheetModal>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
