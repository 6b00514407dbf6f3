/** A phone or page that can receive pushes, and the number that is signed in on it. */
export type Device = { id: string; token: string; msisdn?: string };

export type MessageCharacteristic = { name: string; value: string; valueType?: string };

export type InboxMessage = {
  id: string;
  msisdn: string;
  category: 'Offers' | 'Alerts' | 'Notifications';
  state: 'read' | 'unread';
  createdAt: string;
  /** Until when an offer can be taken. */
  endsAt: string;
  characteristics: MessageCharacteristic[];
  body: Record<string, unknown>;
};

export type Push = {
  id: string;
  characteristics: MessageCharacteristic[];
  message: Record<string, unknown>;
  isAcknowledged?: boolean;
};
