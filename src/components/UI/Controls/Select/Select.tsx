import { type ReactElement, type ReactNode } from 'react';
import { FlatList, View, type ImageSourcePropType } from 'react-native';
import { createStyles, Metrics, scale, useStyles } from '../../../../theme';
import { Overlay } from '../../../overlay/Overlay';
import { useInsets } from '../../../UI-V2/InsetsContainer/useInsets';
import { TopNavigation } from '../../../UI-V2/TopNavigation/TopNavigation';

export interface SelectOption {
  id: string;
  name: string;
}

interface SelectProps<Option extends SelectOption> {
  /** What opens the list, drawn in place. */
  children?: ReactNode;
  isOpen?: boolean;
  dropdownOptions: readonly Option[];
  renderItem: (option: Option) => ReactElement | null;
  /** The button of the top bar was pressed; nothing else closes the list. */
  handleClose?: (() => void) | undefined;
  /** Title of the list. */
  headerLabel?: string | undefined;
  /** A picture in place of the back arrow. */
  headerIcon?: ImageSourcePropType | undefined;
  hideHeader?: boolean;
  /** Drawn between the top bar and the options. */
  renderSearch?: (() => ReactNode) | undefined;
  /** Drawn above the first option, and scrolls with it. */
  headerComponent?: ReactElement | undefined;
  /** Draws a line between two options. */
  shouldRenderDivider?: boolean;
}

/** A list of options over the whole screen. */
export function Select<Option extends SelectOption>({
  children,
  isOpen = false,
  dropdownOptions,
  renderItem,
  handleClose,
  headerLabel,
  headerIcon,
  hideHeader = false,
  renderSearch,
  headerComponent,
  shouldRenderDivider = false,
}: SelectProps<Option>) {
  const { top, bottom } = useInsets();
  const { page, search, list, end, divider } = useStyles(styles);
  return (
    <>
      {children}
      <Overlay isVisible={isOpen} placement="fill" avoidKeyboard label={headerLabel}>
        <View style={[page, { paddingTop: top }]}>
          {!hideHeader && (
            <TopNavigation title={headerLabel} iconSource={headerIcon} onBackPress={handleClose} />
          )}
          {renderSearch && <View style={search}>{renderSearch()}</View>}
          <FlatList
            data={dropdownOptions}
            keyExtractor={({ id, name }) => id + name}
            renderItem={({ item }) => renderItem(item)}
            ListHeaderComponent={headerComponent}
            ItemSeparatorComponent={shouldRenderDivider ? () => <View style={divider} /> : null}
            // The press that chooses must not be spent on closing the keyboard.
            keyboardShouldPersistTaps="handled"
            keyboardDismissMode="on-drag"
            style={list}
            contentContainerStyle={[end, { marginBottom: bottom }]}
          />
        </View>
      </Overlay>
    </>
  );
}

const styles = createStyles((theme) => ({
  page: { flex: 1, backgroundColor: theme.modal.modalAltBackground },
  search: { width: '100%', marginBottom: scale(20) },
  list: { flex: 1, width: '100%' },
  end: { paddingBottom: scale(20) },
  divider: {
    alignSelf: 'center',
    width: Metrics.screen.width * 0.9,
    height: scale(1),
    marginTop: scale(4),
    backgroundColor: theme.actionList.divider,
  },
}));
