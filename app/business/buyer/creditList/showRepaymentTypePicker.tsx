import { StyleSheet, View } from 'react-native';
import { type ShareTile, ShareTiles } from '@/common/component/business/billShare/ShareTiles';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';

export interface RepaymentType extends ShareTile {
  /** One sum for the whole debt, or chosen orders. */
  shareType: 'all' | 'choose';
}

const getRepaymentTypes = (): RepaymentType[] => [
  { name: '直接还款', shareType: 'all', img: img.iconShare0, bgColor: '#FFF2E5', textColor: '#FF8003' },
  {
    name: '选择订单还款',
    shareType: 'choose',
    img: img.iconShare1,
    bgColor: '#E6F8FF',
    textColor: '#158FEE',
  },
];

/** Asks how a buyer pays back. Who closes the sheet has chosen nothing. */
export function showRepaymentTypePicker(onPick: (type: RepaymentType) => void): void {
  showPopupWithContent(
    <PopupContainer hideHeadView>
      <View style={styles.sheet}>
        <ShareTiles tiles={getRepaymentTypes()} onChoose={onPick} />
      </View>
    </PopupContainer>,
  );
}

const styles = StyleSheet.create({ sheet: bs.setPaddingBottom(40) });
