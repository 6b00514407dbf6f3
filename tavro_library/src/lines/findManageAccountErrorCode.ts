import { ManageAccountErrorCodeEnum } from '../foundation/values/accounts';
import { findEnumValue } from '../foundation/values/findEnumValue';

/** Nothing for refusals that have no text of their own. */
export const findManageAccountErrorCode = (errorCode?: string | number) =>
  findEnumValue(ManageAccountErrorCodeEnum, errorCode?.toString());
