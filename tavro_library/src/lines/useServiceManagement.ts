/*
 * Keeps the state of a screen on which a line's blocked or allowed callers are edited, and sends
 * the result as a basket. The countries are loaded first, since the stored codes can be shown only
 * with their names. Edits and the switch between the lists stay in local state until the list is
 * submitted; switching goes through one or two questions. The basket hook does the sending, and
 * its loading and errors are merged with those of the countries.
 */
import { useState } from 'react';
import { fetchCountriesContent } from '../foundation/calls/deliveryContent';
import { getConfigs } from '../foundation/configuration/configs';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import {
  MoreOptionActionEnum,
  type ServiceManagemenEnabledActionEnum,
  type ServiceManagementActionEnum,
  ServiceManagementTabEnum,
} from '../foundation/values/lineServices';
import {
  buildMainAction,
  buildServiceManagementSteps,
  CANCEL_CONFIRMATION,
  findTabOfAction,
  mapServiceCountry,
  mapServiceListToItems,
  SERVICE_LIST_LIMIT,
  type ServiceListItem,
  type ServiceManagementData,
  toCountryItem,
  toNumberItem,
} from './serviceLists';
import { type OnLineServiceBasket, useLineServiceBasket } from './useLineServiceBasket';

const TABS = [ServiceManagementTabEnum.BLACKLIST, ServiceManagementTabEnum.WHITELIST] as const;

/**
 * The order does not matter: EG, AE equals AE, EG. Looking in one direction is enough because the
 * lengths are equal, as long as no id occurs twice.
 */
const haveSameIds = (one: readonly ServiceListItem[], other: readonly ServiceListItem[]) =>
  one.length === other.length && one.every(({ id }) => other.some((item) => item.id === id));

