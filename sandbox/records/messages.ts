import type { Translated } from './shop';

/** A phone or page that can receive pushes, and the number that is signed in on it. */
export type Device = { id: string; token: string; msisdn?: string };

type MessageCharacteristic = { name: string; value: string; valueType?: string };

type MessageCategory = 'Offers' | 'Alerts' | 'Notifications';

/** What a message says, as the app reads it but for the texts, which are sent in one language. */
type MessageBody = {
  title: Translated;
  smallDescription?: Translated;
  description?: Translated;
  images?: object | object[];
  actionButtons?: { name: Translated; target: string }[];
  primaryButtonTarget?: string;
  primaryButtonName?: Translated;
};

export type InboxMessage = {
  id: string;
  msisdn: string;
  category: MessageCategory;
  state: 'read' | 'unread';
  createdAt: string;
  /** Until when an offer can be taken. */
  endsAt: string;
  characteristics: MessageCharacteristic[];
  /** A text is sent as it is, whatever it says. */
  body: MessageBody | string;
};

export type Push = {
  id: string;
  /** Where the inbox keeps it. */
  category: MessageCategory;
  characteristics: MessageCharacteristic[];
  message: MessageBody & {
    type: 'modal' | 'alert';
    products?: string[];
    primaryButtonType: 'goto_page' | 'buy_now' | 'add_basket';
  };
  isAcknowledged?: boolean;
};
