import { HistoryFilterValueEnum } from 'tavro_library';
import type { Theme } from '../../../theme';

interface Look {
  color: keyof Theme['history']['summary']['unitBackground'];
  /** A key of the icon table. */
  icon: string;
  /** The icon stands on its head. */
  isTurned?: boolean;
  /** The icon points along the line, which runs the other way in Arabic. */
  isDirected?: boolean;
  hasDarkText?: boolean;
}

const { DATA, VOICE, SMS, TRANS_IN, TRANS_OUT } = HistoryFilterValueEnum;

const looks: Readonly<Record<string, Look>> = {
  [DATA]: { color: 'data', icon: 'Wifi' },
  [VOICE]: { color: 'voice', icon: 'Voice' },
  [SMS]: { color: 'sms', icon: 'Sms', hasDarkText: true },
  [TRANS_IN]: { color: 'data', icon: 'Arrow', isDirected: true },
  [TRANS_OUT]: { color: 'voice', icon: 'Arrow', isDirected: true, isTurned: true },
};

const lookOfOthers: Look = { color: 'sms', icon: '', isTurned: true };

/** How a kind of usage or of payment is drawn. */
export const getHistoryLook = (type: string) => looks[type] ?? lookOfOthers;

export const getHistoryItemColor = (theme: Theme, type: string): string =>
  theme.history.summary.unitBackground[getHistoryLook(type).color];

export const getIconName = (type: string): string => getHistoryLook(type).icon;
