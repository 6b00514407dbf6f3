/*
 * Shows a row of four amounts with a heading and the second of them selected.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { StyleSheet } from 'react-native';
import { scale } from '../../../theme';
import { Typography, TypographyType } from '../Typography/Typography';
import { BulletsList } from './BulletsList';

/**
 * Kept in a constant because the list compares records by identity: `amounts[1]` marks the 50,
 * whereas a fresh `{ id: '50' }` would mark nothing.
 */
const amounts = ['20', '50', '100', '200'].map((id) => ({ id }));

const meta = {
  title: 'BulletsList',
  component: BulletsList<{ id: string }>,
  parameters: { layout: 'fullscreen' },
  args: {
    data: amounts,
    title: 'Amount',
    insetsSize: scale(20),
    selectedItem: amounts[1],
    renderItem: ({ id }) => (
      <Typography type={TypographyType.P2} bold style={styles.bullet}>
        {id}
      </Typography>
    ),
  },
} satisfies Meta<typeof BulletsList<{ id: string }>>;

export default meta;

export const Default: StoryObj<typeof meta> = {};

const styles = StyleSheet.create({ bullet: { padding: scale(16) } });
