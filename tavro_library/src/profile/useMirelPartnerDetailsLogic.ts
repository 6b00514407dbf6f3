import { useState } from 'react';
import { getConfigs } from '../foundation/configuration/configs';
import { mapMirelPartnersList, type MirelPartner } from './mirelPartners';
import { mirelPartnersMock } from './mirelPartnersMock';

/** What can be read about a partner. */
export enum PartnerInformationTypeEnum {
  INFORMATION = 'INFORMATION',
  REDEEM = 'REDEEM',
  EARN = 'EARN',
}

export interface PartnerDetailsOptions {
  /** The partner that was chosen in the list. */
  partnerNavigationData?: MirelPartner | undefined;
  /** Without the partner itself, a sample is shown. */
  partnerId?: string | undefined;
}

function getInformation(partner: MirelPartner) {
  const { translate } = getConfigs();
  const about = {
    id: PartnerInformationTypeEnum.INFORMATION,
    value: translate('mirel.page.partners.detail.type.information'),
    description: partner.aboutPartner,
  };
  const earn = {
    id: PartnerInformationTypeEnum.EARN,
    value: translate('mirel.page.partners.detail.type.earn'),
    description: partner.earnDescription,
  };
  const redeem = {
    id: PartnerInformationTypeEnum.REDEEM,
    value: translate('mirel.page.partners.detail.type.redeem'),
    description: partner.redeemDescription,
  };
  return [about, ...(partner.isEarn ? [earn] : []), ...(partner.isRedeem ? [redeem] : [])];
}

/** A partner of the loyalty programme, and how to earn and redeem points there. */
export function useMirelPartnerDetailsLogic({
  partnerNavigationData,
  partnerId,
}: PartnerDetailsOptions) {
  const [partner] = useState(
    () =>
      partnerNavigationData ?? (partnerId ? mapMirelPartnersList(mirelPartnersMock)[0] : undefined),
  );
  const [selectedInformationType, setSelectedInformationType] = useState(
    PartnerInformationTypeEnum.INFORMATION,
  );
  return {
    mappedPartnerData: partner,
    informationTypeList: partner ? getInformation(partner) : [],
    selectedInformationType,
    setSelectedInformationType,
  };
}
