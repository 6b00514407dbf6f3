import { type ReactNode } from 'react';
import { FlatList, View } from 'react-native';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';
import { Overlay } from '../../overlay/Overlay';
import { Spinner } from '../../UI/Spinner/Spinner';
import { useInsets } from '../InsetsContainer/useInsets';
import { ListItem, type ListItemData } from '../List/ListItem/ListItem';
import { TopNavigation } from '../TopNavigation/TopNavigation';
import { TypographyTypeV2, TypographyV2, TypographyWeight } from '../Typography/Typography';

interface InfoModalProps {
  title: string;
  /** A second line under the title. */
  subtitle?: string | undefined;
  /** Two of them may have the same id. */
  items: readonly ListItemData[];
  onClose: () => void;
  /** Turns the spinner while there are no items. */
  isLoading?: boolean;
}

/** All about one thing, in a list over the whole screen. It is open for as long as it is drawn. */
export function InfoModal({ title, subtitle, items, onClose, isLoading = false }: InfoModalProps) {
  const { top, bottom } = useInsets();
  const { panel, list, row } = useStyles(styles);
  return (
    <Overlay
      placement="fill"
      motion="push"
      backdropOpacity={0}
      label={title}
      onBack={onClose}
      onBackdropPress={onClose}
      onPageLeft={onClose}
    >
      <View style={[panel, { paddingTop: top, paddingBottom: bottom }]}>
        <FlatList
          data={items}
          keyExtractor={({ id }, position) => `${id}${position}`}
          renderItem={({ item, index }) => (
            <View style={row}>
              <ListItem item={item} showDivider={index < items.length - 1} />
            </View>
          )}
          ListHeaderComponent={
            <TopNavigation title={title} subtitle={subtitle} onBackPress={onClose} />
          }
          showsVerticalScrollIndicator={false}
          contentContainerStyle={list}
        />
        {isLoading && items.length === 0 && <Spinner bottomInset={bottom} />}
      </View>
    </Overlay>
  );
}

/** What a row of the panel is about. */
export function ListItemInfoTitle({ children }: { children: ReactNode }) {
  const { text } = useTheme().theme.V2;
  return (
    <TypographyV2
      type={TypographyTypeV2.CaptionL}
      weight={TypographyWeight.Medium}
      style={{ color: text.secondary, textTransform: 'uppercase' }}
    >
      {children}
    </TypographyV2>
  );
}

export const ListItemInfoDescription = ({ children }: { children: ReactNode }) => (
  <TypographyV2 type={TypographyTypeV2.BodyL}>{children}</TypographyV2>
);

const styles = createStyles(({ V2 }) => ({
  panel: { flex: 1, backgroundColor: V2.background.surface.primary },
  list: { paddingVertical: scale(16) },
  row: { paddingHorizontal: scale(16) },
}));
