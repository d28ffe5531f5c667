import { type ReactNode, useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { useLatest } from '@/core/useLatest';
import { MaskPressArea } from '../press/MaskPressArea';
import { PopupContainer, type PopupContainerProps } from './PopupContainer';

interface FilterSheetProps extends Pick<PopupContainerProps, 'title' | 'autoScroll' | 'bodyStyle'> {
  onClose: () => void;
  children: ReactNode;
}

/** What a list is filtered by, for a layer of its own (`useLayer`): it shows also what arrives while it is open. */
export function FilterSheet({ onClose, children, ...body }: FilterSheetProps) {
  // The sheet would slide in again with another function.
  const latestClose = useLatest(onClose);
  const closer = useCallback(() => () => latestClose.current(), []);
  return (
    <MaskPressArea testID="filter-mask" style={styles.mask} onPress={onClose}>
      <PopupContainer title="筛选" closer={closer} {...body}>
        {children}
      </PopupContainer>
    </MaskPressArea>
  );
}

const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)', overflow: 'hidden' },
});
