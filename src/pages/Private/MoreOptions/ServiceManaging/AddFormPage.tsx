/*
 * Frames a form that adds to a service list, with a header above it and a continue button below.
 * The form comes in as children and keeps its own state. Through onContinue it supplies both the
 * handler of the button and, by leaving it undefined, the reason to disable it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ServiceManagementTabEnum } from 'tavro_library';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { KeyboardAvoidingView } from '../../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { NavigationHeaderTitle } from '../../../../components/UI/NavigationHeaderTitle/NavigationHeaderTitle';
import { SafeArea } from '../../../../components/UI/SafeArea/SafeArea';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';
import { BottomBar } from '../BottomBar';

interface AddFormPageProps {
  title: string;
  /** Followed by the name of the list. */
  subtitle: string;
  /**
   * Becomes part of a text key, so each value needs a title under that path.
   */
  listType: ServiceManagementTabEnum;
  goBack: () => void;
  /** Nothing while nothing has changed. */
  onContinue: (() => void) | undefined;
  children: ReactNode;
}

/** The frame of the forms that put something on a list. */
export function AddFormPage({
  title,
  subtitle,
  listType,
  goBack,
  onContinue,
  children,
}: AddFormPageProps) {
  const { t } = useTranslation();
  // The BottomBar lies inside the KeyboardAvoidingView, so the room made for the keyboard counts
  // for the button as well as the form.
  return (
    <SafeArea insets={['top', 'right', 'left']}>
      <KeyboardAvoidingView>
        <View style={styles.header}>
          <NavigationHeaderTitle
            sameLine
            title={title}
            subtitle={`${subtitle} ${t(`manage.account.corvel.manage.${listType}.title`)}`}
            customBack={goBack}
          />
        </View>
        <View style={styles.content}>{children}</View>
        <BottomBar>
          <Button
            title={t('manage.account.serviceManagement.continue')}
            disabled={!onContinue}
            onPress={onContinue}
          />
        </BottomBar>
      </KeyboardAvoidingView>
    </SafeArea>
  );
}

/**
 * The content takes the height that is left and so holds the bar at the bottom. It has no side
 * padding, so a form brings its own.
 */
const styles = StyleSheet.create({
  header: { paddingTop: scale(20), paddingHorizontal: scale(20) },
  content: { flex: 1 },
});
