/*
 * Shows the error page with a reload that does nothing, so pressing it leaves the page unchanged.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { ReVidadErrorPage } from './ReVidadErrorPage';

const meta = {
  title: 'ReVidadErrorPage',
  component: ReVidadErrorPage,
  args: { reload: () => {} },
} satisfies Meta<typeof ReVidadErrorPage>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
