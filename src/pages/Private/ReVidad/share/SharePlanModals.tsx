import { ButtonType, SessionProviderRoleEnum, useSession } from 'tavro_library';
import { AlertWithActions } from '../../../../components/UI-V2/Alert/Alert';
import { TypographyTypeV2, TypographyV2 } from '../../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, useStyles } from '../../../../theme';

interface UnallocatedDataModalProps {
  /** Takes back what no line holds. */
  handleConfirm: () => void;
  handleBack: () => void;
}

/** Part of the plan belongs to no line: the admin has to say what is to become of it. */
export function UnallocatedDataModal({ handleConfirm, handleBack }: UnallocatedDataModalProps) {
  const { t } = useTranslation();
  return (
    <AlertWithActions
      alignment="row"
      title={t('reVidadPage.sharePlan.unallocated.modal.title')}
      handleClose={() => {}}
      actions={[
        {
          title: t('reVidadPage.sharePlan.unallocated.modal.button.exit'),
          action: handleBack,
          variant: ButtonType.Tertiary,
        },
        {
          title: t('reVidadPage.sharePlan.unallocated.modal.button.reclaim'),
          action: handleConfirm,
        },
      ]}
    >
      <Paragraph>{t('reVidadPage.sharePlan.unallocated.modal.descriptionOne')}</Paragraph>
      <Paragraph>{t('reVidadPage.sharePlan.unallocated.modal.descriptionTwo')}</Paragraph>
    </AlertWithActions>
  );
}

/**
 * An account with one line has nobody to share with. Who isn't its admin sees one line as well, however
 * many there are.
 */
export function SingleSubBlockModal({ handleClose }: { handleClose: () => void }) {
  const { t } = useTranslation();
  const isAdmin = useSession().session.role === SessionProviderRoleEnum.ADMIN;
  return (
    <AlertWithActions
      alignment="row"
      title={t(
        isAdmin
          ? 'reVidadPage.sharePlan.singleSub.modal.title'
          : 'reVidadPage.sharePlan.notAdmin.title',
      )}
      handleClose={handleClose}
      actions={[
        { title: t('reVidadPage.sharePlan.singleSub.modal.button.close'), action: handleClose },
      ]}
    >
      <Paragraph>
        {t(
          isAdmin
            ? 'reVidadPage.sharePlan.singleSub.modal.description'
            : 'reVidadPage.sharePlan.notAdmin.description',
        )}
      </Paragraph>
    </AlertWithActions>
  );
}

const Paragraph = ({ children }: { children: string }) => (
  <TypographyV2 type={TypographyTypeV2.BodyM} style={useStyles(styles).centred}>
    {children}
  </TypographyV2>
);

const styles = createStyles(() => ({ centred: { textAlign: 'center' } }));
