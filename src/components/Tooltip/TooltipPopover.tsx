import { Popover, type PopoverProps } from '../overlay/Popover';
import { TOOLTIP_COLOR, TooltipContent, type TooltipContentProps } from './TooltipContent';

type TooltipPopoverProps = TooltipContentProps &
  Pick<PopoverProps, 'isVisible' | 'children' | 'from' | 'offset'>;

/** A hint above the screen that points at what it explains, and lets everything be used meanwhile. */
export const TooltipPopover = ({ title, description, ...place }: TooltipPopoverProps) => (
  <Popover
    {...place}
    isTooltip
    pointerColor={TOOLTIP_COLOR}
    content={<TooltipContent title={title} description={description} />}
  />
);
