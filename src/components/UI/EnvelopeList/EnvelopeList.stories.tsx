/*
 * Shows the history list with rows, without any, while loading and after an error. Each further
 * story changes a single arg of the first.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { Typography } from '../Typography/Typography';
import { EnvelopeList } from './EnvelopeList';

interface Letter {
  id: string;
  text: string;
}

/**
 * The day is part of each row's id because the texts repeat: "Today-first" and "Yesterday-first".
 */
const sections = ['Today', 'Yesterday'].map((day) => ({
  id: day,
  sectionLabel: day,
  sectionElements: ['first', 'second', 'third'].map((text) => ({ id: `${day}-${text}`, text })),
}));

/**
 * String as key extractor uses the index alone; the list puts the section's id before it, as in
 * "Today/0".
 */
const meta = {
  title: 'EnvelopeList',
  component: EnvelopeList<Letter>,
  args: {
    data: sections,
    labels: { leftLabel: 'Letters', rightLabel: 'SAR' },
    renderContent: ({ text }) => <Typography align="left">{text}</Typography>,
    renderExtraContent: ({ id }) => <Typography align="left">{id}</Typography>,
    listItemKeyExtractor: String,
  },
} satisfies Meta<typeof EnvelopeList<Letter>>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
export const Empty: Story = { args: { data: [] } };
export const Loading: Story = { args: { isLoading: true } };
export const Failed: Story = { args: { hasError: true } };
