/*
 * Shows the full-screen sheet in the catalogue. ModalStory owns the open and loading state and
 * hands both to the render function, which draws ModalV2 from the story's args and that state.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { action } from 'storybook/actions';
import { TypographyTypeV2, TypographyV2 } from '../Typography/Typography';
import { ModalV2 } from './Modal';
import { ModalStory } from './ModalStory';

const meta = {
  title: 'Modal',
  component: ModalV2,
  tags: ['components'],
  argTypes: {
    title: { control: 'text', description: 'Title of the modal' },
    isLoading: {
      control: 'boolean',
      description: 'If true, a loading spinner will be shown',
    },
    onClose: { action: 'onClose', description: 'Callback function when modal is closed' },
  },
  args: { title: 'Sample Modal Title', isLoading: false, onClose: action('Modal Closed') },
  // The state's values come after the spread args and so win over them. The onClose action still
  // gets logged, because ModalStory calls it from its own close.
  render: (args) => (
    <ModalStory isLoading={args.isLoading} onClose={args.onClose}>
      {({ isLoading, close }) => (
        <ModalV2 {...args} isLoading={isLoading} onClose={close}>
          <TypographyV2 type={TypographyTypeV2.BodyM}>This is the modal content</TypographyV2>
        </ModalV2>
      )}
    </ModalStory>
  ),
} satisfies Meta<typeof ModalV2>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
/**
 * The spinner goes away after ModalStory's default of 5000 milliseconds and returns on reopening.
 */
export const Loading: Story = { args: { title: 'Loading Modal', isLoading: true } };
export const CustomContent: Story = { args: { title: 'Custom Content Modal' } };
