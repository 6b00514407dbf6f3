/*
 * Draws an opened option and picks its body by managingService. A transfer of ownership gets its
 * form, another service with management data gets its lists, and the rest falls through to a plain
 * page with price, description, rows and buttons. That page keeps no state: presses go up through
 * the callbacks, and what they change comes back in the props. Just the typed details of a new
 * owner are held here, above the form that edits them.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import {
  CurrencyHelper,
  formatPhoneNumber,
  getActionsWarningMessage,
  MoreOptionActionEnum,
  MoreOptionsStatusEnum,
  type ButtonStyleEnum,
  type MoreOptionsSelectedAction,
  type ProductActionEnum,
  type ServiceActionEnum,
  TOO_INITIAL_VALUES,
} from 'tavro_library';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { NavigationHeaderTitle } from '../../../components/UI/NavigationHeaderTitle/NavigationHeaderTitle';
import { ALL_EDGES, SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { WarningCard } from '../../../components/WarningCard/WarningCard';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { BottomBar } from './BottomBar';
import { MoreOptionsActionToggle } from './MoreOptionsActionToggle';
import { ServiceManaging } from './ServiceManaging/ServiceManaging';
import { TransferOfOwnership } from './TransferOwnershipRequest/TransferOfOwnership';

interface MoreOptionsActionProps {
  action: MoreOptionsSelectedAction;
  goBack: () => void;
  confirm: () => void;
  /**
   * Gets the id of the pressed row, whether it is a switch or a text that unfolds.
   */
  onChangeAction: (rowId: ProductActionEnum) => void;
  /**
   * Counts for the plain confirm button alone; the confirmActions and the button that leads back
   * don't look at it.
   */
  isConfirmButtonActive: boolean;
  /** In place of the confirmation. */
  confirmActions: readonly {
    id: ServiceActionEnum;
    title: string;
    type: ButtonStyleEnum;
    onPress: (actionId: MoreOptionActionEnum) => void;
  }[];
  /** What the option has led to. */
  managingService?: MoreOptionActionEnum | undefined;
  selectedNumber: string;
}

/** The open option of a line: what it does, or what it leads to. */
export function MoreOptionsAction(props: MoreOptionsActionProps) {
  const { action, goBack, managingService, selectedNumber } = props;
  const { transfer } = useStyles(styles);
  // A failure leads back to here, and what was typed stays.
  const [newOwner, setNewOwner] = useState(TOO_INITIAL_VALUES);
  // Asked before the general case, which would otherwise take a transfer that comes with
  // management data. The typed values live in the parent of the form, so they outlast its
  // unmounting as long as this component stays mounted.
  if (managingService === MoreOptionActionEnum.TOO)
    return (
      <SafeArea insets={ALL_EDGES}>
        <View style={transfer}>
          <TransferOfOwnership
            goBack={goBack}
            selectedNumber={selectedNumber}
            typed={newOwner}
            onType={setNewOwner}
          />
        </View>
      </SafeArea>
    );
  // Both are needed: a service without management data has nothing to fill the lists with and gets
  // the plain page instead.
  if (managingService && action.managementData)
    return (
      <ServiceManaging
        goBack={goBack}
        defaultTitle={action.title}
        initialData={action.managementData}
        selectedNumber={selectedNumber}
      />
    );
  return <ActionPage {...props} />;
}

/**
 * Lays out the plain page. The content scrolls while the buttons stay in the bar below it, which
 * is why the bottom edge is missing from the insets of the SafeArea.
 */
function ActionPage({
  action,
  goBack,
  confirm,
  onChangeAction,
  isConfirmButtonActive,
  confirmActions,
  selectedNumber,
}: MoreOptionsActionProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // currentValue has to be taken out first, as it is the default for the price. With 100 and a
  // tax-included 115 the price is 115; with 100 alone it is 100. The default steps in for
  // undefined, not for null or 0. Without a productPrice all of them are undefined.
  const {
    currentValue,
    currentTaxIncludedValue: price = currentValue,
    currency,
  } = action.productPrice ?? {};
  // A text key, or a falsy value when there is nothing to warn of. Any value but undefined locks
  // the switches; a warning also swaps confirm for a way back, except on a transfer.
  const warning = getActionsWarningMessage(action);
  const isTransfer = action.id === MoreOptionActionEnum.TOO;
  const isSubscribed = action.status === MoreOptionsStatusEnum.SUBSCRIBED;

  // The first match wins: given confirmActions, then the way back, then confirm. A transfer with a
  // warning and no confirmActions therefore still ends at the confirm button.
  const drawButtons = () => {
    // Each button hands over the id of the option; its own id serves just as the key.
    if (confirmActions.length > 0)
      return confirmActions.map(({ id, title, type, onPress }) => (
        <Button key={id} title={title} variant={type} onPress={() => onPress(action.id)} />
      ));
    return warning && !isTransfer ? (
      <Button title={t('manage.account.action.back')} onPress={goBack} />
    ) : (
      <Button
        title={t('manage.account.action.confirm')}
        disabled={!isConfirmButtonActive}
        onPress={confirm}
      />
    );
  };

  // A price of 0 on a subscribed option draws the badge alone. The ternary around the price
  // matters there: with a plain && the 0 itself would be left as a child of the View, and React
  // Native can't draw a number outside a Text.
  return (
    <SafeArea insets={['top', 'right', 'left']}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={drawn.content}>
        <NavigationHeaderTitle sameLine title={action.title} customBack={goBack} />
        {(price || isSubscribed) && (
          <View style={drawn.facts}>
            {price ? (
              <Typography type={TypographyType.P1} bold align="left" style={drawn.price}>
                {t('manage.account.corvel.action.pricing', {
                  amount: CurrencyHelper.formatAmountValue(price),
                  unit: CurrencyHelper.getTranslatedUnit(currency, t),
                })}
              </Typography>
            ) : null}
            {isSubscribed && (
              <View style={drawn.badge}>
                <Typography type={TypographyType.L3} bold uppercase style={drawn.badgeText}>
                  {t('manage.account.corvel.status.subscribed')}
                </Typography>
              </View>
            )}
          </View>
        )}
        <Typography type={TypographyType.P2} align="left">
          {action.description}
        </Typography>
        {action.productActions.map((row) => (
          <MoreOptionsActionToggle
            key={row.id}
            productAction={row}
            onChange={onChangeAction}
            isDisabled={warning !== undefined}
          />
        ))}
        {warning && (
          <WarningCard
            warningMessage={t(warning, { msisdn: formatPhoneNumber(selectedNumber, false) })}
          />
        )}
      </ScrollView>
      <BottomBar>{drawButtons()}</BottomBar>
    </SafeArea>
  );
}

/**
 * The automatic start margin pushes the badge to the end of its row when no price is there to fill
 * the space before it. With a price, the flex of the price does that.
 */
const styles = createStyles(({ serviceManaging: { subscribeStatus } }) => ({
  transfer: { flex: 1, alignSelf: 'center', width: '90%', paddingTop: scale(20) },
  content: { gap: scale(16), padding: scale(20) },
  facts: { flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  price: { flex: 1 },
  badge: {
    marginStart: 'auto',
    paddingHorizontal: scale(12),
    paddingVertical: scale(6),
    borderWidth: 1,
    borderRadius: scale(16),
    borderColor: subscribeStatus.borderColor,
    backgroundColor: subscribeStatus.borderBackgroundColor,
  },
  badgeText: { color: subscribeStatus.subscribeStatusTextColor },
}));
