/*
 * Shows a list row in the catalogue: plain, with a searched word marked, as one variant picked
 * from a menu, and as a column of variants. One record feeds the last two, its keys filling the
 * menu and its values the column, so an entry added there appears in both.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { action } from 'storybook/actions';
import { SearchIcon } from '../../../../assets';
import { useTheme } from '../../../../theme';
import { InputIcon } from '../../../UI/Controls/Input/InputIcon';
import { TypographyTypeV2, TypographyV2 } from '../../Typography/Typography';
import { ListItem, type ListItemData } from './ListItem';

const sample: ListItemData = {
  id: '1',
  title: 'Sample ListItem Title',
  description: 'This is a brief description of the list item.',
  onClick: action('List item pressed'),
};

const meta = {
  title: 'ListItem',
  component: ListItem,
  tags: ['components'],
  args: { item: sample },
  argTypes: {
    item: {
      title: { control: 'text', description: 'Title of the ListItem' },
      onClick: { action: 'onClick', description: 'Callback function when List item is pressed' },
    },
  },
} satisfies Meta<typeof ListItem>;

export default meta;

type Story = StoryObj<typeof meta>;

function ElementTitle() {
  const { theme } = useTheme();
  return (
    <TypographyV2 type={TypographyTypeV2.BodyM} style={{ color: theme.text.lightGrey }}>
      This title is an element
    </TypographyV2>
  );
}

const icon = <InputIcon source={SearchIcon} />;

/**
 * An empty description is falsy, so ListItem draws no second line for it. Entries without a
 * rightElement end in the chevron.
 */
const items: Record<string, ListItemData> = {
  'Description and Icon': {
    id: '2',
    title: 'ListItem with Description and Icon',
    description: 'Description text',
    descriptionRightElement: icon,
  },
  'Left element': {
    id: '3',
    title: 'ListItem with Left Element',
    description: '',
    leftElement: icon,
  },
  'Right element': {
    id: '4',
    title: 'ListItem with Right Element',
    description: '',
    rightElement: icon,
  },
  'Element title': { id: '5', title: <ElementTitle /> },
  'Element description': {
    id: '6',
    title: 'The description is an element',
    description: <TypographyV2 type={TypographyTypeV2.BodyM}>Element description</TypographyV2>,
  },
};

export const Default: Story = {};
/**
 * Splits "Sample ListItem Title" around the match, so only the middle word turns orange.
 */
export const HighlightedText: Story = {
  args: { item: { ...sample, highlightedValue: 'ListItem' } },
};
/**
 * The menu offers the keys as plain text, and mapping turns the chosen key into its item, elements
 * included.
 */
export const VariantsWithElementArgs: Story = {
  argTypes: {
    item: { name: 'Item', control: 'select', options: Object.keys(items), mapping: items },
  },
};

/** A list as screens build it. */
export const Rows: Story = {
  // The action stands before the spread, so an item that brings its own onClick keeps it.
  render: () => (
    <>
      {Object.values(items).map((item) => (
        <ListItem key={item.id} item={{ onClick: action('pressed'), ...item }} showDivider />
      ))}
    </>
  ),
};
