import { getCustomerType } from '../foundation/calls/contexts';
import { fetchCategoryCatalog, fetchDeliveryLocations } from '../foundation/calls/deliveryContent';
import { fetchProductCategories } from '../foundation/calls/productManagement';
import { LanguageEnum } from '../foundation/configuration/clientValues';
import { isAppSystem } from '../foundation/configuration/configs';
import { createEarlyLoads } from '../foundation/earlyLoads';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import type { CustomerTypeEnum } from '../foundation/values/customers';

interface WantedCategories {
  accountId: string;
  customerType: CustomerTypeEnum;
  language: string;
}

async function requestCategories({ customerType, language }: WantedCategories) {
  // What is left of a device is asked for by the places that are delivered to. Once they have come they
  // are kept, so that no category waits for them.
  void fetchDeliveryLocations(LanguageEnum.EN);
  const [serverCategories, content] = await Promise.all([
    requireAnswer(fetchProductCategories({ context: { customerType } })),
    requireAnswer(fetchCategoryCatalog({ language, channel: isAppSystem() ? 'app' : 'portal' })),
  ]);
  return { serverCategories, content };
}

const earlyCategories = createEarlyLoads<ReturnType<typeof requestCategories>>();

const describe = ({ accountId, customerType, language }: WantedCategories) =>
  [accountId, customerType, language].join('/');

/** Asks for what a customer's shop begins with while the lines of the account are still on their way. */
export function preloadShopCategories(accountId: string, language: string) {
  const wanted = { accountId, customerType: getCustomerType(true), language };
  const requested = requestCategories(wanted);
  earlyCategories.keep(describe(wanted), requested, requested);
}

/** What the catalogue and the content server know of the shop's categories. */
export const loadShopCategories = (wanted: WantedCategories) =>
  earlyCategories.take(describe(wanted)) ?? requestCategories(wanted);
