import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  TypePillEnum,
  useFeatureTogglesContext,
  useSession,
  type AccountPlan,
} from 'tavro_library';
import { scale } from '../../../../theme';
import { BalanceDetailsTab } from './BalanceDetailsTab';
import type { OpenDetails } from './details';
import { PlansCarousel } from './PlansCarousel';
import { ReVidadErrorComponent, ReVidadErrorsEnum } from './ReVidadErrorComponent';

interface UsageAndExtrasProps {
  plan: AccountPlan;
  /** The usage couldn't be loaded. */
  hasError: boolean;
  reload: () => void;
  handleDetailsModal: OpenDetails | undefined;
}

/** A plan's allowances, and below them what belongs to the page shown. */
export function UsageAndExtras({
  plan,
  hasError,
  reload,
  handleDetailsModal,
}: UsageAndExtrasProps) {
  const { enableUsageData } = useFeatureTogglesContext();
  const { isAccount } = useSession().session.selectedAccountOrSubscription;
  const [selectedTab, setSelectedTab] = useState(0);

  if (hasError) return <ReVidadErrorComponent type={ReVidadErrorsEnum.Pills} reload={reload} />;

  const pages = (plan.pills ?? []).filter(
    ({ type, data, voice }) => (data || voice) && (enableUsageData || type !== TypePillEnum.used),
  );
  const extras = (plan.extras ?? []).filter((group) => group.extras?.length);
  return (
    <View style={pages.length === 0 && styles.extrasOnly}>
      {pages.length > 0 && (
        <PlansCarousel data={pages} selectedTab={selectedTab} handleTabChange={setSelectedTab} />
      )}
      {extras.length > 0 && (
        <BalanceDetailsTab
          data={extras}
          selectedTab={selectedTab}
          isAccount={isAccount}
          handleDetailsModal={handleDetailsModal}
        />
      )}
    </View>
  );
}

// A line may have no part in what the plan holds: the room above its extras is the pills' otherwise.
const styles = StyleSheet.create({ extrasOnly: { paddingTop: scale(30) } });
