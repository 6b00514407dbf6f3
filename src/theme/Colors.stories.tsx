/*
 * Shows the app's colour trees as labelled swatches in Storybook. Palette draws the colours that
 * lie directly in a tree and calls itself for each nested object, handing down the path that
 * becomes the heading. Two stories pass the raw colour tables through args; the other two read the
 * current theme through ThemeColors, so their swatches follow the mode.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { ScrollView, Text, View } from 'react-native';
import { Colors, ColorsV2, createStyles, scale, useStyles, useTheme } from './index';

/**
 * Tells colours from other strings by how they begin. A theme also holds values such as its
 * barStyle, "dark-content" or "light-content", which must not become swatches.
 */
const COLOR = /^(#|rgb|transparent|white)/;

/**
 * Values are unknown because a tree mixes colours, other strings and further trees; Palette sorts
 * them by their type at run time.
 */
type Shades = { readonly [name: string]: unknown };

/** Every colour of a tree, each with its path. */
function Palette({ colors, path = [] }: { colors: Shades; path?: string[] }) {
  // The styles are declared at the end of the module. That works because this line runs only when
  // a story is drawn, after the whole module has been evaluated.
  const { group, name, shade, shades, swatch } = useStyles(styles);
  const entries = Object.entries(colors);
  // Here flatMap filters and narrows in one go: an empty array drops the entry, and what stays is
  // known to be a string.
  const leaves = entries.flatMap(([key, color]) =>
    typeof color === 'string' && COLOR.test(color) ? [{ key, color }] : [],
  );
  // Arrays count as objects too, so a list of colours becomes a group of its own with "0", "1" and
  // so on as names.
  const groups = entries.flatMap(([key, inner]) =>
    typeof inner === 'object' ? [{ key, inner: inner as Shades }] : [],
  );
  // A level without colours of its own gets no heading, only its groups do. For the theme's V2
  // tree, text.primary appears as "primary" under the heading "text"; one level deeper the heading
  // would join both names with "›".
  return (
    <>
      {leaves.length > 0 && <Text style={group}>{path.join(' › ')}</Text>}
      <View style={shades}>
        {leaves.map(({ key, color }) => (
          <View key={key} style={shade}>
            <View style={[swatch, { backgroundColor: color }]} />
            <Text style={name}>{`${key}\n${color}`}</Text>
          </View>
        ))}
      </View>
      {groups.map(({ key, inner }) => (
        <Palette key={key} colors={inner} path={[...path, key]} />
      ))}
    </>
  );
}

/**
 * The args here are the defaults of every story that sets none. Controls are off because the one
 * argument is a whole colour tree.
 */
const meta = {
  title: 'Colours',
  component: Palette,
  args: { colors: ColorsV2 },
  parameters: { layout: 'fullscreen', controls: { disable: true } },
  decorators: [
    (Story) => (
      <ScrollView tabIndex={0} contentContainerStyle={{ padding: scale(16) }}>
        <Story />
      </ScrollView>
    ),
  ],
} satisfies Meta<typeof Palette>;

export default meta;

type Story = StoryObj<typeof meta>;

/**
 * Its own args replace the default tree of the meta.
 */
export const FirstGeneration: Story = { args: { colors: Colors } };
/**
 * Empty on purpose: the default args already hold the second generation's colours.
 */
export const SecondGeneration: Story = {};

function ThemeColors({ generation }: { generation: 1 | 2 }) {
  // The second generation lies inside the theme under V2. It is split off so that the first
  // generation's palette doesn't draw it again as a group.
  const { V2, ...first } = useTheme().theme;
  return <Palette colors={generation === 1 ? first : V2} />;
}

/** The colours by their use, in the mode that is shown. */
export const FirstGenerationTheme: Story = { render: () => <ThemeColors generation={1} /> };
/**
 * With a render function of its own the story ignores the default args; the colours come from the
 * theme instead.
 */
export const SecondGenerationTheme: Story = { render: () => <ThemeColors generation={2} /> };

/**
 * The labels take their colours from the theme, so they change with the mode along with the themed
 * swatches.
 */
const styles = createStyles((theme) => ({
  group: {
    fontFamily: 'Tavro-Bold',
    marginTop: scale(16),
    marginBottom: scale(8),
    color: theme.V2.text.primary,
  },
  shades: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(8) },
  shade: { width: scale(76) },
  swatch: {
    height: scale(40),
    borderRadius: scale(8),
    borderWidth: 1,
    borderColor: theme.V2.border.secondary,
  },
  name: {
    fontFamily: 'Tavro-Regular',
    marginTop: scale(2),
    fontSize: scale(10),
    color: theme.V2.text.secondary,
  },
}));
