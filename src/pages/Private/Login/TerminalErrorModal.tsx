/*
 * Fills the generic error modal with a picture, the caller's title and description, and two
 * buttons of its own: one for support, one to close. It holds no state and doesn't hide itself, so
 * the caller has to act on onBack and onSupport.
 */
import { Image, StyleSheet, View } from 'react-native';
import { ButtonSize, ButtonType } from 'tavro_library';
import { Failed } from '../../../assets';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { GenericErrorModal } from '../../../components/UI-V2/GenericError/GenericError';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';

interface TerminalErrorModalProps {
  /**
   * Both texts are shown as they come; only the button labels are translated here.
   */
  loginErrorsState: { title: string; description: string };
  onBack: () => void;
  onSupport: () => void;
}

/** For a login that no further code can help. */
export function TerminalErrorModal({
  loginErrorsState: { title, description },
  onBack,
  onSupport,
}: TerminalErrorModalProps) {
  const { t } = useTranslation();
  return (
    <GenericErrorModal
      icon={<Image source={Failed} resizeMode="contain" style={styles.picture} />}
      title={title}
      subtitle={description}
      customButtons={
        <View>
          <ButtonV2
            title={t('error.generic.button.support')}
            buttonType={ButtonType.Tertiary}
            size={ButtonSize.Large}
            onPress={onSupport}
          />
          <ButtonV2
            title={t('error.generic.button.close')}
            size={ButtonSize.Large}
            onPress={onBack}
          />
        </View>
      }
    />
  );
}

/**
 * The picture is fitted into this square with "contain", so it keeps its proportions.
 */
const styles = StyleSheet.create({ picture: { width: scale(250), height: scale(250) } });
