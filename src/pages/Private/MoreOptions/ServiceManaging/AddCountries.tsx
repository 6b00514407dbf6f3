/*
 * Edits a draft of a service list by turning countries on and off. The draft starts as the whole
 * list, numbers included, because it later replaces the whole list. Continuing hands the draft to
 * the parent and then asks for confirmation; going back hands over nothing.
 */
import { useState } from 'react';
import {
  SERVICE_LIST_LIMIT,
  type ServiceCountry,
  type ServiceListItem,
  type ServiceManagementTabEnum,
  toCountryItem,
} from 'tavro_library';
import { useTranslation } from '../../../../texts';
import { AddFormPage } from './AddFormPage';
import { ListSelectGeneric } from './ListSelectGeneric';

interface AddCountriesProps {
  listType: ServiceManagementTabEnum;
  /** The whole list, numbers included. */
  selectedCountries: readonly ServiceListItem[];
  availableCountries: readonly ServiceCountry[];
  /** The list was full when the form was opened. */
  hasReachedLimitItems: boolean;
  /** Takes the place of the whole list. */
  onAddCountries: (list: readonly ServiceListItem[]) => void;
  onConfirm: () => void;
  goBack: () => void;
}

/** The country that the lines are at home in. */
const HOME = 'SA';

/** Puts countries on a list, or takes them off it; nothing counts before it is confirmed. */
export function AddCountries({
  listType,
  selectedCountries,
  availableCountries,
  hasReachedLimitItems,
  onAddCountries,
  onConfirm,
  goBack,
}: AddCountriesProps) {
  const { t } = useTranslation();
  // The prop is read on the first render only, so later changes to it don't reach a draft that is
  // already open.
  const [list, setList] = useState(selectedCountries);
  const [hasChanged, setHasChanged] = useState(false);
  // Numbers count too, as the draft holds both kinds: if the limit were 10, seven numbers and
  // three countries would fill it.
  const isFull = hasReachedLimitItems || list.length >= SERVICE_LIST_LIMIT;

  // Taking off is tried first. If the filter shortened the list, the country was on it and the
  // shorter list stands; otherwise it is put at the end. With FR and DE on the list, pressing FR
  // leaves DE, and pressing IT gives FR, DE, IT. This relies on a country's item having its
  // isoCode as id. An unknown code changes nothing.
  const toggle = (isoCode: string) => {
    const country = availableCountries.find((each) => each.isoCode === isoCode);
    if (!country) return;
    const others = list.filter(({ id }) => id !== isoCode);
    setList(others.length < list.length ? others : [...list, toCountryItem(country)]);
    setHasChanged(true);
  };

  // The home country is left out of the choices only; an entry for it that is already in the draft
  // stays there.
  return (
    <AddFormPage
      title={t('manage.account.serviceManagement.add.country.title')}
      subtitle={t('manage.account.serviceManagement.add.country.subtitle')}
      listType={listType}
      goBack={goBack}
      onContinue={
        hasChanged
          ? () => {
              // The draft has to go up first, because onConfirm takes no list of its own.
              onAddCountries(list);
              onConfirm();
            }
          : undefined
      }
    >
      <ListSelectGeneric
        placeholder={t('searchPage.header.title')}
        items={availableCountries
          .filter(({ isoCode }) => isoCode !== HOME)
          .map((country) => ({
            ...toCountryItem(country),
            isActive: list.some(({ id }) => id === country.isoCode),
          }))}
        onPressItem={toggle}
        disabled={isFull}
        errorMessage={
          isFull ? t('manage.account.serviceManagement.add.number.error.reachedLimit') : undefined
        }
      />
    </AddFormPage>
  );
}
