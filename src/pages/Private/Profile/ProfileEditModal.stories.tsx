/*
 * Shows ProfileEditModal in Storybook with an account as its content; the args on meta are enough
 * for the story, which adds none.
 */
import type { Meta, StoryObj } from '@storybook/react-native';
import { ProfileEditAccount, ProfileEditModal } from './ProfileEditModal';

const meta = {
  title: 'Profile edit modal',
  component: ProfileEditModal,
  args: {
    title: 'Your details',
    subtitle: 'Edit the name',
    // Does nothing, so the arrow leaves the page open.
    onClose: () => undefined,
    children: <ProfileEditAccount alias="Noura" role="Admin" msisdn="966512345678" />,
  },
} satisfies Meta<typeof ProfileEditModal>;

export default meta;

type Story = StoryObj<typeof meta>;

export const WithAccount: Story = {};
