import { PopoverMenu, type PopoverMenuProps } from '@/common/component/popover/PopoverMenu';

/** A white bubble menu on the element that it wraps. */
export const MemoPopoverMenu = (props: Omit<PopoverMenuProps, 'theme'>) => (
  <PopoverMenu {...props} theme="white" />
);
