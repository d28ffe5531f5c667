/*
 * Draws the sheet on which the user picks what to share of a buyer's credit: tiles side by side,
 * with the share settings below them. A press closes the popup and hands the tile's type to
 * `onChoose`, so the sharing itself is up to the caller. Which tiles there are depends on the
 * user's role.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { releasePopup } from '../../../common/component/popup/showPopupWithContent';
import { DimPressArea } from '../../../common/component/press/DimPressArea';
import { img } from '../../../common/resources/images';
import { bs } from '../../../common/style/bs';
import type { CreditShareType } from './CreditShareData';
import { CreditShareSetting } from './CreditShareSetting';
import { hasRestrictedRole } from './hasRestrictedRole';

interface Tile {
  type: CreditShareType;
  title: string;
  icon: ImageSourcePropType;
  background: string;
  color: string;
}

/**
 * A function and not a constant, so that the role is asked when the sheet is drawn, not once when
 * the module loads.
 */
const getActionList = (): Tile[] => {
  const tiles: Tile[] = [
    { type: 'all', title: '全部账单', icon: img.iconShare0, background: '#FFF2E5', color: '#FF8003' },
    { type: 'choose', title: '选择订单', icon: img.iconShare1, background: '#E6F8FF', color: '#158FEE' },
    {
      type: 'signature',
      title: '赊欠订单签字',
      icon: img.iconShare2,
      background: '#E4FDEB',
      color: '#01B755',
    },
  ];
  // A restricted role loses 'all' and keeps 'choose' and 'signature', in this order.
  return hasRestrictedRole() ? tiles.filter(({ type }) => type !== 'all') : tiles;
};

export const CreditShareSheet = ({ onChoose }: { onChoose: (type: CreditShareType) => void }) => (
  <>
    <View style={styles.tiles}>
      {getActionList().map(({ type, title, icon, background, color }) => (
        <DimPressArea
          key={type}
          accessibilityRole="button"
          style={[styles.tile, { backgroundColor: background }]}
          onPress={() => {
            // Released before the choice is passed on, so that the release can't hit a popup that
            // `onChoose` may open.
            releasePopup();
            onChoose(type);
          }}
        >
          <Image source={icon} style={styles.icon} />
          <Text style={[styles.title, { color }]}>{title}</Text>
        </DimPressArea>
      ))}
    </View>
    <CreditShareSetting />
  </>
);

const styles = StyleSheet.create({
  tiles: {
    ...bs.setPaddingTop(48),
    ...bs.setPaddingBottom(8),
    flexDirection: 'row',
    justifyContent: 'center',
    gap: bs.setWidth(24).width,
  },
  tile: {
    ...bs.setWidth(212),
    ...bs.setHeight(240),
    ...bs.setBorderRadius(16),
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: bs.setSquareImageStyle(136),
  title: { ...bs.setFont(28), ...bs.setMarginTop(8), fontWeight: 'bold' },
});
