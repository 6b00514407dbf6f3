import { type Meta, type StoryObj } from '@storybook/react-native';
import { ScrollView } from 'react-native';
import { scale } from '../../../theme';
import { HTMLParser } from './HTMLParser';

const meta = {
  title: 'HTMLParser',
  component: HTMLParser,
  parameters: { layout: 'fullscreen' },
} satisfies Meta<typeof HTMLParser>;

export default meta;

const texts = [
  'A plain text without a single tag',
  '<p>5 GB for <b>everything</b>, and <i>more</i> at <a href="https://example.com">our shop</a></p>',
  '<ul><li>Calls</li><li>Messages<ol><li>in the Kingdom</li><li>abroad</li></ol></li></ul>',
  '<h2>Heading</h2><h4>Smaller heading</h4><p>باقة بسعة <b>٥ جيجابايت</b> لكل شيء</p>',
];

export const AllScenarios: StoryObj<typeof meta> = {
  render: () => (
    <ScrollView contentContainerStyle={{ padding: scale(16), gap: scale(24) }}>
      {texts.map((html) => (
        <HTMLParser key={html} html={html} />
      ))}
    </ScrollView>
  ),
};
