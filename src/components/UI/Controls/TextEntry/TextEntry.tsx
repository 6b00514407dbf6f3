import { useEffect, useState, type Ref } from 'react';
import { Platform, TextInput, type TextInputProps } from 'react-native';
import { isRightToLeft } from '../../../../platform/direction';
import { alignText } from '../../../../theme';

interface TextEntryProps extends TextInputProps {
  ref?: Ref<TextInput>;
}

/**
 * The text element of every field; texts start where their line does.
 *
 * In an overlay the owner's answer to a typed letter comes one drawing late. A phone's text field would
 * already put the old text back, and the cursor with it, so the typed text stands in until then.
 */
export function TextEntry({ value, onChangeText, style, ...props }: TextEntryProps) {
  const [typed, setTyped] = useState<string>();
  useEffect(() => {
    // What the owner hasn't taken over by now, it has refused.
    // eslint-disable-next-line react-hooks/set-state-in-effect
    setTyped(undefined);
  }, [typed]);

  // Android's text fields alone know no start, only left and right.
  const start = Platform.OS === 'android' && isRightToLeft() ? 'right' : alignText('left');

  return (
    <TextInput
      {...props}
      value={typed ?? value}
      onChangeText={(text) => {
        setTyped(text);
        onChangeText?.(text);
      }}
      style={[{ textAlign: start }, style]}
    />
  );
}
