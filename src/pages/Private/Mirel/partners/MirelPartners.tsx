/*
 * Lets the user search and narrow down the partners and open one of them. Search text, reward
 * type, category, paging and errors all live in one hook; the controls write to it and the list
 * shows what comes back, after helpers have mapped partners and categories to the shapes the
 * shared components take. After an error the tabs and chips go, while the search field and the
 * list's retry remain.
 */
import { StyleSheet, View } from 'react-native';
import { type MirelPartner, useFeedbackOperations, useMirelPartnersLogic } from 'tavro_library';
import { ProductListingList } from '../../../../components/ProductListing';
import { ChipList } from '../../../../components/UI-V2/Chip/ChipList';
import {
  TextField,
  TextFieldSizeEnum,
  TextFieldVariantsEnum,
} from '../../../../components/UI-V2/TextField/TextField';
import { MirelStackScreensEnum, navigate } from '../../../../navigation';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';
import { MirelPage } from '../MirelPage';
import { mapPartnersCategoryToChipList, mapPartnersDataToProductListing } from './partnerRows';
import { PartnerTabs } from './PartnerTabs';

/**
 * Passes the whole partner along with its id, which the details page hands on to its own hook. It
 * uses nothing from the component, so it can stay outside and keep one identity.
 */
const openPartner = (partner: MirelPartner) =>
  navigate(MirelStackScreensEnum.PARTNER_DETAILS, {
    partnerNavigationData: partner,
    partnerId: partner.id,
  });

/** Where points are earned and redeemed. */
export function MirelPartners() {
  const { t } = useTranslation();
  const { showLoading, hideLoading } = useFeedbackOperations();
  // Loading is reported through the shared feedback, whereas fetching a further page has its own
  // flag, which goes to the list.
  const partners = useMirelPartnersLogic({
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });
  return (
    <MirelPage title={t('mirel.page.partners.title')}>
      <View style={styles.page}>
        <TextField
          variant={TextFieldVariantsEnum.Search}
          size={TextFieldSizeEnum.Small}
          placeholder={t('mirel.page.partners.search')}
          value={partners.searchValue}
          onChangeText={partners.handleSearchValueChange}
        />
        {!partners.hasError && (
          <>
            <PartnerTabs
              tabs={partners.rewardTypeList}
              selectedId={partners.selectedRewardType}
              onSelect={partners.setSelectedRewardType}
            />
            <ChipList
              items={mapPartnersCategoryToChipList(
                partners.categories,
                partners.selectedCategoryId,
                partners.handleSelectCategory,
              )}
            />
          </>
        )}
        <ProductListingList
          items={mapPartnersDataToProductListing(partners.partnersList, openPartner)}
          fetchMoreItems={partners.fetchMoreItems}
          isFetchingMoreItems={partners.isFetchingNextPage}
          hasError={partners.hasError}
          onTryAgain={partners.onTryAgain}
          isListEmpty={partners.isListEmpty}
          emptyListLabels={{
            empty: {
              title: t('mirel.page.partners.list.empty.title'),
              description: t('mirel.page.partners.list.empty.description'),
            },
            error: {
              title: t('mirel.page.partners.list.error.title'),
              description: t('mirel.page.partners.list.error.description'),
              button: t('mirel.page.partners.list.error.button'),
            },
          }}
        />
      </View>
    </MirelPage>
  );
}

/**
 * The width leaves 5% of the parent free on each side, and the tabs' negative margin of 5% of the
 * screen takes just that back. On a screen 400 wide the column is 360 with 20 on either side, and
 * the tabs reach 400 again. Changing one figure alone would leave the tabs too narrow or push them
 * past the edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: 'center', gap: scale(16), width: '90%' },
});
