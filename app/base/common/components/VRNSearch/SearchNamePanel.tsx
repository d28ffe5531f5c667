/*
 * Shows a search bar above a grid of keywords and hands the chosen one to the caller. A typed text
 * and a tapped keyword both end in the same callback, and the panel doesn't close itself: that is
 * left to its owner. The typed text lives here, while the bar is mounted a moment after the panel.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { cs } from '@/common/style/cs';
import { SearchBar } from './SearchBar';

export interface SearchNamePanelProps {
  /**
   * An undefined or empty keyword still takes up its cell, so the ones after it keep their
   * columns.
   */
  data: readonly (string | undefined)[];
  placeholder?: string;
  /**
   * Gets the typed text as it stands, untrimmed and possibly empty, or the keyword that was
   * tapped.
   */
  onSearch: (keyword: string) => void;
  cancel: () => void;
}

/** An input that is placed with its panel may lose the keyboard again to what the panel covers. */
const INPUT_DELAY = 20;
/**
 * Each place is 100 / 7, about 14.29 percent, of the grid's inner width, so the eighth keyword
 * starts the second row.
 */
const COLUMNS = 7;

/** A search bar over a grid of recommended keywords. */
export function SearchNamePanel({ data, placeholder, onSearch, cancel }: SearchNamePanelProps) {
  const [text, setText] = useState('');
  // Mounting the bar late lets its autoFocus act after the delay. The view around it has a fixed
  // height, so the grid doesn't jump when it comes.
  const [hasBar, setHasBar] = useState(false);
  useEffect(() => {
    // The cleanup stops the timer if the panel is gone before the 20 ms are over.
    const timer = setTimeout(() => setHasBar(true), INPUT_DELAY);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View>
      <View style={styles.bar}>
        {hasBar && (
          <SearchBar
            isInput
            autoFocus
            value={text}
            placeholder={placeholder}
            onChangeText={setText}
            onSubmitEditing={() => onSearch(text)}
            cancel={cancel}
          />
        )}
      </View>
      <Text style={styles.title}>推荐关键字搜索</Text>
      <View style={styles.grid}>
        {data.map((keyword, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: keywords may repeat, and the grid never changes
          <View key={index} style={styles.place}>
            {keyword ? (
              <DimPressArea accessibilityRole="button" style={styles.cell} onPress={() => onSearch(keyword)}>
                <Text style={styles.keyword}>{keyword}</Text>
              </DimPressArea>
            ) : null}
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { ...bs.setHeight(100), ...bs.setPaddingHorizontal(32), ...bs.rowStartC, ...cs.borderBottomStyle },
  title: {
    ...bs.setFont(28),
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingTop(24),
    ...bs.setPaddingBottom(12),
    color: color.text_subtitle,
  },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    ...bs.setPaddingHorizontal(24),
    ...bs.setPaddingBottom(24),
  },
  place: { width: `${100 / COLUMNS}%`, ...bs.rowCenterC, ...bs.setPaddingVertical(8) },
  cell: {
    ...bs.setSquareImageStyle(86),
    ...bs.setBorderRadius(8),
    ...bs.columnCenterC,
    backgroundColor: color.background_gray,
  },
  keyword: { ...bs.setFont(32), color: color.text_main_title },
});
