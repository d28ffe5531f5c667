import { StyleSheet, Text } from 'react-native';
import { CardView } from '@/common/component/business/figureCards/CardView';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { TitleText } from '@/common/component/texts/ListTexts';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { CanShrinkList, type CanShrinkListProps } from './CanShrinkList';

interface HasAccountClassesCardViewProps extends Pick<CanShrinkListProps, 'dataSource' | 'onClick'> {
  /** Somebody wants to see other shifts. */
  rightClick: () => void;
}

/** The shifts whose figures the page adds up. */
export const HasAccountClassesCardView = ({
  dataSource,
  onClick,
  rightClick,
}: HasAccountClassesCardViewProps) => (
  <CardView
    cardStyle={styles.card}
    headerTitle={<TitleText>{`已选交账班次 (共${dataSource.length}个)`}</TitleText>}
    headerExtra={
      <DimPressArea
        accessibilityRole="button"
        clickInterval={1500}
        style={styles.change}
        onPress={rightClick}
      >
        <Text style={styles.changeText}>更换班次</Text>
      </DimPressArea>
    }
    content={<CanShrinkList dataSource={dataSource} showColumn={2} onClick={onClick} />}
  />
);

const styles = StyleSheet.create({
  // It stands right under the header's line.
  card: { borderTopWidth: 0 },
  change: { ...bs.rowCenterC, alignSelf: 'stretch', ...bs.setPaddingHorizontal(24) },
  changeText: { ...bs.setFont(28), color: color.text_green },
});
