/*
 * Shows the QR code page in Storybook, once with an activation code and once without.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { EsimInstallationQrCode } from './EsimInstallationQrCode';

/**
 * `satisfies` keeps the exact type of `args`, so a story needn't repeat what is given here.
 */
const meta = {
  title: 'eSIM installation',
  component: EsimInstallationQrCode,
  args: {
    title: 'Scan this code',
    activationCode: 'LPA:1$esim.tavro.example$ABCD1234',
    instructions: [
      { id: '1', title: 'Open the camera of the other phone.' },
      { id: '2', title: 'Point it at the code and follow the steps there.' },
    ],
  },
} satisfies Meta<typeof EsimInstallationQrCode>;

export default meta;

type Story = StoryObj<typeof meta>;

export const WithCode: Story = {};
/**
 * Leaves the frame empty.
 */
export const WithoutCode: Story = { args: { activationCode: '' } };
