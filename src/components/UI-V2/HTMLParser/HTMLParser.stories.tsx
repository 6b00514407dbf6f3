/*
 * Shows the HTML renderer on a range of inputs: plain text, lists, styles for single tags, links,
 * ignored tags and container styles, then a text in Arabic. One story draws the examples under
 * each other for comparison, while the Arabic one passes its text through args and so can be
 * edited in the controls.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { type ComponentProps } from 'react';
import { ScrollView } from 'react-native';
import { scale } from '../../../theme';
import { HTMLParser } from './HTMLParser';

const meta = {
  title: 'HTMLParser',
  component: HTMLParser,
  parameters: { layout: 'fullscreen' },
} satisfies Meta<typeof HTMLParser>;

export default meta;

type Story = StoryObj<typeof meta>;

/**
 * Shared by two examples, one of which adds a background so that the rounded corners can be seen.
 */
const rounded = { padding: scale(12), borderRadius: scale(12) };

/**
 * The html doubles as the React key in the list, so no two entries may have the same text. The
 * basic and the custom styles examples share their paragraph and differ by their headings. Typing
 * the entries by the component's props makes a wrong prop fail to compile.
 */
const examples: ComponentProps<typeof HTMLParser>[] = [
  { html: '<h4>Basic Example</h4><p>5 GB for <b>everything</b>, and <i>more</i></p>' },
  {
    html: `<h4>Lists Example</h4>
      <ul><li>Calls</li><li><b>Messages</b></li><li><i>Data</i></li></ul>
      <ol><li>Choose</li><li><b>Pay</b></li><li><i>Enjoy</i></li></ol>`,
  },
  {
    html: '<h4>Custom Styles Example</h4><p>5 GB for <b>everything</b>, and <i>more</i></p>',
    tagsStyles: {
      b: { color: 'red', fontFamily: 'Tavro-Bold' },
      i: { color: 'blue', fontFamily: 'Tavro-Regular' },
    },
  },
  {
    html: '<h4>Links Example</h4><p>There is more at <a href="https://example.com">our shop</a></p>',
  },
  {
    html: '<h4>Ignored Tags Example</h4><p>Stays <span>goes</span><div>goes too</div></p>',
    ignoredTags: ['span', 'div'],
  },
  {
    html: '<h4>Container Style Example</h4><p>5 GB for everything</p>',
    containerStyle: { ...rounded, backgroundColor: 'green' },
  },
  {
    html: `<h4>Complex Example with container styles</h4>
      <p>5 GB for <b>everything</b>, and <i>more</i></p>
      <ul><li>Calls</li><li>Messages</li></ul>
      <p>Read <a href="https://example.com">the terms</a></p>`,
    containerStyle: rounded,
  },
];

/**
 * Serves as the padding and gap of the scrolled list, and as the container style of the Arabic
 * story, which has no scroll view around it.
 */
const page = { padding: scale(16), gap: scale(24) };

/**
 * Its render takes no args, so the controls don't change these examples.
 */
export const AllScenarios: Story = {
  render: () => (
    <ScrollView contentContainerStyle={page}>
      {examples.map((example) => (
        <HTMLParser key={example.html} {...example} />
      ))}
    </ScrollView>
  ),
};

/**
 * Covers a script written from right to left, with a heading, bold text inside a sentence and a
 * list, the places where alignment and bullets are easiest to get wrong.
 */
export const Arabic: Story = {
  args: {
    html: '<h4>باقتك</h4><p>باقة بسعة <b>٥ جيجابايت</b> لكل شيء</p><ul><li>مكالمات</li></ul>',
    containerStyle: page,
  },
};
