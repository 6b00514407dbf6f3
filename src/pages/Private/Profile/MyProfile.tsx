/*
 * Shows the customer's profile as tabs, with the selected category's body below and an edit modal
 * above it when an entry is being changed. useProfileInformation holds the categories, the loading
 * and error flags and the handlers; this component keeps just the entry under edit and the line it
 * belongs to. A change of line drops that entry and resets errors, and new screen params can
 * switch to the documents. Communication preferences are drawn outside the common ScrollView once
 * they are there.
 */
import { useEffect, useEffectEvent, useState, type ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  ProfileCategoriesEnum,
  useProfileInformation,
  useSession,
  type ProfileCategoryContent,
} from 'tavro_library';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { IconTabItem } from '../../../components/UI/IconTabItem/IconTabItem';
import { AccountPageTitle } from '../../../components/UI/NavigationHeaderTitle/AccountPageTitle';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { TabPicker } from '../../../components/UI/TabPicker/TabPicker';
import { UserAccountHeader } from '../../../components/UserAccountHeader/UserAccountHeader';
import { navigate, ReVidadStackScreensEnum, useScreenParams } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { DeliveryAddress } from './addresses/DeliveryAddress';
import { CommunicationPreferences } from './channels/CommunicationPreferences';
import { PersonalInfo, PersonalInfoShimmer } from './details/PersonalInfo';
import { PersonalInfoEditModal } from './details/PersonalInfoEditModal';
import { ProfileDocuments } from './documents/ProfileDocuments';
import { useOpenDocument } from './documents/useOpenDocument';

const openActivationCode = (activationCode: string) =>
  navigate(ReVidadStackScreensEnum.SELF_ACTIVATION_DOWNLOAD, { activationCode });

