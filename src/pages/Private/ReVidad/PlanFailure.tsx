import { useNavigation } from '@react-navigation/native';
import { ButtonStyleEnum } from 'tavro_library';
import { ErrorComponent } from '../../../components/UI/ErrorComponent/ErrorComponent';
import type { SectionName } from '../../../components/UI/ErrorComponent/sectionName';
import { ErrorImage } from '../../../components/UI/ErrorSection/ErrorSection';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { useTranslation } from '../../../texts';

interface PlanFailureProps {
  section: SectionName;
  /** What the way back is called. */
  returnTitle: string;
  /** Says that the last change is still under way, where that is the reason: trying again won't help. */
  pendingText?: string | undefined;
  onTryAgain: () => void;
}

/** Stands in the place of a page on which a plan can't be changed now. */
export function PlanFailure({ section, returnTitle, pendingText, onTryAgain }: PlanFailureProps) {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const tryAgain = {
    title: t('error.action.tryAgain'),
    action: onTryAgain,
    variant: ButtonStyleEnum.Tertiary,
  };
  return (
    <SafeArea insets={EDGES}>
      <ErrorComponent
        section={section}
        title={t('error.title')}
        subtitle={pendingText ? '' : t('error.subtitle')}
        actionTitle={pendingText ?? t('error.card.label')}
        illustration={<ErrorImage />}
        actionButtons={[{ title: returnTitle, action: goBack }, ...(pendingText ? [] : [tryAgain])]}
      />
    </SafeArea>
  );
}

const EDGES = ['top'] as const;
