import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { createSingleLayer } from '@/common/component/layers/createSingleLayer';
import { MaskPressArea } from '@/common/component/press/MaskPressArea';
import { OpeningShield } from '@/common/component/press/SecondTapShield';
import { color } from '@/common/style/color';
import { safeArea } from '@/common/style/safeArea';
import { SearchNamePanel, type SearchNamePanelProps } from './SearchNamePanel';

export interface SearchOverlayOptions {
  /** The recommended keywords; a missing one leaves its place empty. */
  data?: readonly (string | undefined)[];
  placeholder?: string;
  /** Stands under the keywords. */
  extra?: ReactNode;
}

/** A family of keyword overlays, of which one at most is open. Navigation underneath doesn't close it. */
export function createSearchOverlay() {
  const overlay = createSingleLayer('sheet');

  const hiddenSearchNameList = (): void => {
    overlay.hide();
  };

  /** Asks for a keyword. Leaving the overlay without one doesn't call back. */
  const showSearchModal = (
    { data = [], placeholder, extra }: SearchOverlayOptions,
    callback?: (keyword: string) => void,
  ): void => {
    const { close } = overlay.show(
      <SearchOverlay
        data={data}
        placeholder={placeholder}
        extra={extra}
        cancel={hiddenSearchNameList}
        onSearch={(keyword) => {
          // The callback may open the next overlay.
          callback?.(keyword);
          close();
        }}
      />,
    );
  };

  return { showSearchModal, hiddenSearchNameList };
}

function SearchOverlay({ extra, ...panel }: SearchNamePanelProps & { extra?: ReactNode }) {
  return (
    <View accessibilityViewIsModal style={styles.screen}>
      <View style={styles.panel}>
        <SearchNamePanel {...panel} />
        {extra}
      </View>
      <MaskPressArea testID="search-mask" style={styles.rest} onPress={panel.cancel} />
      {/* 取消 lies where the search icon did. */}
      <OpeningShield />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  panel: { paddingTop: safeArea.top, backgroundColor: color.background_white_common },
  rest: { flex: 1 },
});
