/*
 * Lists the SIMs with their numbers and lets the buyer open one or go on with all of them. It only
 * reads the SIMs and reports ids, so a new number shows once the parent passes the list again.
 */
import { ScrollView } from 'react-native';
import { ButtonSize, type NumberToSelect } from 'tavro_library';
import { CrossIconV2, ExistingNumberIconV2, NewNumberIconV2 } from '../../../assets';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { ListItem } from '../../../components/UI-V2/List/ListItem/ListItem';
import { useTranslation } from '../../../texts';
import { KindPicture, STRONG_TITLE } from './SelectNumberTypeStep';
import { StepPage, StepTitle } from './StepPage';

/** The SIMs of a basket with several, each with its number or without one yet. */
export function SimList({
  sims,
  onSelect,
  onContinue,
  onClose,
}: {
  sims: readonly NumberToSelect[];
  onSelect: (id: string) => void;
  /** With the numbers as they are, once every SIM has one. */
  onContinue: () => void;
  onClose: () => void;
}) {
  const { t } = useTranslation();
  // An empty phone number counts as none: the title then falls back to the text for an open SIM,
  // and Continue stays away. The picture for an existing number needs both a number and
  // isNewNumber unset, so a SIM without a number gets the one for a new number. With two of three
  // SIMs filled there is no button; the third brings it up.
  return (
    <StepPage
      title={t('checkout.v2.headerBar.title.selectNumber')}
      iconSource={CrossIconV2}
      onBack={onClose}
    >
      <ScrollView showsVerticalScrollIndicator={false}>
        <StepTitle>{t('checkout.v2.steps.selectNumber.sims.title')}</StepTitle>
        {sims.map(({ id, name, phoneNumber, isNewNumber }, position) => (
          <ListItem
            key={id}
            item={{
              id,
              title: phoneNumber || t('checkout.v2.steps.selectNumber.sims.open'),
              description: name,
              leftElement: (
                <KindPicture
                  source={phoneNumber && !isNewNumber ? ExistingNumberIconV2 : NewNumberIconV2}
                />
              ),
              // Works for SIMs that already have a number too, so a choice can be changed before
              // going on.
              onClick: () => onSelect(id),
            }}
            titleComponentProps={STRONG_TITLE}
            showDivider={position < sims.length - 1}
          />
        ))}
      </ScrollView>
      {sims.every(({ phoneNumber }) => phoneNumber) && (
        <ButtonV2
          title={t('checkout.v2.buttons.continue')}
          size={ButtonSize.Large}
          fullWidth
          onPress={onContinue}
        />
      )}
    </StepPage>
  );
}
