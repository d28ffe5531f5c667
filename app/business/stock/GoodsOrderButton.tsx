import { LabelledIcon } from '@/common/component/page/LabelledIcon';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface GoodsOrderButtonProps {
  /** Green once somebody has chosen an order. */
  isSorted: boolean;
  choose: () => void;
}

/** For what `useGoodsOrder` gives. */
export const GoodsOrderButton = ({ isSorted, choose }: GoodsOrderButtonProps) => (
  <DimPressArea accessibilityRole="button" style={area} onPress={choose}>
    <LabelledIcon
      icon={isSorted ? img.iconSortGreen : img.iconSort}
      label="排序"
      labelColor={isSorted ? color.text_green : undefined}
    />
  </DimPressArea>
);

// The label of a header item has room around it.
const area = bs.setMarginRight(-16);
