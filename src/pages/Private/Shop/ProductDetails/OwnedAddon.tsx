import { View } from 'react-native';
import { getProductInfoActionsData, type AccountAddon } from 'tavro_library';
import { Divider } from '../../../../components/UI/Divider/Divider';
import { UserActionsBar } from '../../../../components/UserActionsBar/UserActionsBar';
import { scale } from '../../../../theme';
import { AddonUsage } from './AddonUsage';
import { QRCodeShare } from './QRCodeShare';

/** What the customer has of an add-on, and can do with it. */
export const OwnedAddon = ({ addon }: { addon: AccountAddon }) => (
  <View style={{ gap: scale(15), paddingHorizontal: scale(30) }}>
    <UserActionsBar
      actionButtons={addon.actions}
      productInfo={getProductInfoActionsData(addon, false)}
    />
    <AddonUsage pillData={addon.usage} renewOrExpireDate={addon.renewOrExpireDate} />
    <Divider />
    {addon.redeemCode ? (
      <>
        <QRCodeShare coupon={addon.redeemCode} />
        <Divider />
      </>
    ) : null}
  </View>
);
