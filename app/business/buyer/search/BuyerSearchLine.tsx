import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface BuyerSearchLineProps {
  /** Gets the text with each letter. */
  search: (text: string) => void;
  /** The button beside the box: it filters or sorts the list. */
  children: ReactNode;
}

/** Finds buyers by name or phone. */
export const BuyerSearchLine = ({ search, children }: BuyerSearchLineProps) => (
  <View style={styles.line}>
    <SearchHeader
      limitWidth={590}
      showBottomBorder={false}
      placeholderText="请输入买家姓名或电话"
      style={styles.box}
      changeText={search}
      onValueChange={search}
    />
    {children}
  </View>
);

const styles = StyleSheet.create({
  line: { ...bs.rowSbC, backgroundColor: color.background_white_common },
  box: bs.setPaddingRight(0),
});
