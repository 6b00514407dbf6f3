/*
 * Shows the web view and its bar in Storybook, on a blank page that needs no network.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { CustomWebView } from './CustomWebView';

const meta = {
  title: 'CustomWebView',
  component: CustomWebView,
  args: { isVisible: true, uri: 'about:blank', onClose: () => {} },
  parameters: { layout: 'fullscreen' },
} satisfies Meta<typeof CustomWebView>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
