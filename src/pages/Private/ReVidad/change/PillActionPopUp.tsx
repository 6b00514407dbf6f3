import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Overlay } from '../../../../components/overlay/Overlay';
import type { Rectangle } from '../../../../components/overlay/Popover';
import { isRightToLeft } from '../../../../platform/direction';

/** On which side of a pill its bubble stands, when the line starts at the left. */
export enum ContentDirections {
  LEFT,
  RIGHT,
}

interface PillActionPopUpProps {
  isPopUpOpen: boolean;
  onClose: () => void;
  infoDirection: ContentDirections;
  /** What a screen reader calls it. */
  label: string;
  /** The bubble with its arrow. */
  contentToShowInside: ReactNode;
  /** The pill, which is drawn again above the dimmed page. */
  children: ReactNode;
}

const EDGE = 10;

/** Lifts a pill out of the page, with a bubble beside it. */
export function PillActionPopUp({
  isPopUpOpen,
  onClose,
  infoDirection,
  label,
  contentToShowInside,
  children,
}: PillActionPopUpProps) {
  const pill = useRef<View>(null);
  const window = useWindowDimensions();
  const [place, setPlace] = useState<Rectangle>();
  useEffect(() => {
    if (!isPopUpOpen) return;
    pill.current?.measureInWindow((x, y, width, height) => setPlace({ x, y, width, height }));
    // The page may have scrolled when it opens again.
    return () => setPlace(undefined);
  }, [isPopUpOpen]);

  const { x, y, width } = place ?? { x: 0, y: 0, width: 0 };
  const fromRight = window.width - x - width;
  // Measured places count from the left.
  const [fromStart, fromEnd] = isRightToLeft() ? [fromRight, x] : [x, fromRight];
  const isBefore = infoDirection === ContentDirections.LEFT;
  const copy = <View style={{ width }}>{children}</View>;
  return (
    <>
      <View ref={pill} collapsable={false}>
        {children}
      </View>
      <Overlay
        isVisible={isPopUpOpen}
        placement="fill"
        motion="fade"
        duration={100}
        backdropOpacity={0.5}
        label={label}
        onBack={onClose}
        onBackdropPress={onClose}
      >
        <View
          pointerEvents="box-none"
          style={[
            styles.row,
            { marginTop: y },
            isBefore
              ? { marginStart: EDGE, marginEnd: fromEnd }
              : { marginStart: fromStart, marginEnd: EDGE },
            !place && styles.unseen,
          ]}
        >
          {!isBefore && copy}
          {contentToShowInside}
          {isBefore && copy}
        </View>
      </Overlay>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  // Drawn before its place is known.
  unseen: { opacity: 0 },
});
