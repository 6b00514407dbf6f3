export { DropdownHeader } from './DropdownHeader';
export { DropdownItem } from './DropdownItem';
export { DropdownSearch } from './DropdownSearch';
