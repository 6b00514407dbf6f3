/*
 * Shows the divider by itself in Storybook; it needs no args.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { Divider } from './Divider';

const meta = { title: 'Divider', component: Divider } satisfies Meta<typeof Divider>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