/** Lets the user of a call control say whom it stops, or whom alone it lets through. */
export function useServiceManagement({
  language,
  onBasketCreateCallback,
  initialData,
  onLoadingStart,
  onLoadingDone,
}: LoadingCallbacks & {
  language: string;
  onBasketCreateCallback: OnLineServiceBasket;
  initialData: ServiceManagementData;
}) {
  const { translate } = getConfigs();
  const [selectedTab, setSelectedTab] = useState(
    initialData.id ?? ServiceManagementTabEnum.BLACKLIST,
  );
  // Starts as the list the line has and moves once the questions are answered, before anything is
  // sent. What the line really has remains in initialData.
  const [enabledTab, setEnabledTab] = useState(initialData.id);
  // Holds an entry only for a tab that was edited. A missing entry means the loaded list, while an
  // empty one means that the user removed everything.
  const [editedLists, setEditedLists] = useState<
    Partial<Record<ServiceManagementTabEnum, readonly ServiceListItem[]>>
  >({});
  const [isManagingList, setManagingList] = useState(false);
  const [serviceManagmentEnabledAction, setServiceManagmentEnabledAction] =
    useState<ServiceManagemenEnabledActionEnum>();
  /** The list that is to be switched on, and the question that is asked of it. */
  const [confirmation, setConfirmation] = useState<{
    tab: ServiceManagementTabEnum;
    iteration: number;
  }>();

  const countries = useSelectionLoad(language, async () =>
    (await requireAnswer(fetchCountriesContent(language))).map(mapServiceCountry),
  );
  const basket = useLineServiceBasket({
    language,
    onBasketCreateCallback,
    managingService: MoreOptionActionEnum.CONTROL,
  });
  useLoadingCallbacks(countries.isLoading || basket.isLoading, { onLoadingStart, onLoadingDone });

  const countryList = countries.result ?? [];
  // An empty list of countries counts as not ready, just like one that is still loading or has
  // failed.
  const isReady = countryList.length > 0;
  const isEnabled = isReady && enabledTab === selectedTab;
  // The loaded entries belong to one tab only, so the other tab starts empty.
  const loadedItems =
    isReady && initialData.id === selectedTab
      ? mapServiceListToItems(initialData, countryList)
      : [];
  const items = editedLists[selectedTab] ?? loadedItems;
  // Builds on the edits of the current render, so a second call before the next render would undo
  // the first.
  const changeItems = (changed: readonly ServiceListItem[]) =>
    setEditedLists({ ...editedLists, [selectedTab]: changed });

  /** On the list, but not to be seen: left out, they would be let through by the next change. */
  const unknownCountries = (initialData.id === selectedTab ? initialData.countries : [])
    .filter((code) => !countryList.some(({ isoCode }) => isoCode === code))
    .map((isoCode) => toCountryItem({ isoCode, title: '', indicative: '' }));

  // Decides the number of questions: two if the other list is on and has to go off, one otherwise.
  const isOtherEnabled = enabledTab !== undefined && enabledTab !== confirmation?.tab;
  const onPressConfirmationModal = (answer: number) => {
    if (!confirmation) return;
    // The answer is the index of the question it belongs to. With the other list on, answer 0
    // leads to iteration 1 and answer 1 switches the list. With none on, answer 0 already does so.
    const isLast = answer === (isOtherEnabled ? 1 : 0);
    if (answer !== CANCEL_CONFIRMATION && !isLast) {
      setConfirmation({ ...confirmation, iteration: answer + 1 });
      return;
    }
    setConfirmation(undefined);
    // A cancelled question ends here: it is closed, and neither the enabled tab nor the editing
    // changes.
    if (!isLast) return;
    setEnabledTab(confirmation.tab);
    setManagingList(true);
  };
  const steps = confirmation
    ? buildServiceManagementSteps({
        tab: confirmation.tab,
        isOtherEnabled,
        translate,
        onPress: onPressConfirmationModal,
      })
    : [];

  return {
    availableTabs: TABS.map((id) => ({
      id,
      name: translate(`manage.account.corvel.manage.${id}.title`),
    })),
    selectedTab,
    onChangeTab: setSelectedTab,

    /** The switch of the list, once it can be shown what is on it. */
    mainActions: isReady ? [buildMainAction(selectedTab, isEnabled, translate)] : [],
    isEnabled,
    /** Asks before a list is switched on; the other one goes off. */
    onPressAction(actionId: ServiceManagementActionEnum) {
      const tab = findTabOfAction(actionId);
      if (tab) setConfirmation({ tab, iteration: 0 });
    },
    confirmationModal: {
      isOpen: confirmation !== undefined,
      iteration: confirmation?.iteration ?? 0,
      content: steps[confirmation?.iteration ?? 0],
    },
    onPressConfirmationModal,

    isManagingList,
    setManagingList(isManaging: boolean) {
      // An error of the last basket should not greet the user when the list is opened or left.
      basket.clearError();
      setManagingList(isManaging);
    },
    /** The form that is open to add something. */
    serviceManagmentEnabledAction,
    setServiceManagmentEnabledAction,
    onConfirmBlocking: () => setServiceManagmentEnabledAction(undefined),

    countryList,
    listOfServiceControlledNumbers: {
      items,
      title: translate(`manage.account.corvel.manage.${selectedTab}.title`),
      description: translate(`manage.account.corvel.manage.${selectedTab}.list.description`),
    },
    hasReachedLimitItems: items.length + unknownCountries.length >= SERVICE_LIST_LIMIT,
    /** Tells whether the number was on the list already. */
    onAddNumber(number: string) {
      // Compares the shown value and leaves the list untouched on a match, so that no number gets
      // on it twice.
      if (items.some(({ value }) => value === number)) return true;
      changeItems([...items, toNumberItem(number)]);
      return false;
    },
    /** Takes the place of the whole list. */
    onAddCountries: changeItems,
    onRemoveItem: (id: string) => changeItems(items.filter((item) => item.id !== id)),

    /** There is something to send: other entries than the line has, or another kind of list. */
    isSubmitEnabled: initialData.id !== selectedTab || !haveSameIds(items, loadedItems),
    async onSubmitServiceList() {
      // Stops a press while a basket is under way, as far as this render knows of it.
      if (basket.isLoading) return;
      await basket.onManageCorvelSubscription({
        listType: selectedTab,
        list: [...items, ...unknownCountries],
        initialData,
      });
    },
    isLoading: basket.isLoading,
    hasError: countries.hasFailed || basket.hasError,
    // One error is dealt with at a time. A failed basket is only cleared, and the user submits
    // again; otherwise the countries are loaded anew. If both failed, it takes two calls.
    clearError: () => (basket.hasError ? basket.clearError() : countries.reload()),
  };
}
