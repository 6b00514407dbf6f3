/*
 * Shows the parser in Storybook with one sample text of an emphasis, a paragraph and a list, which
 * can be edited there.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { HTMLParser } from './HTMLParser';

const meta = {
  title: 'HTMLParser (first generation)',
  component: HTMLParser,
  args: {
    html: '<em>25 GB</em><p>For <b>everything</b> you do</p><ul><li>Calls</li><li>Messages</li></ul>',
  },
  argTypes: { html: { control: 'text' } },
} satisfies Meta<typeof HTMLParser>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
