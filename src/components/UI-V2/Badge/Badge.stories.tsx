/*
 * Catalogue entries for the badge, filled and outlined, in several colour sets. Two small builders
 * turn a value and a variant into a story, so the entries differ only in their args.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { BadgeV2, type BadgeVariant } from './Badge';

const meta = {
  title: 'Badge',
  component: BadgeV2,
  tags: ['components'],
  args: { value: '2' },
} satisfies Meta<typeof BadgeV2>;

export default meta;

type Story = StoryObj<typeof meta>;

/**
 * Without a badgeType the badge falls back to 'primary', the filled kind.
 */
const filled = (value: string, variant: BadgeVariant): Story => ({ args: { value, variant } });
const outlined = (value: string, variant: BadgeVariant): Story => ({
  args: { value, variant, badgeType: 'outline' },
});

export const Default = filled('Hide', 'default');
export const New = filled('1', 'new');
export const Success = filled('1', 'success');
/**
 * Four digits push the pill past its minimum width, while a lone 1 keeps to it.
 */
export const Removed = filled('1111', 'removed');
export const Information = filled('1', 'information');
export const OutlinedDefault = outlined('Hide', 'default');
export const OutlinedNew = outlined('1', 'new');
export const OutlinedSuccess = outlined('1', 'success');
export const OutlinedRemoved = outlined('1111', 'removed');
export const OutlinedInformation = outlined('1', 'information');
