/*
 * Lists delivery addresses and lets the customer add, change, delete or prefer one. Requests
 * belong to the caller: this component sends them through the handlers and reads back a single
 * addressFeedback for all of them. Its own Task state says what that feedback is about, and so
 * which card shows as loading, whether the editor is open and what a retry repeats. Saving and
 * deleting pass close along as a callback, through which the caller can end the Task.
 */
import { useState, type ReactNode } from 'react';
import {
  ButtonStyleEnum,
  type ProfileAddress,
  type ProfileAddressForm,
  type ProfileCategory,
  type useProfileAddresses,
} from 'tavro_library';
import {
  Touchable,
  type TouchableProps,
} from '../../../../components/UI/Controls/Touchable/Touchable';
import { FeedbackOverlay } from '../../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { Shimmer } from '../../../../components/UI/Shimmer/Shimmer';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { AddressCard } from './AddressCard';
import { ProfileAddressCreateEdit } from './ProfileAddressCreateEdit';

type AddressOperations = ReturnType<typeof useProfileAddresses>;

interface DeliveryAddressProps extends Pick<
  AddressOperations,
  'handleCreateAddress' | 'handleDeleteAddress' | 'handleResetError'
> {
  categoryData: Pick<ProfileCategory, 'addresses' | 'cities'>;
  /** The profile is being loaded for the first time. */
  isLoading: boolean;
  /** The addresses could not be loaded. */
  hasError: boolean;
  /** Takes the place of addresses that could not be loaded. */
  errorComponent: ReactNode;
  /** Of an address that is being stored, changed or deleted. */
  addressFeedback: { isLoading: boolean; hasError: boolean };
  handleEditAddress: AddressOperations['handleEditAddressField'];
}

/** What the tab is about just now; all of it ends at once. */
interface Task {
  isCreating?: boolean;
  editId?: string;
  deleteId?: string;
  /** Whose "preferred" was switched last. */
  defaultId?: string;
}

