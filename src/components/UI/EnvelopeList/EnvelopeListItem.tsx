/*
 * Draws one row of the history and, when its button is pressed, the extra content below the main
 * content. Opening shows that content at once and starts the fetch beside it; a loader stands in
 * for the arrow until the fetch ends. The fetched result is not used here, only whether it
 * succeeded, so the extra content has to get its data by another way. A failed fetch closes the
 * row again.
 */
import { memo, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { useNewest } from 'tavro_library';
import { ArrowIcon } from '../../../assets';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';
import { Loader } from '../../UI-V2/Loader/Loader';
import { Touchable } from '../Controls/Touchable/Touchable';
import { TintedPicture } from '../TintedPicture/TintedPicture';

/**
 * The exported row is memoised and compares its props shallowly: functions that are made anew on
 * every render of the parent cause every row to draw again.
 */
export interface EnvelopeListItemProps<Item> {
  item: Item;
  /** Draws what is always in sight. */
  renderContent: (item: Item) => ReactNode;
  /** Draws what an open row shows besides; without it no row can be opened. */
  renderExtraContent?: ((item: Item) => ReactNode) | undefined;
  /** The row was opened or closed. */
  onExpandItem?: ((isOpen: boolean, item: Item) => void) | undefined;
  /** Loads what an opened row shows; the row closes again when it rejects. */
  onFetchDetailItem?: ((id: string) => Promise<unknown>) | undefined;
  /** Whether this row can be opened. */
  shouldShowArrow?: boolean;
  hasLightBackground: boolean;
}

function Row<Item extends object>({
  item,
  renderContent,
  renderExtraContent,
  onExpandItem,
  onFetchDetailItem,
  shouldShowArrow = false,
  hasLightBackground,
}: EnvelopeListItemProps<Item>) {
  const { t } = useTranslation();
  const { row, lightRow, room, button, arrow, turned } = useStyles(styles);
  const { dropdown } = useTheme().theme;
  const [isOpen, setIsOpen] = useState(false);
  const [isFetching, setIsFetching] = useState(false);
  const startFetch = useNewest();

  // An id of 7 is passed on as "7". Errors end here, which is why the caller need not wait for the
  // promise.
  const fetchDetails = async () => {
    if (!onFetchDetailItem) return;
    // A row can be closed and opened again while its first fetch still runs. The check keeps that
    // older fetch from closing the row or removing the loader, which by then belong to the newer
    // one.
    const isNewest = startFetch();
    setIsFetching(true);
    try {
      await onFetchDetailItem('id' in item ? String(item.id) : '');
    } catch {
      // This closing is not passed on to onExpandItem, which hears only of presses.
      if (isNewest()) setIsOpen(false);
    }
    if (isNewest()) setIsFetching(false);
  };
  // isOpen keeps the value of this render throughout, so !isOpen is the new state in the first two
  // calls, and the last condition holds only on opening. Nothing is remembered between openings:
  // each one fetches again.
  const toggle = () => {
    setIsOpen(!isOpen);
    onExpandItem?.(!isOpen, item);
    if (!isOpen) void fetchDetails();
  };

  return (
    <View style={[row, hasLightBackground && lightRow]}>
      <View style={room}>
        {renderContent(item)}
        {isOpen && renderExtraContent?.(item)}
      </View>
      {shouldShowArrow && renderExtraContent && (
        <Touchable
          label={t(isOpen ? 'historyPage.row.close' : 'historyPage.row.open')}
          aria-expanded={isOpen}
          hitSlop={{ top: 12, bottom: 12, left: 25, right: 25 }}
          onPress={toggle}
          style={button}
        >
          {isFetching ? (
            <Loader style={arrow} />
          ) : (
            <TintedPicture
              source={ArrowIcon}
              tintColor={dropdown.text.closed}
              style={[arrow, isOpen && turned]}
            />
          )}
        </Touchable>
      )}
    </View>
  );
}

/** One row of the list; it keeps to itself whether it is open. */
export const EnvelopeListItem = memo(Row) as typeof Row;

/**
 * The light style follows the basic one in the row's style array and so replaces its background.
 */
const styles = createStyles(({ history: { details } }) => ({
  row: { marginBottom: scale(4), backgroundColor: details.itemOddBackground },
  lightRow: { backgroundColor: details.itemPairBackground },
  room: { paddingHorizontal: scale(30) },
  button: { alignSelf: 'center', paddingVertical: scale(12) },
  arrow: { width: scale(16), height: scale(16) },
  turned: { transform: [{ rotate: '180deg' }] },
}));
