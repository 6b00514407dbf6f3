/*
 * Asks for the kind of number with two rows, and passes the answer to the parent without keeping
 * it. It also holds the title style and the tinted picture that other screens of this step use for
 * their rows, so a change to either shows there too.
 */
import type { ImageSourcePropType } from 'react-native';
import { View } from 'react-native';
import { CrossIconV2, ExistingNumberIconV2, NewNumberIconV2 } from '../../../assets';
import { ListItem } from '../../../components/UI-V2/List/ListItem/ListItem';
import {
  TypographyTypeV2,
  TypographyWeight,
} from '../../../components/UI-V2/Typography/Typography';
import { TintedPicture } from '../../../components/UI/TintedPicture/TintedPicture';
import { useTranslation } from '../../../texts';
import { scale, useTheme } from '../../../theme';
import { StepPage, StepTitle } from './StepPage';

/**
 * The parent keeps this value as its state and picks the next screen by it, so a further kind
 * needs a branch there as well as a row here.
 */
export type NumberKind = 'new' | 'existing';

/**
 * Defined once outside the components, so the rows get the same object on each render.
 */
export const STRONG_TITLE = { type: TypographyTypeV2.ButtonL, weight: TypographyWeight.Bold };

/** Whether a SIM gets a new number or one that the buyer has. */
export function SelectNumberTypeStep({
  simName,
  onSelectType,
  onLeave,
}: {
  /** Where there are other SIMs to go back to. */
  simName?: string | undefined;
  onSelectType: (kind: NumberKind) => void;
  onLeave: () => void;
}) {
  const { t } = useTranslation();
  // The name of the SIM also decides the icon. With a name there is a list to go back to, and
  // StepPage is left to its own icon; without one the cross shows that this closes the step. Both
  // call onLeave, so the parent has to give a handler that fits the icon.
  return (
    <StepPage
      title={t('checkout.v2.headerBar.title.selectNumber')}
      subtitle={simName}
      iconSource={simName ? undefined : CrossIconV2}
      onBack={onLeave}
    >
      <View>
        <StepTitle>{t('checkout.v2.steps.selectNumber.title')}</StepTitle>
        <ListItem
          item={{
            id: 'new',
            title: t('checkout.v2.steps.selectNumber.listItem.newNumber.title'),
            description: t('checkout.v2.steps.selectNumber.listItem.newNumber.description'),
            leftElement: <KindPicture source={NewNumberIconV2} />,
            onClick: () => onSelectType('new'),
          }}
          titleComponentProps={STRONG_TITLE}
          showDivider
        />
        <ListItem
          item={{
            id: 'existing',
            title: t('checkout.v2.steps.selectNumber.listItem.existing.title'),
            description: t('checkout.v2.steps.selectNumber.listItem.exiting.description'),
            leftElement: <KindPicture source={ExistingNumberIconV2} />,
            onClick: () => onSelectType('existing'),
          }}
          titleComponentProps={STRONG_TITLE}
        />
      </View>
    </StepPage>
  );
}

/**
 * Takes its tint from the text colour of the theme, so the picture follows a change of theme
 * together with the title beside it.
 */
export function KindPicture({ source }: { source: ImageSourcePropType }) {
  const { theme } = useTheme();
  return (
    <TintedPicture
      source={source}
      tintColor={theme.V2.text.primary}
      style={{ width: scale(24), height: scale(24) }}
    />
  );
}