/** What Tavro knows of the customer, to look at and to correct. */
export function MyProfile() {
  const { t, i18n } = useTranslation();
  const params = useScreenParams<'Profile'>();
  const { isInvoice = false } = params;
  const openDocument = useOpenDocument();
  // The entry under edit; undefined means that no modal is open.
  const [field, setField] = useState<ProfileCategoryContent>();
  const { id: line } = useSession().session.selectedAccountOrSubscription;
  // The line of the last render, kept to notice a change. Setting state during render makes React
  // start again before it draws the children, so the modal never appears with the old entry on the
  // new line. The condition is needed: without it each render would ask for another.
  const [shownLine, setShownLine] = useState(line);
  if (line !== shownLine) {
    setShownLine(line);
    // What was begun for one line is nothing to be saved for another.
    setField(undefined);
  }
  // The initial category covers a profile opened through an invoice link; one that is already open
  // is switched by the effect below.
  const profile = useProfileInformation({
    language: i18n.language,
    initialCategory: isInvoice ? ProfileCategoriesEnum.DOCUMENTS : undefined,
  });
  const { profileCategories, handleChangeCategory, loading, hasError, handleResetError } = profile;
  // Undefined when no category is selected. The body then stays empty, and the title of the modal
  // falls back to an empty string.
  const category = profileCategories.find(({ isSelected }) => isSelected);
  const channels = category?.communicationPreferences;
  // Its end is told where it was begun.
  const isChanging = loading.create || loading.edit || loading.delete;

  // A link to the invoices can come while the profile is open.
  const showInvoices = useEffectEvent(() => {
    if (isInvoice) handleChangeCategory(ProfileCategoriesEnum.DOCUMENTS);
  });
  // Depends on the params object and not on isInvoice. A second invoice link leaves isInvoice at
  // true, so only a new object can bring the customer back from another tab. It runs on mount too.
  useEffect(() => showInvoices(), [params]);

  const forgetFailure = useEffectEvent(handleResetError);
  // The error flags belong to the hook and outlive a change of line, so they are reset here, after
  // the first render and after each new line.
  useEffect(() => forgetFailure(), [line]);

  const errorComponent = (
    <View style={styles.error}>
      <ErrorSection image onReload={profile.handleTryAgain} />
    </View>
  );
  // Functions, so that only the selected tab's elements are created. The map is partial: a
  // category without an entry leaves the body empty.
  const bodies: Partial<Record<ProfileCategoriesEnum, () => ReactElement>> = {
    [ProfileCategoriesEnum.DETAILS]: () => (
      <PersonalInfo
        categoryData={category}
        isLoading={loading.getInfo}
        hasError={hasError.getInfo.details}
        errorComponent={errorComponent}
        onPressEdit={(id) => {
          // What has failed before, such as an address, isn't told of this one.
          handleResetError();
          // Looks the entry up in the category now selected. An unknown id gives undefined, and no
          // modal opens.
          setField(category?.content?.find((entry) => entry.id === id));
        }}
        onContractPress={(contract) => void openDocument(contract)}
        onActivationCodePress={openActivationCode}
      />
    ),
    // The key drops what DeliveryAddress holds for one line when another is chosen. Its feedback
    // joins three operations: a failed delete alone already makes hasError true, which is why the
    // reset before an edit in the details matters.
    [ProfileCategoriesEnum.ADDRESSES]: () => (
      <DeliveryAddress
        key={line}
        categoryData={category ?? {}}
        isLoading={loading.getInfo}
        hasError={hasError.getInfo.addresses}
        errorComponent={errorComponent}
        addressFeedback={{
          isLoading: loading.create || loading.edit || loading.delete,
          hasError: hasError.create || hasError.edit || hasError.delete,
        }}
        handleCreateAddress={profile.handleCreateAddress}
        handleEditAddress={profile.handleEditAddressField}
        handleDeleteAddress={profile.handleDeleteAddress}
        handleResetError={handleResetError}
      />
    ),
    [ProfileCategoriesEnum.DOCUMENTS]: () => <ProfileDocuments />,
    // Reached as long as the category has no communicationPreferences, that is while they load or
    // after they failed to. Once they exist, the branch with CommunicationPreferences is drawn
    // instead of this map.
    [ProfileCategoriesEnum.COMMUNICATION_PREFERENCES]: () => (
      <PersonalInfoShimmer isLoading={loading.getInfo}>{errorComponent}</PersonalInfoShimmer>
    ),
  };

  return (
    <SafeArea>
      <UserAccountHeader />
      <AccountPageTitle title={t('myProfile.title')} />
      <View role="tablist" style={styles.tabs}>
        <TabPicker
          tabs={profileCategories}
          renderTabs={({ item: { id, title, isSelected } }) => (
            <IconTabItem
              title={t(title)}
              selected={isSelected}
              disabled={isChanging}
              onPress={() => handleChangeCategory(id)}
            />
          )}
          scrollEnabled
          numColumns={profileCategories.length}
          align="flex-start"
        />
      </View>
      {channels ? (
        // It scrolls by itself while a channel is dragged. Another contact has channels of its own.
        <CommunicationPreferences
          key={channels.id}
          initialData={channels}
          updateCommunicationPreferences={profile.updateCommunicationPreferences}
        />
      ) : (
        // Each tab begins at its top.
        <ScrollView
          key={category?.id}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.body}
        >
          {category && bodies[category.id]?.()}
        </ScrollView>
      )}
      {field && (
        <PersonalInfoEditModal
          title={category?.title ?? ''}
          field={field}
          handleEditPersonalField={profile.handleEditPersonalField}
          isLoading={loading.edit}
          hasError={hasError.edit}
          handleResetError={handleResetError}
          onClose={() => setField(undefined)}
        />
      )}
    </SafeArea>
  );
}

/**
 * The body's paddingBottom takes precedence over its padding: 20 on three sides and 40 below,
 * before scaling.
 */
const styles = StyleSheet.create({
  tabs: { marginHorizontal: scale(20) },
  body: { padding: scale(20), paddingBottom: scale(40) },
  error: { marginTop: scale(60) },
});
