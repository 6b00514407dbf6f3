/*
 * Catalogue entries that show the alert with its buttons in a row, in a column, and under its
 * loading cover. They share one render, which stands the alert inside ModalStory, and each differs
 * from the shared args in at most one value.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { ButtonType } from 'tavro_library';
import { action } from 'storybook/actions';
import { ModalStory } from '../Modal/ModalStory';
import { TypographyTypeV2, TypographyV2 } from '../Typography/Typography';
import { AlertWithActions } from './Alert';

const meta = {
  title: 'Alert',
  component: AlertWithActions,
  args: {
    title: 'Remove the tablet’s line?',
    isLoading: false,
    alignment: 'row',
    handleClose: action('handleClose'),
    actions: [
      { title: 'Keep it', action: action('keep'), variant: ButtonType.Tertiary },
      { title: 'Remove', action: action('remove') },
    ],
  },
  argTypes: { alignment: { control: 'inline-radio', options: ['row', 'column'] } },
  // The isLoading and handleClose that ModalStory hands over are written after the spread, so they
  // win over the args of the same names.
  render: (args) => (
    <ModalStory isLoading={args.isLoading} onClose={args.handleClose}>
      {({ isLoading, close }) => (
        <AlertWithActions {...args} isLoading={isLoading} handleClose={close}>
          <TypographyV2 type={TypographyTypeV2.BodyM}>It ends today.</TypographyV2>
        </AlertWithActions>
      )}
    </ModalStory>
  ),
} satisfies Meta<typeof AlertWithActions>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Row: Story = {};
export const Column: Story = { args: { alignment: 'column' } };
export const Loading: Story = { args: { isLoading: true } };
