import { useState } from 'react';
import { FlatList, Image, View } from 'react-native';
import { CheckIcon, SearchIcon } from '../../../../assets';
import { ErrorWarning } from '../../../../components/UI/Controls/Input/ErrorWarning';
import { Input } from '../../../../components/UI/Controls/Input/Input';
import { InputIcon } from '../../../../components/UI/Controls/Input/InputIcon';
import { InputVariants } from '../../../../components/UI/Controls/Input/inputLook';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { createStyles, scale, useStyles } from '../../../../theme';
import { ItemTexts } from './ItemTexts';

interface SelectItem {
  id: string;
  /** Also what is searched in. */
  value: string;
  description?: string;
  isActive: boolean;
}

interface ListSelectGenericProps {
  placeholder: string;
  items: readonly SelectItem[];
  onPressItem: (id: string) => void;
  /** Nothing more can be ticked. */
  disabled: boolean;
  errorMessage?: string | undefined;
}

/** A long list to tick things in, with a search. */
export function ListSelectGeneric({
  placeholder,
  items,
  onPressItem,
  disabled,
  errorMessage,
}: ListSelectGenericProps) {
  const [search, setSearch] = useState('');
  const drawn = useStyles(styles);
  const wanted = search.toLowerCase();
  return (
    <>
      <View style={drawn.head}>
        <View style={drawn.search}>
          <Input
            name="listGenericSearch"
            value={search}
            onChange={({ value }) => setSearch(value)}
            variant={InputVariants.SIMPLE}
            placeholder={placeholder}
            rightElement={<InputIcon source={SearchIcon} />}
          />
        </View>
        {errorMessage && <ErrorWarning showIcon errorMessage={errorMessage} />}
      </View>
      <FlatList
        data={items.filter(({ value }) => value.toLowerCase().includes(wanted))}
        // A country can have several calling codes, each with a row.
        keyExtractor={({ id, description }) => `${id}${description}`}
        renderItem={({ item }) => (
          <SelectRow item={item} disabled={disabled} onPress={() => onPressItem(item.id)} />
        )}
        windowSize={5}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={drawn.list}
      />
    </>
  );
}

interface SelectRowProps {
  item: SelectItem;
  disabled: boolean;
  onPress: () => void;
}

function SelectRow({ item: { value, description, isActive }, disabled, onPress }: SelectRowProps) {
  const drawn = useStyles(styles);
  const isDisabled = disabled && !isActive;
  return (
    <Touchable
      role="checkbox"
      aria-checked={isActive}
      label={value}
      disabled={isDisabled}
      onPress={onPress}
      style={[drawn.row, isDisabled && drawn.disabled]}
    >
      <ItemTexts value={value} description={description} />
      <View style={[drawn.box, isActive && drawn.ticked]}>
        {isActive && <Image source={CheckIcon} resizeMode="contain" style={drawn.tick} />}
      </View>
    </Touchable>
  );
}

const styles = createStyles(({ input, serviceManaging: { manageList } }) => ({
  head: { gap: scale(10), paddingHorizontal: scale(20), paddingBottom: scale(10) },
  search: { borderRadius: scale(12), backgroundColor: input.filledBackground },
  list: { paddingHorizontal: scale(20), paddingBottom: scale(20) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    minHeight: scale(64),
    paddingVertical: scale(10),
    borderBottomWidth: 1,
    borderBottomColor: manageList.listItemBorder,
  },
  disabled: { opacity: 0.5 },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(24),
    height: scale(24),
    borderWidth: 1,
    borderRadius: scale(4),
    // The colour meant for it is too faint to be seen.
    borderColor: manageList.listItemDescription,
    backgroundColor: manageList.checkboxEmptyBackground,
  },
  ticked: {
    borderColor: manageList.checkboxFilledBackground,
    backgroundColor: manageList.checkboxFilledBackground,
  },
  tick: { width: scale(14), height: scale(14), tintColor: manageList.checkboxTickColor },
}));
