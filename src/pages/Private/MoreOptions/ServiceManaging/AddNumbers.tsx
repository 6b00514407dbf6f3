/*
 * Adds phone numbers to a service list and takes them off again. Changes go to the parent at once
 * through the callbacks, and the list comes back in numbersList; the typed text, the last refusal
 * and whether anything has changed are kept here. A number is checked for its form before it is
 * offered to the parent, and a refused one stays in the field. Once something has changed,
 * continuing calls onConfirm.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  ButtonStyleEnum,
  ManagementServiceListItemType,
  mobileNumberValidations,
  type ServiceListItem,
  type ServiceManagementTabEnum,
} from 'tavro_library';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { ErrorWarning } from '../../../../components/UI/Controls/Input/ErrorWarning';
import { PhoneNumberInput } from '../../../../components/UI/Controls/PhoneNumberInput/PhoneNumberInput';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';
import { AddFormPage } from './AddFormPage';
import { ServiceManagingList } from './ServiceManagingList';

interface AddNumbersProps {
  listType: ServiceManagementTabEnum;
  /** The whole list, countries included. */
  numbersList: readonly ServiceListItem[];
  hasReachedLimitItems: boolean;
  /** Tells whether the number was on the list already. */
  onAddNumber: (number: string) => boolean;
  onRemoveNumber: (id: string) => void;
  onConfirm: () => void;
  goBack: () => void;
}

/** Numbers of any country, with their calling code. */
const isNumberValid = (number: string) =>
  mobileNumberValidations.parsedMobilePhoneValidations(number)?.isValid() ?? false;

/** Puts numbers on a list, one at a time. */
export function AddNumbers({
  listType,
  numbersList,
  hasReachedLimitItems,
  onAddNumber,
  onRemoveNumber,
  onConfirm,
  goBack,
}: AddNumbersProps) {
  const { t } = useTranslation();
  const [number, setNumber] = useState('');
  // Why the last attempt to add failed. Undefined means that nothing has been refused since the
  // last keystroke, not that the number is valid.
  const [refusal, setRefusal] = useState<'duplicate' | 'invalid'>();
  const [hasChanged, setHasChanged] = useState(false);

  // Drops one leading plus, so +4420 is kept as 4420, while a plus further in would stay. A
  // refusal belongs to the text it was given for, so it goes with the next change.
  const type = (typed: string) => {
    // The lists hold numbers without it.
    setNumber(typed.replace(/^\+/, ''));
    setRefusal(undefined);
  };
  // The form is checked first, so an invalid number doesn't reach the parent.
  const add = () => {
    if (!isNumberValid(number)) {
      setRefusal('invalid');
      return;
    }
    // The call is itself the attempt to add, so it can't be used just to ask. True means a
    // duplicate here, not success.
    if (onAddNumber(number)) {
      setRefusal('duplicate');
      return;
    }
    setHasChanged(true);
    // Emptying the field through type clears the refusal along with it.
    type('');
  };

  // A full list comes before a refusal, since no other number would help then. With neither, the
  // result is undefined and no notice is drawn.
  const getNotice = () => {
    if (hasReachedLimitItems)
      return t('manage.account.serviceManagement.add.number.error.reachedLimit');
    return refusal && t(`manage.account.serviceManagement.add.number.error.${refusal}`);
  };
  const notice = getNotice();

  // The field has an error text of its own, which is hidden while a notice shows, so the two don't
  // appear together. setPhoneNumber ignores what it is given and empties the field. After a
  // refusal the field counts as invalid, even for a well-formed duplicate. Countries are filtered
  // out for display only and stay on the list.
  return (
    <AddFormPage
      title={t('manage.account.serviceManagement.add.number.title')}
      subtitle={t('manage.account.serviceManagement.add.number.subtitle')}
      listType={listType}
      goBack={goBack}
      onContinue={hasChanged ? onConfirm : undefined}
    >
      <View style={styles.field}>
        <PhoneNumberInput
          // The field for all countries has no room for a button, and its own idea of the number.
          forceSaudiNumber
          phoneNumber={number}
          completePhoneNumber={number}
          setPhoneNumber={() => type('')}
          onChangeHandler={type}
          isValidNumber={!refusal && isNumberValid(number)}
          errorMessage={t('manage.account.serviceManagement.add.number.error.invalid')}
          hideErrorMessage={notice !== undefined}
          distance={[]}
          rightElement={
            <Button
              title={t('manage.account.serviceManagement.add.button')}
              variant={ButtonStyleEnum.Link}
              disabled={hasReachedLimitItems}
              onPress={add}
              style={styles.add}
            />
          }
        />
        {notice && <ErrorWarning showIcon errorMessage={notice} />}
      </View>
      <ServiceManagingList
        items={numbersList.filter((item) => item.type === ManagementServiceListItemType.NUMBER)}
        onRemoveItem={(id) => {
          // Taking a number off counts as a change too, so continuing is possible without adding
          // anything.
          onRemoveNumber(id);
          setHasChanged(true);
        }}
      />
    </AddFormPage>
  );
}

const styles = StyleSheet.create({
  field: { gap: scale(8), paddingHorizontal: scale(20), paddingBottom: scale(12) },
  add: { width: scale(70), marginVertical: 0 },
});
