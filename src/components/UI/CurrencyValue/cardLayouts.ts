/*
 * Tests a card's layout against single enum members; an undefined layout matches none, so optional
 * props can be passed directly.
 */
import { CardLayoutContainerEnum } from 'tavro_library';

type Layout = CardLayoutContainerEnum | undefined;

export const isLargeCard = (layout: Layout) => layout === CardLayoutContainerEnum.LARGE;
export const isListCard = (layout: Layout) => layout === CardLayoutContainerEnum.LIST;
export const isSmallCard = (layout: Layout) => layout === CardLayoutContainerEnum.SMALL;
