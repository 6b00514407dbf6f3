/*
 * Shows the form for one address: a name, a city and a place on the map. The outer component keeps
 * what must outlast the page, the chosen city and the last values sent, while AddressEditor holds
 * the form itself. A place reported by MapToAddress goes through takeLocation into the form, and
 * isComplete decides whether it may be saved. The values then pass up through the outer component,
 * which remembers them, to the caller's handleSave; isLoading and hasError come back as props.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  findCityOfAddress,
  mapLocalInterfaceToMap,
  useMapToCity,
  type AddressInfo,
  type DeliveryCity,
  type ProfileAddress,
  type ProfileAddressForm,
} from 'tavro_library';
import { CloseIcon } from '../../../../assets';
import { MapToAddress } from '../../../../components/MapToAddress';
import { Input } from '../../../../components/UI/Controls/Input/Input';
import { InputIcon } from '../../../../components/UI/Controls/Input/InputIcon';
import { InputStatus } from '../../../../components/UI/Controls/Input/inputLook';
import { Spinner } from '../../../../components/UI/Spinner/Spinner';
import { useKeyboardShown } from '../../../../components/UI/useKeyboardShown';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';
import { ProfileEditModal } from '../ProfileEditModal';
import { SaveFailed } from '../SaveFailed';
import { isComplete, takeLocation } from './addressForm';

interface EditorProps {
  /** Without one, a new address is entered. */
  addressToEdit?: ProfileAddress | undefined;
  handleSave: (values: ProfileAddressForm, id?: string) => void;
  isLoading: boolean;
  hasError: boolean;
  handleResetError: () => void;
}

interface ProfileAddressCreateEditProps extends EditorProps {
  open: boolean;
  onClose: () => void;
  deliveryCities: readonly DeliveryCity[];
}

/** The screen on which an address of the profile is entered or changed. It stores nothing itself. */
export function ProfileAddressCreateEdit({
  open,
  deliveryCities,
  onClose,
  ...editor
}: ProfileAddressCreateEditProps) {
  const { t } = useTranslation();
  // The city that was chosen last is there again next time.
  const cityChoice = useMapToCity({ availableDeliveryCities: deliveryCities });
  // What the page itself holds begins anew once a notice has led away from it.
  const [saved, setSaved] = useState<Parameters<EditorProps['handleSave']>>();
  // Inside, handleSave follows the spread of editor, so the wrapper that remembers the values
  // replaces the caller's handler.
  return (
    <ProfileEditModal
      isVisible={open}
      title={t('profile.deliveryAdresses.title')}
      subtitle={
        editor.addressToEdit
          ? t('profile.deliveryAdresses.edit')
          : t('profile.deliveryAdresses.addNew')
      }
      onClose={() => {
        // Left during a save, the page couldn't show how it ended.
        if (!editor.isLoading) onClose();
      }}
      insets={ABOVE_MAP}
    >
      <AddressEditor
        {...editor}
        handleSave={(...change) => {
          // Kept as the pair of values and id, so a retry sends both unchanged even if
          // AddressEditor has started over with a fresh form.
          setSaved(change);
          editor.handleSave(...change);
        }}
        saveAgain={() => {
          if (saved) editor.handleSave(...saved);
        }}
        cityChoice={cityChoice}
      />
    </ProfileEditModal>
  );
}

function AddressEditor({
  addressToEdit,
  handleSave,
  isLoading,
  hasError,
  handleResetError,
  saveAgain,
  cityChoice,
}: EditorProps & { saveAgain: () => void; cityChoice: ReturnType<typeof useMapToCity> }) {
  const { t } = useTranslation();
  const isKeyboardOpen = useKeyboardShown();
  const [isAddressSelected, setIsAddressSelected] = useState(false);
  // Read on mount alone. The form starts without a place, so isComplete is false even for a stored
  // address until the map delivers one.
  const [form, setForm] = useState<ProfileAddressForm>({
    title: addressToEdit?.title ?? '',
    preferred: addressToEdit?.default ?? false,
  });
  const { title = '', preferred = false } = form;
  // Merges into the latest form rather than the one last drawn, so a name typed while a place
  // arrives isn't lost.
  const change = (values: ProfileAddressForm) =>
    setForm((previous) => ({ ...previous, ...values }));

  const { filteredDeliveryCities, onSelectCity, ...city } = cityChoice;
  // An effect event sees the current props and city list without making the effect below depend on
  // them.
  const startInCity = useEffectEvent(() => {
    const saved = addressToEdit && findCityOfAddress(filteredDeliveryCities, addressToEdit);
    if (saved) onSelectCity(saved.name);
  });
  // Runs once per mount; a later run would put the stored city over one chosen since.
  useEffect(() => startInCity(), []);

  const save = (values: ProfileAddressForm) => {
    // An incomplete form, for instance one with an empty title, is not sent. The id is undefined
    // for a new address, by which DeliveryAddress knows to create one.
    if (isComplete(values)) handleSave(values, addressToEdit?.id);
  };

  return (
    <View style={styles.page}>
      <View style={styles.name}>
        <Input
          name="title"
          label={t('profile.delivery.title')}
          placeholder={t('profile.delivery.title.holder')}
          value={title}
          onChange={({ value }) => change({ title: value })}
          inputStatus={title ? InputStatus.Complete : InputStatus.Initial}
          rightElement={
            title !== '' && (
              <InputIcon
                source={CloseIcon}
                accessibilityLabel={t('accessibility.clear')}
                onPress={() => change({ title: '' })}
              />
            )
          }
        />
      </View>
      <MapToAddress
        {...city}
        onSelectCity={onSelectCity}
        availableDeliveryCities={filteredDeliveryCities}
        selectedSavedAddress={addressToEdit && mapLocalInterfaceToMap(addressToEdit)}
        buttonLabel={t('profile.saveLabel')}
        onSelectAddress={(address) => save(takeLocation(form, address))}
        onComplete={(isKnown) => {
          // A known place is left to onCompleteAction, which sets the form and the selection
          // together.
          if (!isKnown) setIsAddressSelected(false);
        }}
        selectOnComplete
        onCompleteAction={(address: AddressInfo) => {
          // For a place already taken this returns the same object, so React sees no change of the
          // form.
          setForm((previous) => takeLocation(previous, address));
          setIsAddressSelected(true);
        }}
        setPreferred={() => change({ preferred: !preferred })}
        preferredValue={preferred}
        extraButtonValidation={isComplete(form)}
        addressSelected={isAddressSelected}
        isKeyboardOpen={isKeyboardOpen}
        hideStockValidation
      />
      <SaveFailed hasError={hasError} handleResetError={handleResetError} onTryAgain={saveAgain} />
      {isLoading && <Spinner />}
    </View>
  );
}

/** The map goes on to the end of the screen. */
const ABOVE_MAP = ['top', 'left', 'right'] as const;

/**
 * The side padding is on the name alone, so it doesn't narrow the map.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  name: { paddingBottom: scale(8), paddingHorizontal: scale(20) },
});
