import type { CorvelActionsType, ProductActionEnum } from '../foundation/values/lineServices';

/** The call control in full, and the two barrings that it also comes as. */
export const CORVEL_PRODUCT = 'SRV1110006741';
export const VOICE_BARRING_PRODUCT = 'SRV1110006554';
export const SMS_BARRING_PRODUCT = 'SRV1110006555';

/** A row of an open action: a switch, or a text that unfolds. */
export interface CorvelAction {
  id: ProductActionEnum;
  text: string;
  description?: string;
  /** The barring is on, or the text unfolded. */
  isActive: boolean;
  productId?: string;
  /** What the barring service calls it; the switch for all has none. */
  payloadId?: 'voice' | 'sms';
  /** The product on the line, empty while it has none. */
  offerInstanceId?: string;
  type: CorvelActionsType;
}
