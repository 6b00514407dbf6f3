/*
 * Shows the QR code card before and after saving, and with an empty `activationCode`, which brings
 * up the eSIM picture in place of the code.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { QRCodeContainer } from './QRCodeContainer';

const meta = {
  title: 'QRCodeContainer',
  component: QRCodeContainer,
  parameters: { layout: 'padded' },
  args: { activationCode: 'LPA:1$esim.tavro.example$ABCD1234', isSaved: false },
} satisfies Meta<typeof QRCodeContainer>;

export default meta;

type Story = StoryObj<typeof meta>;

export const ToSave: Story = {};
export const Saved: Story = { args: { isSaved: true } };
export const WithoutCode: Story = { args: { activationCode: '' } };
