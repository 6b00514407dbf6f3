/*
 * Shows how far an approval has come: number and countdown while it runs, a check mark once
 * approved, the status message, and below them the button that fits. It keeps no state or timer of
 * its own; status, time left and the retry come with the approval. The generation picks the look,
 * which supplies the text and button components, the text keys and the statuses that allow a new
 * request.
 */
import { Image, ScrollView, View } from 'react-native';
import { NafathAuthStatus, type NafathApproval as Approval } from 'tavro_library';
import { CheckIcon, NafathAppIcon } from '../../assets';
import { useTranslation } from '../../texts';
import { circle, createStyles, scale, useStyles } from '../../theme';
import { TypographyTypeV2, TypographyV2 } from '../UI-V2/Typography/Typography';
import { type ApprovalLook, approvalLooks } from './approvalLooks';

interface NafathApprovalProps {
  approval: Approval;
  generation: keyof typeof approvalLooks;
  /** The person has approved, and wants to go on. */
  onContinue: () => void;
}

/** Tells how an approval in the government's app goes, with the number to choose there. */
export function NafathApproval({ approval, generation, onContinue }: NafathApprovalProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  const look: ApprovalLook = approvalLooks[generation];
  const { nafathStatus, nafathNumber, descriptionMessage } = approval;
  // If both flags are set the error tone wins; with neither the text has no tone. A missing or
  // empty text is drawn as null, since React Native accepts no bare string outside a text element.
  const { text, isError, isSuccess } = descriptionMessage;
  const isRunning = nafathStatus === NafathAuthStatus.IN_PROGRESS;
  const isApproved = nafathStatus === NafathAuthStatus.SUCCESS;

  // Called at two places, but at most one of them draws: the second generation matches at
  // "number", right under the circle, the first at "action", above the buttons. The time arrives
  // already formatted, so it moves on only when a new approval is passed in.
  const drawCountdown = (place: ApprovalLook['countdownPlace']) =>
    isRunning &&
    place === look.countdownPlace && (
      <look.Text isStrong>{`${t(look.countdownKey)} ${approval.minutesAndSeconds}`}</look.Text>
    );

  // A status that is neither running nor approved nor listed in newRequestOn leaves the action
  // area without a button.
  return (
    <>
      <ScrollView contentContainerStyle={drawn.content}>
        <Image source={NafathAppIcon} resizeMode="contain" style={drawn.app} />
        <look.Text>{t('nafath.request.subtitle')}</look.Text>
        {isApproved && <Image source={CheckIcon} resizeMode="contain" style={drawn.approved} />}
        {isRunning && (
          <View style={drawn.circle}>
            <TypographyV2 type={TypographyTypeV2.H1} style={drawn.number}>
              {nafathNumber}
            </TypographyV2>
          </View>
        )}
        {drawCountdown('number')}
        {text ? (
          <look.Text tone={isError ? 'error' : isSuccess ? 'success' : undefined}>
            {t(text)}
          </look.Text>
        ) : null}
      </ScrollView>
      <View style={drawn.action}>
        {drawCountdown('action')}
        {isApproved && <look.Button isForward title={t(look.continueKey)} onPress={onContinue} />}
        {look.newRequestOn.includes(nafathStatus) && (
          <look.Button title={t(look.newRequestKey)} onPress={approval.onTryAgain} />
        )}
      </View>
    </>
  );
}

const styles = createStyles(({ alerts, V2 }) => ({
  content: { flexGrow: 1, alignItems: 'center', gap: scale(24), paddingVertical: scale(16) },
  app: { width: scale(80), height: scale(80) },
  approved: { width: scale(88), height: scale(88), tintColor: alerts.green },
  circle: {
    ...circle(104),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: scale(4),
    borderColor: V2.avatar.activeColor,
  },
  number: { color: V2.text.primary },
  action: { alignItems: 'center', gap: scale(16), paddingTop: scale(16) },
}));
