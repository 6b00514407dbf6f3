import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { getProductInfoActionsData, type AccountPlan } from 'tavro_library';
import { UserActionsBar } from '../../../../components/UserActionsBar/UserActionsBar';
import { scale } from '../../../../theme';
import { Divider } from '../frame/Section';
import { AccountPlanStatusBar } from './AccountPlanStatusBar';
import type { OpenDetails, PlansErrors } from './details';
import { NoPlansAvailable } from './NoPlansAvailable';
import { ReVidadErrorComponent, ReVidadErrorsEnum } from './ReVidadErrorComponent';
import { UsageAndExtras } from './UsageAndExtras';

interface HomePlansProps {
  plans?: readonly AccountPlan[];
  /** Absent while it isn't known yet what the catalogue says of the plans. */
  handleDetailsModal: OpenDetails | undefined;
  reload: () => void;
  errors: PlansErrors;
}

/** The plans of the selected account or line, one below the other. */
export function HomePlans({ plans = [], handleDetailsModal, reload, errors }: HomePlansProps) {
  const hasError = errors.hasUsageError || errors.hasUsageBySubError;
  // The first plan can be read while the others, below the edge of the screen, are being drawn.
  const drawnPlans = useDeferredValue(plans, plans.slice(0, 1));
  // Those that are still drawn as they were don't have what is known by now.
  const openDetails = drawnPlans === plans ? handleDetailsModal : undefined;
  if (plans.length === 0)
    return hasError ? (
      // Without their usage no plans are known: that isn't the same as having none.
      <ReVidadErrorComponent type={ReVidadErrorsEnum.Pills} reload={reload} />
    ) : (
      <NoPlansAvailable />
    );

  return drawnPlans.map((plan, index) => (
    <View
      key={plan.id + plan.name}
      role="region"
      aria-label={plan.commercialName}
      style={styles.plan}
    >
      <UserActionsBar
        actionButtons={plan.actions}
        pillsData={plan.pills}
        productInfo={getProductInfoActionsData(plan, true)}
        hasDetailsAction
        handleDetailsModal={openDetails && (() => openDetails(plan.details?.content, plan))}
        handleReload={reload}
      />
      <AccountPlanStatusBar
        purchasePrice={plan.purchasePrice}
        renewOrExpireDate={plan.renewOrExpireDate}
        unitPrice={plan.unitPrice}
        startDate={plan.startDate}
      />
      <UsageAndExtras
        plan={plan}
        hasError={hasError}
        reload={reload}
        handleDetailsModal={openDetails}
      />
      {index < plans.length - 1 && <Divider />}
    </View>
  ));
}

const styles = StyleSheet.create({ plan: { paddingTop: scale(10) } });
