/*
 * Shows the modal for a finished login in the storybook, with fixed texts and handlers that do
 * nothing.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { ModalStory } from '../../../components/UI-V2/Modal/ModalStory';
import { TerminalErrorModal } from './TerminalErrorModal';

const meta = {
  title: 'TerminalErrorModal',
  component: TerminalErrorModal,
  args: {
    loginErrorsState: {
      title: 'Too many codes',
      description: 'You can sign in again tomorrow.',
    },
    onBack: () => {},
    onSupport: () => {},
  },
  // onBack comes after the spread, so the story's own close replaces the empty handler from args.
  render: (args) => (
    <ModalStory>{({ close }) => <TerminalErrorModal {...args} onBack={close} />}</ModalStory>
  ),
} satisfies Meta<typeof TerminalErrorModal>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
