/*
 * Binds the general SelectInput to nationalities: it keeps for itself whether the list is open,
 * while the choice belongs to the caller, who gets the id of an option through onChange and passes
 * the new selection back.
 */
import { useState } from 'react';
import type { ImageSourcePropType } from 'react-native';
import type { NationalityOption } from 'tavro_library';
import { SelectInput } from '../../../components/UI/Controls/SelectInput/SelectInput';

interface NationalitySelectProps {
  title: string;
  options: readonly NationalityOption[];
  /**
   * Undefined as long as nothing is chosen; the title also serves as placeholder.
   */
  selected: NationalityOption | undefined;
  onChange: (id: string) => void;
  disabled?: boolean;
  headerIcon?: ImageSourcePropType;
  shouldRenderSearch?: boolean;
}

/** Where the buyer comes from, chosen from a long list. */
export function NationalitySelect({
  title,
  options,
  selected,
  onChange,
  ...look
}: NationalitySelectProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <SelectInput
      {...look}
      dropdownOptions={options}
      selectedOption={selected}
      placeholder={title}
      headerLabel={title}
      shouldRenderDivider
      isOpen={isOpen}
      handleSelectStatus={setIsOpen}
      onOptionSelected={({ id }) => onChange(id)}
    />
  );
}
