/*
 * Shows the legal line with a real text key, with padding around it so that the text doesn't touch
 * the edges of the screen.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { View } from 'react-native';
import { scale } from '../../../theme';
import { TermsOfServiceText } from './TermsOfServiceText';

const meta = {
  title: 'TermsOfServiceText',
  component: TermsOfServiceText,
  args: { i18nKey: 'login.disclaimer' },
  decorators: [
    (Story) => (
      <View style={{ padding: scale(16) }}>
        <Story />
      </View>
    ),
  ],
} satisfies Meta<typeof TermsOfServiceText>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
