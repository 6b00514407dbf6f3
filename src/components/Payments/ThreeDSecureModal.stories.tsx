/*
 * Shows the bank's page modal in Storybook, open from the start on a blank page.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { ModalStory } from '../UI-V2/Modal/ModalStory';
import { ThreeDSecureModal } from './ThreeDSecureModal';

const meta = {
  title: 'ThreeDSecureModal',
  component: ThreeDSecureModal,
  args: {
    showThreeDSecureForm: true,
    threeDSecureUrl: 'about:blank',
    submitSecure3DSecureResult: () => {},
    // Only fills the required prop; the render function replaces it.
    onCloseThreeDSecure: () => {},
  },
  // The story's own close stands after the spread, so it wins over the empty handler from args.
  render: (args) => (
    <ModalStory>
      {({ close }) => <ThreeDSecureModal {...args} onCloseThreeDSecure={close} />}
    </ModalStory>
  ),
} satisfies Meta<typeof ThreeDSecureModal>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
