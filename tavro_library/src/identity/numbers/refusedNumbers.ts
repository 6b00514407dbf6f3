import { getConfigs } from '../../foundation/configuration/configs';

/** Why a number can't be brought along. */
enum MsisdnValidationErrorCodeEnum {
  /** An order for it is open. */
  APIM_40003 = 'APIM-40003',
  /** It is with our other line of business. */
  ESB_400_01 = 'ESB_400.01',
  /** An order for it is open. */
  ESB_400_02 = 'ESB_400.02',
  /** It is a customer's of ours. */
  ESB_400_03 = 'ESB_400.03',
  /** It is with another operator. */
  ESB_400_04 = 'ESB_400.04',
}

const Code = MsisdnValidationErrorCodeEnum;

const reasons: Partial<Record<string, string>> = {
  [Code.ESB_400_04]: 'selectedOperator',
  [Code.ESB_400_03]: 'customerActive',
  [Code.ESB_400_02]: 'openOrder',
  [Code.APIM_40003]: 'openOrder',
  [Code.ESB_400_01]: 'msisdnBAU',
};

export interface RefusedNumberNotice {
  title: string;
  description: string;
  /** Leads back to the operators, when another one helps. */
  buttonText?: string;
}

export function getNewNumberErrorContent(code?: string): RefusedNumberNotice | undefined {
  if (!code) return undefined;
  const { translate } = getConfigs();
  const read = (part: string) =>
    translate(`checkout.steps.newNumber.errorMessage.${reasons[code] ?? 'generic'}.${part}`);
  return {
    title: read('title'),
    description: read('description'),
    ...(code === Code.ESB_400_04 && { buttonText: read('buttonText') }),
  };
}

/** The first checkout has a text of its own only for open orders. */
export const getOpenOrderErrorText = (code?: string) =>
  code === Code.APIM_40003 || code === Code.ESB_400_02
    ? getConfigs().translate('checkout.steps.newNumber.errorMessage.APIM-40003')
    : undefined;
