import { useState } from 'react';
import { Image, ScrollView, View } from 'react-native';
import {
  ButtonStyleEnum,
  ServiceManagemenEnabledActionEnum,
  type ServiceListItem,
} from 'tavro_library';
import { PlusIcon } from '../../../../assets';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { FeedbackOverlay } from '../../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';
import { ItemTexts } from './ItemTexts';
import { ServiceManagementEmptyComponent } from './ServiceManagementEmptyComponent';

interface ServiceManagingListProps {
  items: readonly ServiceListItem[];
  onRemoveItem: (id: string) => void;
  header?: { title: string; actionTitle: string };
  /** Opens a form to add something; without it nothing can be added from here. */
  setServiceManagmentEnabledAction?: (form: ServiceManagemenEnabledActionEnum) => void;
}

const { COUNTRY, NUMBER } = ServiceManagemenEnabledActionEnum;

/** What is on a list of the call control. */
export function ServiceManagingList({
  items,
  onRemoveItem,
  header,
  setServiceManagmentEnabledAction: openForm,
}: ServiceManagingListProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  const [isChoosing, setIsChoosing] = useState(false);
  const remove = t('manage.account.serviceManagement.list.remove');
  return (
    <>
      {header && openForm && (
        <View style={drawn.header}>
          <Typography type={TypographyType.P1} bold role="heading" align="left" style={drawn.title}>
            {header.title}
          </Typography>
          <Touchable
            label={header.actionTitle}
            onPress={() => setIsChoosing(true)}
            style={drawn.add}
          >
            <Image source={PlusIcon} resizeMode="contain" style={drawn.plus} />
            <Typography type={TypographyType.P2} bold>
              {header.actionTitle}
            </Typography>
          </Touchable>
        </View>
      )}
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={drawn.list}
      >
        {items.map(({ id, value, description }) => (
          <View key={id} style={drawn.item}>
            <ItemTexts value={value} description={description} />
            <Touchable
              label={`${remove}: ${value}`}
              onPress={() => onRemoveItem(id)}
              style={drawn.remove}
            >
              <Typography type={TypographyType.L3}>{remove}</Typography>
            </Touchable>
          </View>
        ))}
        {items.length === 0 && openForm && (
          <ServiceManagementEmptyComponent
            onAddNumbers={() => openForm(NUMBER)}
            onAddCountries={() => openForm(COUNTRY)}
          />
        )}
      </ScrollView>
      {isChoosing && openForm && (
        <FeedbackOverlay
          isVisible
          darkerBackdrop
          alignRow
          message={t('manage.account.serviceManamement.list.add.selectType')}
          buttons={[
            {
              label: t('manage.account.serviceManamement.list.add.select.country'),
              variant: ButtonStyleEnum.Tertiary,
              action: () => openForm(COUNTRY),
            },
            {
              label: t('manage.account.serviceManamement.list.add.select.number'),
              variant: ButtonStyleEnum.Primary,
              action: () => openForm(NUMBER),
            },
          ]}
          onClose={() => setIsChoosing(false)}
        />
      )}
    </>
  );
}

const styles = createStyles(({ serviceManaging: { manageList } }) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scale(12),
    paddingHorizontal: scale(20),
  },
  title: { flexShrink: 1 },
  add: { flexDirection: 'row', alignItems: 'center', gap: scale(8), minHeight: scale(44) },
  plus: { width: scale(14), height: scale(14), tintColor: manageList.listAddButtonColor },
  list: { flexGrow: 1, paddingHorizontal: scale(20), paddingBottom: scale(20) },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    minHeight: scale(64),
    paddingVertical: scale(10),
    borderBottomWidth: 1,
    borderBottomColor: manageList.listItemBorder,
  },
  remove: {
    justifyContent: 'center',
    minHeight: scale(36),
    paddingHorizontal: scale(14),
    borderWidth: 1,
    borderRadius: scale(18),
    borderColor: manageList.removeButtonBorder,
  },
}));
