/*
 * Shows the card around a document number field, first with just an icon and a title, then with a
 * badge and a notification as well.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { OutlineIdTypeIcon } from '../../../assets';
import { IdTypeTextField } from '../IdTypeTextField/IdTypeTextField';
import { FormSectionCard } from './FormSectionCard';

const meta = {
  title: 'FormSectionCard',
  component: FormSectionCard,
  parameters: { layout: 'padded' },
  args: {
    cardIcon: OutlineIdTypeIcon,
    cardTitle: 'Identity document',
    children: <IdTypeTextField title="Document number" value="1012345678" idType="National ID" />,
  },
} satisfies Meta<typeof FormSectionCard>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
/**
 * The two optional parts are added to the args above, so the icon, title and field stay the same
 * for comparison.
 */
export const Explained: Story = {
  args: {
    badgeProps: { value: 'Hijri', badgeType: 'outline' },
    notification: 'The number stands on the front of your document.',
  },
};
