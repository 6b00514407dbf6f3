/*
 * Draws one used item as a row with its type, time and origin number, and a button that opens a
 * modal with the full details. The row itself remembers whether the modal is open and mounts it
 * only then, so closed rows don't prepare their details. Its exported height must agree with the
 * styles below, because the section list places rows by it without measuring them.
 */
import { memo, useState } from 'react';
import { View } from 'react-native';
import {
  ButtonType,
  getHistoryModalProps,
  groupPhoneNumber,
  mapHistoryListItems,
  type UsageHistoryItem,
} from 'tavro_library';
import { ChevronLeftIcon, IconSetChevronRight } from '../../../../assets';
import { ButtonV2 } from '../../../../components/UI-V2/Button/Button';
import {
  InfoModal,
  ListItemInfoDescription,
  ListItemInfoTitle,
} from '../../../../components/UI-V2/InfoModal/InfoModal';
import { TypographyTypeV2, TypographyV2 } from '../../../../components/UI-V2/Typography/Typography';
import { isRightToLeft } from '../../../../platform/direction';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { TypeIcon } from '../HistoryRow';
import { ContentType, getColorFromProps, getTitleColor } from '../itemLooks';

/**
 * The row is memoised, so these props are compared shallowly: an item changed in place wouldn't be
 * drawn again, only a new object would.
 */
interface HistoryListItemProps {
  item: UsageHistoryItem;
  /**
   * The section list sets it for every second row, counting from each heading: the first row is
   * plain, the second highlighted.
   */
  hasBackgroundColor: boolean;
  /** As high as it needs to be, when not given. */
  height?: number | undefined;
}

/** One thing that was used, with a button that tells all about it. */
export const HistoryListItem = memo(function HistoryListItem({
  item,
  hasBackgroundColor,
  height,
}: HistoryListItemProps) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { row, highlighted, line, side, number, secondary } = useStyles(styles);
  // Belongs to this mounted row alone, so it is lost when the list unmounts the row far out of
  // view.
  const [areDetailsOpen, setAreDetailsOpen] = useState(false);
  const { H6, Caption, ButtonM } = TypographyTypeV2;
  // Colours the type's icon and its label alike. The time uses the plain title colour instead, so
  // roaming or an outgoing call doesn't change it.
  const titleColor = getTitleColor(theme, item);

  // An undefined height lets the row grow with its content. A missing origin number becomes an
  // empty string before it is grouped, and the country is drawn only if there is one. The button's
  // chevron is swapped by hand for right-to-left layouts.
  return (
    <View style={[row, { height }, hasBackgroundColor && highlighted]}>
      <View style={line}>
        <View style={side}>
          <TypeIcon type={item.type} size={18} color={titleColor} />
          <TypographyV2 type={H6} style={{ color: titleColor }}>
            {item.typeLabel}
          </TypographyV2>
        </View>
        <View style={side}>
          <TypographyV2 type={Caption} style={secondary}>
            {t('historyPage.time.title')}
          </TypographyV2>
          <TypographyV2 type={H6} style={{ color: getColorFromProps({ theme, isTitle: true }) }}>
            {item.time}
          </TypographyV2>
        </View>
      </View>
      <View style={number}>
        <TypeIcon type={ContentType.NUMBEROUT} size={12} color={getColorFromProps({ theme })} />
        <TypographyV2 type={ButtonM}>{groupPhoneNumber(item.originPhoneNumber ?? '')}</TypographyV2>
        {item.originCountry && (
          <TypographyV2
            type={Caption}
            style={{ color: getColorFromProps({ theme, isDescription: true }) }}
          >
            {item.originCountry}
          </TypographyV2>
        )}
      </View>
      <ButtonV2
        buttonType={ButtonType.Tertiary}
        title={t('historyPage.buttons.moreDetails')}
        rightIcon={isRightToLeft() ? ChevronLeftIcon : IconSetChevronRight}
        onPress={() => setAreDetailsOpen(true)}
      />
      {areDetailsOpen && <UsageInfo item={item} onClose={() => setAreDetailsOpen(false)} />}
    </View>
  );
});

/**
 * The library decides the modal's own props and which details to list; this only wraps the titles
 * and descriptions in the modal's text components. Each description passes through
 * groupPhoneNumber, whatever it describes.
 */
function UsageInfo({ item, onClose }: { item: UsageHistoryItem; onClose: () => void }) {
  const { t } = useTranslation();
  return (
    <InfoModal
      {...getHistoryModalProps({ item, t })}
      items={mapHistoryListItems({ item, t }).map(({ id, title, description }) => ({
        id,
        title: <ListItemInfoTitle>{title}</ListItemInfoTitle>,
        description: (
          <ListItemInfoDescription>{groupPhoneNumber(description)}</ListItemInfoDescription>
        ),
        rightElement: <></>,
      }))}
      onClose={onClose}
    />
  );
}

/** With letters of the usual size. */
export const ROW_HEIGHT = scale(134);

/**
 * These sizes have to fit into ROW_HEIGHT. Of its 134 units, the vertical padding takes 10 + 20
 * and the two gaps between the three blocks 2 × 10, which leaves 84; the margin below the number
 * takes 6 more. So 78 remain for the top line, the number and the button. Anything added here
 * needs a larger ROW_HEIGHT too, or it won't fit at the fixed height.
 */
const styles = createStyles(({ V2 }) => ({
  row: {
    gap: scale(10),
    paddingTop: scale(10),
    paddingBottom: scale(20),
    paddingHorizontal: scale(30),
  },
  highlighted: { backgroundColor: V2.background.container.primary },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  side: { flexDirection: 'row', alignItems: 'center', gap: scale(5), flexShrink: 1 },
  number: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(5),
    marginBottom: scale(6),
    paddingStart: scale(5),
  },
  secondary: { color: V2.text.secondary },
}));
