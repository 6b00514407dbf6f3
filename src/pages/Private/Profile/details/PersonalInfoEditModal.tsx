/*
 * Edits one detail of the profile on a page of its own. The draft starts as the field's text and
 * lives here, while the field's type picks the editor: a date picker for DATE, a text field for
 * the rest. Both editors share one set of props with the draft, its setter, the failure state and
 * the save callback. Saving passes the field's id, the value and onClose on to
 * handleEditPersonalField, so closing after a save is left to that logic.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import {
  getCurrentAndRemainingAccounts,
  ProfileCategoryContentTypeEnum,
  SessionProviderRoleEnum,
  useAccountSession,
  type ProfileCategoryContent,
  type useProfileInformation,
} from 'tavro_library';
import { KeyboardAvoidingView } from '../../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { Spinner } from '../../../../components/UI/Spinner/Spinner';
import { useTranslation } from '../../../../texts';
import { ProfileEditAccount, ProfileEditModal } from '../ProfileEditModal';
import { ProfileDateEdit } from './ProfileDateEdit';
import { ProfileTextEdit } from './ProfileTextEdit';

type ProfileLogic = ReturnType<typeof useProfileInformation>;

interface PersonalInfoEditModalProps extends Pick<
  ProfileLogic,
  'handleEditPersonalField' | 'handleResetError'
> {
  /** Key of the heading. */
  title: string;
  /** What is changed. */
  field: ProfileCategoryContent;
  /**
   * True while a change is being saved: a spinner is shown and the page refuses to close.
   */
  isLoading: boolean;
  hasError: boolean;
  onClose: () => void;
}

/** Guests have no role in an account. */
const roleLabels: Partial<Record<SessionProviderRoleEnum, string>> = {
  [SessionProviderRoleEnum.ADMIN]: 'manage.account.number.role.admin',
  [SessionProviderRoleEnum.USER]: 'manage.account.number.role.user',
};

/** The page on which one detail of the profile is changed. */
export function PersonalInfoEditModal({
  title,
  field,
  handleEditPersonalField,
  isLoading,
  onClose,
  ...failure
}: PersonalInfoEditModalProps) {
  const { t } = useTranslation();
  const { session, accountDataList } = useAccountSession();
  // What the page itself holds begins anew once a notice has led away from it.
  const [text, setText] = useState(field.text);
  const { currentAccount } = getCurrentAndRemainingAccounts(accountDataList, session);
  // The role comes from the subscription of the account in view; if none matches, the role of the
  // session itself is used.
  const line = session.accountSubscriptions.find(({ id }) => id === currentAccount?.id);
  // A role without an entry in roleLabels gives undefined, and then nothing is translated or shown
  // as a role.
  const roleLabel = roleLabels[(line ?? session).role];
  // Has to be spread after the field in the text editor: both contain text, and the later one, the
  // draft, must win, or typing would not show.
  const form = {
    ...failure,
    text,
    onChange: setText,
    // Takes the value from the editor instead of reading the draft, because the date editor saves
    // its date newly formatted.
    onSave: (value: string) => void handleEditPersonalField(field.id, value, onClose),
  };
  // Spreading false adds no props, so ProfileEditAccount gets the account's members only if
  // isAccount is exactly false; otherwise it gets the role alone.
  return (
    <ProfileEditModal
      title={t(title)}
      subtitle={t('profile.editLabel') + t(field.title ?? '')}
      onClose={() => {
        if (!isLoading) onClose();
      }}
    >
      <KeyboardAvoidingView>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <ProfileEditAccount
            {...(currentAccount?.isAccount === false && currentAccount)}
            role={roleLabel && t(roleLabel)}
          />
          {field.type === ProfileCategoryContentTypeEnum.DATE ? (
            <ProfileDateEdit {...form} />
          ) : (
            <ProfileTextEdit {...field} {...form} />
          )}
        </ScrollView>
      </KeyboardAvoidingView>
      {isLoading && <Spinner />}
    </ProfileEditModal>
  );
}

/**
 * Lets short content fill the scroll view; without it the foot of DetailForm would have no spare
 * height to grow into.
 */
const styles = StyleSheet.create({ content: { flexGrow: 1 } });
