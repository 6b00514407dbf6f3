/*
 * Heads the payment of a recharge with the number that the basket recharges. That number is looked
 * up among the session's subscriptions, whose alias becomes the row's title and the source of the
 * avatar's initials.
 */
import { getRechargedMsisdnFromBasket, useSession, type ClientBasket } from 'tavro_library';
import { Avatar, AvatarSizesEnum } from '../../../components/UI-V2/Avatar/Avatar';
import { ListItem } from '../../../components/UI-V2/List/ListItem/ListItem';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';

/** Whom a recharge is for. */
export function RechargePaymentHeader({ basket }: { basket: ClientBasket }) {
  const { t } = useTranslation();
  const { accountSubscriptions } = useSession().session;
  const number = getRechargedMsisdnFromBasket({ basket });
  // No subscriptions, no match or no alias all give ''. The avatar then takes the number, because
  // `||` passes over an empty text where `??` would keep it.
  const alias = accountSubscriptions?.find(({ msisdn }) => msisdn === number)?.alias ?? '';
  return (
    <>
      <TypographyV2 type={TypographyTypeV2.H4} role="heading">
        {t('checkout.v2.steps.payment.selected.rechargeTo')}
      </TypographyV2>
      <ListItem
        showDivider
        titleComponentProps={{ type: TypographyTypeV2.ButtonL }}
        item={{
          id: number,
          title: alias,
          description: number,
          leftElement: (
            <Avatar size={AvatarSizesEnum.TWO} fallback="initials" value={alias || number} />
          ),
          rightElement: <></>,
        }}
      />
    </>
  );
}
