/*
 * Lays out a full-height modal for a step that needs a choice: a title with a way back, the line
 * concerned, the caller's own controls and a confirm button. It keeps no state. The caller passes
 * the choice in as `children` and unlocks the button by supplying `onConfirm`.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { formatPhoneNumber, type useManageAccountLogic } from 'tavro_library';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { LinePicture } from '../../../components/UI/LinePicture/LinePicture';
import { Modal } from '../../../components/UI/Modal/Modal';
import { NavigationHeaderTitle } from '../../../components/UI/NavigationHeaderTitle/NavigationHeaderTitle';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import { createStyles, scale, useStyles } from '../../../theme';

/**
 * Taken from the hook's return type, so the requests below follow the hook without a second
 * definition.
 */
type Logic = ReturnType<typeof useManageAccountLogic>;

interface PickerModalProps {
  /**
   * Either kind of request fits, and `NonNullable` rules out the state in which none is open. Only
   * fields that both kinds have can be destructured below; one that exists on a single kind fails
   * to compile.
   */
  request: NonNullable<Logic['requestNumberPicker'] | Logic['requestChangeUserRoles']>;
  /**
   * Given to the header as its `customBack`, so the caller decides what going back undoes.
   */
  onBack: () => void;
  /** Nothing until there is a choice. */
  onConfirm: (() => void) | undefined;
  /** What is chosen from. */
  children: ReactNode;
}

/** Asks for something that the way of a line depends on. */
export function PickerModal({
  request: { title, subtitle, alias, msisdn, role, button },
  onBack,
  onConfirm,
  children,
}: PickerModalProps) {
  // The insets are added to the page's own padding, as no `SafeArea` is around the content here.
  // With a top inset of 47 and `scale(10)` giving 10, the content starts at 57.
  const { top, bottom } = useInsets();
  const drawn = useStyles(styles);
  // `handled` lets a press on the button count while the keyboard is open; by default the first
  // tap outside a field would only close the keyboard.
  return (
    <Modal isVisible height={100} accessibilityLabel={subtitle}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          drawn.content,
          { paddingTop: top + scale(10), paddingBottom: bottom + scale(20) },
        ]}
      >
        <NavigationHeaderTitle title={title} subtitle={subtitle} customBack={onBack} />
        <View style={drawn.line}>
          <LinePicture msisdn={msisdn} size={80} style={drawn.picture} />
          {alias ? (
            <Typography type={TypographyType.P1} bold style={drawn.name}>
              {alias}
            </Typography>
          ) : null}
          {role ? (
            <Typography type={TypographyType.L3} bold uppercase style={drawn.role}>
              {role}
            </Typography>
          ) : null}
          <Typography type={TypographyType.P1} style={drawn.number}>
            {formatPhoneNumber(msisdn, false)}
          </Typography>
        </View>
        {children}
        <View style={drawn.foot}>
          <Button title={button} disabled={!onConfirm} onPress={onConfirm} />
        </View>
      </ScrollView>
    </Modal>
  );
}

/**
 * `content` and `foot` both grow, so on a short page the button sits at the bottom. Once the
 * content is taller than the screen there is nothing left to grow into, and the button follows the
 * content as it scrolls.
 */
const styles = createStyles(({ manageNumber }) => ({
  content: { flexGrow: 1, gap: scale(24), paddingHorizontal: scale(30) },
  line: { alignItems: 'center', gap: scale(4) },
  picture: { marginBottom: scale(8) },
  name: { color: manageNumber.name },
  role: { color: manageNumber.type },
  number: { color: manageNumber.number },
  foot: { flexGrow: 1, justifyContent: 'flex-end', alignItems: 'center' },
}));
