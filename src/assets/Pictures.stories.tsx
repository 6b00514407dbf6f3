/*
 * Shows the pictures of the index in Storybook as a grid that wraps and scrolls. The list is taken
 * from the module's exports, so a new picture appears without a change here, and whatever the
 * index exports must be an image source.
 */
import type { Meta, StoryObj } from '@storybook/react-native';
import { Image, ScrollView, Text, View } from 'react-native';
import { createStyles, scale, useStyles } from '../theme';
import * as pictures from '.';

/** Every picture of the index, with its name. */
function Pictures() {
  const { page, entry, picture, label } = useStyles(styles);
  return (
    <ScrollView tabIndex={0} contentContainerStyle={page}>
      {Object.entries(pictures).map(([name, source]) => (
        <View key={name} style={entry}>
          <Image source={source} resizeMode="contain" style={picture} />
          <Text style={label}>{name}</Text>
        </View>
      ))}
    </ScrollView>
  );
}

const meta = {
  title: 'Pictures',
  component: Pictures,
  parameters: { layout: 'fullscreen', controls: { disable: true } },
} satisfies Meta<typeof Pictures>;

export default meta;

export const ByName: StoryObj<typeof meta> = {};

/**
 * An entry is scale(84) high and a picture at most scale(56), which leaves scale(28) for the name.
 * Smaller pictures aren't enlarged, as only maximums are set.
 */
const styles = createStyles((theme) => ({
  page: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(8), padding: scale(16) },
  entry: { width: scale(76), height: scale(84), alignItems: 'center', justifyContent: 'flex-end' },
  picture: { maxWidth: scale(56), maxHeight: scale(56) },
  label: {
    width: '100%',
    fontFamily: 'Tavro-Regular',
    fontSize: scale(9),
    textAlign: 'center',
    color: theme.V2.text.secondary,
  },
}));
