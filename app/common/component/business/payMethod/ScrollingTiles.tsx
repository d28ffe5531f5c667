import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { SCROLLING_TILE_WIDTH, TILE_GAP, TILES_IN_VIEW } from './tileMetrics';

const STEP = bs.setWidth(SCROLLING_TILE_WIDTH + TILE_GAP).width;

interface ScrollingTilesProps {
  /** The place of the chosen tile, counted from 0. */
  chosen: number;
  children: ReactNode;
}

/** A row of more tiles than fit, and a bar that shows how far it is scrolled. */
export function ScrollingTiles({ chosen, children }: ScrollingTilesProps) {
  const row = useRef<ScrollView>(null);
  const [visible, setVisible] = useState(0);
  const [content, setContent] = useState(1);
  const offset = useRef(new Animated.Value(0)).current;

  // Once only: afterwards the user has the chosen tile in sight, or has scrolled away from it.
  const hasMoved = useRef(false);
  useEffect(() => {
    if (hasMoved.current || chosen < TILES_IN_VIEW) return;
    hasMoved.current = true;
    setTimeout(() => row.current?.scrollTo({ x: (chosen - TILES_IN_VIEW + 1) * STEP, animated: true }));
  });

  const thumb = content > visible ? visible ** 2 / content : visible;
  const translateX = offset.interpolate({
    inputRange: [0, Math.max(content - visible, 1)],
    outputRange: [0, Math.max(visible - thumb, 0)],
    extrapolate: 'clamp',
  });

  return (
    <View>
      <ScrollView
        ref={row}
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="always"
        scrollEventThrottle={16}
        contentContainerStyle={styles.tiles}
        onLayout={({ nativeEvent }) => setVisible(nativeEvent.layout.width)}
        onContentSizeChange={setContent}
        onScroll={({ nativeEvent }) => offset.setValue(nativeEvent.contentOffset.x)}
      >
        {children}
      </ScrollView>
      <Animated.View style={[styles.thumb, { width: thumb, transform: [{ translateX }] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { gap: bs.setWidth(TILE_GAP).width },
  thumb: { ...bs.setHeight(8), ...bs.setMarginTop(8), ...bs.setBorderRadius(40), backgroundColor: '#D8D8D8' },
});
