import { type ComponentProps } from 'react';
import { scale } from '../../../../../theme';
import { Icon } from '../../../Icon/Icon';
import { Touchable } from '../../Touchable/Touchable';

type IconButtonProps = ComponentProps<typeof Icon> & {
  onPress?: (() => void) | undefined;
  /** What a screen reader calls the button. */
  accessibilityLabel: string | undefined;
};

/** An icon that can be pressed; all but the two properties above belong to the icon. */
export function IconButton({ onPress, accessibilityLabel, ...icon }: IconButtonProps) {
  const size = scale(icon.size);
  return (
    <Touchable
      label={accessibilityLabel}
      onPress={onPress}
      drawnSize={{ width: size, height: size }}
      style={{
        alignItems: 'center',
        justifyContent: 'center',
        minWidth: SMALLEST,
        minHeight: SMALLEST,
        maxWidth: size,
        maxHeight: size,
      }}
    >
      <Icon {...icon} />
    </Touchable>
  );
}

const SMALLEST = scale(10);