/** The tab of the profile with the addresses that things can be delivered to. */
export function DeliveryAddress({
  categoryData: { addresses = [], cities = [] },
  isLoading,
  hasError,
  errorComponent,
  addressFeedback,
  handleCreateAddress,
  handleEditAddress,
  handleDeleteAddress,
  handleResetError,
}: DeliveryAddressProps) {
  const { t } = useTranslation();
  const [{ isCreating = false, editId, deleteId, defaultId }, setTask] = useState<Task>({});
  const close = () => setTask({});
  // Gives undefined without an id and for an address that has left the list; each use below allows
  // for that.
  const find = (wanted?: string) => addresses.find(({ id }) => id === wanted);
  const isEditorOpen = isCreating || editId !== undefined;
  // addressFeedback doesn't tell which request is running; a defaultId in the Task marks it as a
  // switch of the preference. With Home switched, Home's card loads while the other cards and the
  // button for a new address are disabled.
  const isChangingDefault = addressFeedback.isLoading && defaultId !== undefined;

  // The id alone decides between creating and changing. The editor gets this as its handleSave,
  // and changeDefault goes through it too.
  const save = (values: ProfileAddressForm, id?: string) =>
    void (id === undefined
      ? handleCreateAddress(values, close)
      : handleEditAddress(id, values, close));

  // The new Task replaces the old one whole, so no editId or deleteId is left beside defaultId.
  // The address goes out complete, with preferred laid over it.
  const changeDefault = (address: ProfileAddress, preferred: boolean) => {
    setTask({ defaultId: address.id });
    save({ ...address, preferred }, address.id);
  };

  const deleteAddress = (id: string) => void handleDeleteAddress(id, close);

  // A running request can't be left, as its Task is needed for a retry. Afterwards both calls
  // matter: the overlay is also visible for hasError, so ending the Task alone would leave it
  // open.
  const cancel = () => {
    if (addressFeedback.isLoading) return;
    handleResetError();
    close();
  };

  // Repeats from the Task what failed. A deletion goes first; otherwise the preference is worked
  // out again, relying on the list still having the old value: default false gives preferred true,
  // as in the first try. With neither to repeat, this acts like closing the notice.
  const tryAgain = () => {
    if (deleteId !== undefined) return deleteAddress(deleteId);
    const address = find(defaultId);
    if (address) changeDefault(address, !address.default);
    else cancel();
  };

  // Editor and overlay exclude each other, because the editor shows its own failures. The overlay
  // has two faces: with hasError it is a notice with a retry, without it the question before a
  // deletion.
  return (
    <>
      <DeliveryAddressShimmer isLoading={isLoading}>
        {cities.length > 0 && (
          <NewAddressButton
            disabled={isChangingDefault}
            onPress={() => setTask({ isCreating: true })}
          />
        )}
        {!hasError && addresses.length === 0 && (
          <Typography type={TypographyType.P1}>{t('profile.delivery.empty')}</Typography>
        )}
        {hasError
          ? errorComponent
          : addresses.map((address) => (
              <AddressCard
                key={address.id}
                address={address}
                disabled={isChangingDefault && address.id !== defaultId}
                loading={isChangingDefault && address.id === defaultId}
                onPressEdit={(id) => setTask({ editId: id })}
                onPressDelete={(id) => setTask({ deleteId: id })}
                onChangeDefault={(isDefault) => changeDefault(address, isDefault)}
              />
            ))}
      </DeliveryAddressShimmer>

      <ProfileAddressCreateEdit
        open={isEditorOpen}
        addressToEdit={find(editId)}
        deliveryCities={cities}
        handleSave={save}
        handleResetError={handleResetError}
        onClose={close}
        {...addressFeedback}
      />

      <FeedbackOverlay
        isVisible={!isEditorOpen && (deleteId !== undefined || addressFeedback.hasError)}
        message={
          addressFeedback.hasError
            ? t('profile.errorMessage')
            : t('profile.delivery.delete.label', { name: find(deleteId)?.title ?? '' })
        }
        isLoading={addressFeedback.isLoading}
        closeOnAction={false}
        alignRow
        onClose={cancel}
        buttons={
          addressFeedback.hasError
            ? [{ label: t('error.action.tryAgain'), action: tryAgain }]
            : [
                {
                  label: t('profile.delivery.delete.cancel'),
                  variant: ButtonStyleEnum.Tertiary,
                  action: close,
                },
                {
                  label: t('profile.delivery.delete.delete'),
                  // Without an error the overlay is visible only for a deleteId, so the check
                  // serves to narrow the type. The Task stays set while the deletion runs.
                  action: () => {
                    if (deleteId !== undefined) deleteAddress(deleteId);
                  },
                },
              ]
        }
      />
    </>
  );
}

interface DeliveryAddressShimmerProps {
  isLoading: boolean;
  children: ReactNode;
}

/** Stands in for the button and the first address. */
function DeliveryAddressShimmer({ isLoading, children }: DeliveryAddressShimmerProps) {
  // Called before the early return, as React needs the same hooks in the same order on each
  // render.
  const { buttonPlaceholder, cardPlaceholder } = useStyles(styles);
  if (!isLoading) return children;
  return (
    <>
      <Shimmer plain style={buttonPlaceholder} />
      <Shimmer plain style={cardPlaceholder} />
    </>
  );
}

function NewAddressButton(press: Pick<TouchableProps, 'disabled' | 'onPress'>) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { newAddress } = useStyles(styles);
  const title = t('profile.deliveryAdresses.addNew');
  return (
    <Touchable {...press} label={title} style={newAddress}>
      <Typography size={scale(35)} lineHeight={scale(40)} color={theme.primary.orange}>
        +
      </Typography>
      <Typography type={TypographyType.L1} size={scale(18)} bold uppercase>
        {title}
      </Typography>
    </Touchable>
  );
}

const placeholder = { width: '100%', marginBottom: scale(16), borderRadius: scale(12) } as const;

/**
 * The button's placeholder has the height that newAddress has at least, 55, so the content moves
 * little once loading ends.
 */
const styles = createStyles(() => ({
  buttonPlaceholder: { ...placeholder, height: scale(55) },
  cardPlaceholder: { ...placeholder, height: scale(426) },
  newAddress: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    minHeight: scale(55),
    marginBottom: scale(8),
  },
}));
