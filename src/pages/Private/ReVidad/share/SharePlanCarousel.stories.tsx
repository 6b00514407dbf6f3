/*
 * Shows one page of the share plan carousel in four stories: both ways of sharing, each at rest
 * and with a line being changed. All use the same made-up allowance, and the handlers only log
 * their calls, so a drag doesn't alter the figures passed in.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { action } from 'storybook/actions';
import {
  AllowanceDataEnum,
  SessionProviderRoleEnum,
  SharePlanTypeEnum,
  SharePlanUnitTypeEnum,
  type SharedAllowance,
} from 'tavro_library';
import { SharePlanCarouselItem } from './SharePlanCarousel';

/**
 * Each key becomes the alias and the id of a line, and its value the limit. They add up to 100,
 * the maxAmount below, so the bands divide the whole pill.
 */
const parts = { Turki: 40, Hessa: 30, Badr: 20, Latifa: 10 };

const item: SharedAllowance = {
  id: 'ALW2001001',
  maxAmount: 100,
  availableAmount: 67.5,
  unit: 'GB',
  payloadUnit: 'kilobytes',
  unitServer: 'GB',
  type: AllowanceDataEnum.DATA,
  subscriptions: Object.entries(parts).map(([alias, maxAmount], index) => ({
    data: {
      id: alias,
      alias,
      msisdn: `96650000002${index + 1}`,
      role: SessionProviderRoleEnum.USER,
      isAdmin: false,
      deviceId: '',
      canBuyESimSwap: false,
    },
    usage: {
      maxAmount,
      availableAmount: maxAmount * 0.7,
      unit: 'GB',
      payloadUnit: 'kilobytes',
      sharedPercentage: 0,
      unconvertedSubAllowanceAmount: 0,
      isShareActive: true,
    },
  })),
};

const meta = {
  title: 'SharePlanCarouselItem',
  component: SharePlanCarouselItem,
  parameters: { layout: 'fullscreen' },
  args: {
    item,
    selectedUnit: SharePlanUnitTypeEnum.UNIT,
    selectedUser: '',
    shareType: SharePlanTypeEnum.ALLOCATED,
    handleUserSelection: action('handleUserSelection'),
    handleUserShareSwitch: action('handleUserShareSwitch'),
    handleChangingValues: action('handleChangingValues'),
  },
} satisfies Meta<typeof SharePlanCarouselItem>;

export default meta;

type Story = StoryObj<typeof meta>;

/**
 * The second line, with 30, has a neighbour on either side. Its number is what turns the pill into
 * its editor.
 */
const selectedUser = item.subscriptions[1]?.data.msisdn;

/**
 * Takes everything from the shared args, where the empty selectedUser means that nothing is being
 * changed.
 */
export const Reserved: Story = {};
export const ReservedChanging: Story = { args: { selectedUser } };
export const FirstCome: Story = { args: { shareType: SharePlanTypeEnum.FIRST_COME } };
export const FirstComeChanging: Story = {
  args: { shareType: SharePlanTypeEnum.FIRST_COME, selectedUser },
};
