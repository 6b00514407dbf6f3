import { StyleSheet, View } from 'react-native';
import {
  CANCEL_CONFIRMATION,
  ServiceManagemenEnabledActionEnum,
  type ServiceManagementData,
  useFeatureTogglesContext,
  useFeedbackOperations,
  useServiceManagement,
} from 'tavro_library';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { Divider } from '../../../../components/UI/Divider/Divider';
import { FeedbackOverlay } from '../../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { NavigationHeaderTitle } from '../../../../components/UI/NavigationHeaderTitle/NavigationHeaderTitle';
import { SafeArea } from '../../../../components/UI/SafeArea/SafeArea';
import { useBackButton } from '../../../../navigation';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';
import { BottomBar } from '../BottomBar';
import { MoreOptionsError } from '../MoreOptionsError';
import { useLineServiceCheckout } from '../useLineServiceCheckout';
import { AddCountries } from './AddCountries';
import { AddNumbers } from './AddNumbers';
import { ListRow } from './ListRow';
import { ServiceManagingActionToggle } from './ServiceManagingActionToggle';
import { ServiceManagingList } from './ServiceManagingList';
import { TabPicker } from './TabPicker';

interface ServiceManagingProps {
  goBack: () => void;
  defaultTitle: string;
  /** The list that the line has today. */
  initialData: ServiceManagementData;
  selectedNumber: string;
}

/** The two lists of a line's call control, of which one can be on. */
export function ServiceManaging({
  goBack,
  defaultTitle,
  initialData,
  selectedNumber,
}: ServiceManagingProps) {
  const { i18n } = useTranslation();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const service = useServiceManagement({
    language: i18n.language,
    initialData,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    onBasketCreateCallback: useLineServiceCheckout(selectedNumber),
  });
  const { serviceManagmentEnabledAction: openForm, onConfirmBlocking: closeForm } = service;
  const { items } = service.listOfServiceControlledNumbers;
  const { iteration, isOpen, content } = service.confirmationModal;

  const leaveStep = () => {
    if (openForm) closeForm();
    else if (service.isManagingList) service.setManagingList(false);
    else goBack();
  };
  useBackButton(leaveStep);

  if (service.hasError) return <MoreOptionsError tryAgain={service.clearError} onBack={goBack} />;

  const form = {
    listType: service.selectedTab,
    hasReachedLimitItems: service.hasReachedLimitItems,
    goBack: closeForm,
    onConfirm: closeForm,
  };
  if (openForm === ServiceManagemenEnabledActionEnum.COUNTRY)
    return (
      <AddCountries
        {...form}
        selectedCountries={items}
        availableCountries={service.countryList}
        onAddCountries={service.onAddCountries}
      />
    );
  if (openForm === ServiceManagemenEnabledActionEnum.NUMBER)
    return (
      <AddNumbers
        {...form}
        numbersList={items}
        onAddNumber={service.onAddNumber}
        onRemoveNumber={service.onRemoveItem}
      />
    );

  return (
    <SafeArea insets={['top', 'right', 'left']}>
      <View style={styles.header}>
        <NavigationHeaderTitle sameLine title={defaultTitle} customBack={leaveStep} />
      </View>
      {service.isManagingList ? <ListView service={service} /> : <MainView service={service} />}
      {isOpen && content && (
        <FeedbackOverlay
          // Each question comes by itself, so that none is answered with the one before.
          key={iteration}
          isVisible
          darkerBackdrop
          alignRow
          closeOnAction={false}
          title={content.title}
          message={content.description}
          buttons={content.actions.map(({ title, type, onPress }) => ({
            label: title,
            variant: type,
            action: onPress,
          }))}
          onClose={() => service.onPressConfirmationModal(CANCEL_CONFIRMATION)}
        />
      )}
    </SafeArea>
  );
}

interface ViewProps {
  service: ReturnType<typeof useServiceManagement>;
}

/** Which list is on, and how long it is. */
function MainView({ service }: ViewProps) {
  const { items, title, description } = service.listOfServiceControlledNumbers;
  return (
    <>
      <View style={styles.main}>
        <TabPicker
          tabs={service.availableTabs}
          selectedTabId={service.selectedTab}
          onSelectTab={service.onChangeTab}
        />
        {service.mainActions.map((action) => (
          <ServiceManagingActionToggle
            key={action.id}
            action={action}
            onPressAction={service.onPressAction}
            // A list only goes off when the other one is switched on.
            disabled={action.isEnabled}
          />
        ))}
        <Divider />
        <ListRow
          title={title}
          description={description}
          itemsLength={items.length}
          isEnabled={service.isEnabled}
          onPress={() => service.setManagingList(true)}
        />
      </View>
      {/* The switch and the length are as the user has changed them, which the line doesn't know yet. */}
      {service.isEnabled && service.isSubmitEnabled && <SaveBar service={service} />}
    </>
  );
}

/** What is on the list. */
function ListView({ service }: ViewProps) {
  const { t } = useTranslation();
  const { items, title } = service.listOfServiceControlledNumbers;
  return (
    <>
      <ServiceManagingList
        items={items}
        onRemoveItem={service.onRemoveItem}
        setServiceManagmentEnabledAction={service.setServiceManagmentEnabledAction}
        header={{
          title: `${title} (${items.length})`,
          actionTitle: t('manage.account.serviceManagement.list.actionTitle'),
        }}
      />
      <SaveBar service={service} />
    </>
  );
}

function SaveBar({ service }: ViewProps) {
  const { t } = useTranslation();
  const { isTvr5008Enabled } = useFeatureTogglesContext();
  const { items } = service.listOfServiceControlledNumbers;
  return items.length > 0 || isTvr5008Enabled ? (
    <BottomBar>
      <Button
        title={t('manage.account.serviceManagement.submit')}
        disabled={!service.isSubmitEnabled}
        onPress={() => void service.onSubmitServiceList()}
      />
    </BottomBar>
  ) : null;
}

const styles = StyleSheet.create({
  header: { paddingTop: scale(20), paddingHorizontal: scale(20) },
  main: { flex: 1, gap: scale(20), paddingHorizontal: scale(20) },
});
