/*
 * Fills GenericErrorModal with a failure picture, the given texts and two ways out: the shop or
 * support. It offers no retry and keeps no state, so the parent has to remove it in both handlers.
 */
import { Image, StyleSheet } from 'react-native';
import { ButtonSize } from 'tavro_library';
import { Failed } from '../../../assets';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { GenericErrorModal } from '../../../components/UI-V2/GenericError/GenericError';
import { SupportButtons } from '../../../components/UI-V2/GenericError/SupportButtons';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';

interface ErrorPageProps {
  /**
   * Already translated text, like the description; only the shop button's label is looked up here.
   */
  title: string;
  description: string;
  /**
   * Has to take this page away as well as navigate, because the page doesn't close itself.
   */
  onPressGoToShop: () => void;
  /** The help opens right after. */
  onPressContactSupport: () => void;
}

/** For a purchase that no other number can help. */
export function ErrorPage({
  title,
  description,
  onPressGoToShop,
  onPressContactSupport,
}: ErrorPageProps) {
  const { t } = useTranslation();
  return (
    <GenericErrorModal
      icon={<Image source={Failed} resizeMode="contain" style={styles.picture} />}
      title={title}
      subtitle={description}
      customButtons={
        <>
          <ButtonV2
            fullWidth
            size={ButtonSize.Large}
            title={t('error.generic.button.goToShop')}
            onPress={onPressGoToShop}
          />
          <SupportButtons onSupport={onPressContactSupport} />
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  picture: { width: scale(240), height: scale(240), marginBottom: scale(32) },
});
