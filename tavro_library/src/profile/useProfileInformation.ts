/*
 * Joins the details and the addresses of a profile into one set of tabs with shared loading,
 * errors and actions. The role and the feature toggles decide which tabs are offered, and the list
 * is fixed at the first render in which the toggles are no longer pending. Each tab then gets its
 * content by id from the two hooks. Edits and saved preferences are passed straight on to the hook
 * that owns the data.
 */
import { useState } from 'react';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { useSession } from '../foundation/session/sessionContext';
import { SessionProviderRoleEnum } from '../foundation/session/userSession';
import { ProfileCategoriesEnum } from '../foundation/values/profile';
import { mapCommunicationPreferences } from './channelPreferences';
import type { ProfileCategory } from './profileRecords';
import { useProfileAddresses } from './useProfileAddresses';
import { useProfileDetails } from './useProfileDetails';

const { DETAILS, ADDRESSES, DOCUMENTS, COMMUNICATION_PREFERENCES } = ProfileCategoriesEnum;

/** The profile of the customer, or of the line in view: its tabs, what they show and its changes. */
export function useProfileInformation({
  language,
  initialCategory = DETAILS,
}: {
  language: string;
  /** Where it isn't offered, no tab is selected at first. */
  initialCategory?: ProfileCategoriesEnum | undefined;
}) {
  const { role } = useSession().session;
  const { enableProfileDocuments, enableManageCommunicationPreferences, isPending } =
    useFeatureTogglesContext();
  const details = useProfileDetails({ language });
  const addresses = useProfileAddresses({ language });
  const { contact } = details;

  // The role INITIAL rules out both optional tabs whatever the toggles say, which leaves two tabs
  // instead of up to four.
  const hasAccount = role !== SessionProviderRoleEnum.INITIAL;
  const tabs = [
    { id: DETAILS, title: 'profile.personalDetails.title' },
    { id: ADDRESSES, title: 'profile.deliveryAdresses.title' },
    ...(hasAccount && enableProfileDocuments
      ? [{ id: DOCUMENTS, title: 'profile.documents.title' }]
      : []),
    ...(hasAccount && enableManageCommunicationPreferences
      ? [{ id: COMMUNICATION_PREFERENCES, title: 'profile.communicationPreferences.title' }]
      : []),
  ];
  // Once the flags are known, none comes or goes while someone looks at them.
  const [keptTabs, keepTabs] = useState<typeof tabs>();
  // Setting state while rendering makes React render again at once, and the check for kept tabs
  // stops that from repeating. After this, a change of role or toggles no longer alters the list.
  if (!keptTabs && !isPending) keepTabs(tabs);
  const offered = keptTabs ?? tabs;
  const [selectedId, setSelectedId] = useState(initialCategory);

  // Documents have no entry here, so their tab carries only its id, title and selection.
  const contents: Partial<Record<ProfileCategoriesEnum, Partial<ProfileCategory>>> = {
    [DETAILS]: { content: details.content, addresses: addresses.nationalAddresses },
    [ADDRESSES]: { addresses: addresses.addresses, cities: addresses.cities },
    [COMMUNICATION_PREFERENCES]: {
      communicationPreferences: contact && mapCommunicationPreferences(contact),
    },
  };

  // Errors of the first load stay apart by source, so that one tab can fail while the other shows.
  // Loading and edit errors are merged into one.
  return {
    profileCategories: offered.map((category): ProfileCategory => ({
      ...category,
      isSelected: category.id === selectedId,
      ...contents[category.id],
    })),
    // An id that isn't offered is ignored, and the current tab stays selected.
    handleChangeCategory(id: ProfileCategoriesEnum) {
      if (offered.some((category) => category.id === id)) setSelectedId(id);
    },

    loading: {
      ...addresses.loading,
      getInfo: addresses.loading.getInfo || details.loading.getInfo,
      edit: addresses.loading.edit || details.loading.edit,
    },
    hasError: {
      ...addresses.hasError,
      getInfo: { addresses: addresses.hasError.getInfo, details: details.hasError.getInfo },
      edit: addresses.hasError.edit || details.hasError.edit,
    },
    // Both parts are loaded again, even if only one of them had failed.
    handleTryAgain() {
      details.reload();
      addresses.handleTryAgain();
    },
    handleResetError() {
      details.resetErrors();
      addresses.handleResetError();
    },

    handleEditPersonalField: details.handleEditPersonalField,
    updateCommunicationPreferences: details.updateCommunicationPreferences,
    handleCreateAddress: addresses.handleCreateAddress,
    handleEditAddressField: addresses.handleEditAddressField,
    handleDeleteAddress: addresses.handleDeleteAddress,
  };
}
