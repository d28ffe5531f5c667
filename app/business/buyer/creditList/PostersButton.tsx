import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LabelledIcon } from '@/common/component/page/LabelledIcon';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { notes } from '@/platform/notes';

/** "true" once the posters were opened on this phone, whoever was logged in. */
const BADGE_KEY = 'BADGE_KEY';

/** Leads to the posters that remind all debtors at once. A red dot stays on it until it was used. */
export function PostersButton({ navigation }: Pick<CallerProps, 'navigation'>) {
  const [isKnown, setIsKnown] = useState(() => notes.getText(BADGE_KEY) === 'true');
  const open = () => {
    if (!isKnown) notes.setText(BADGE_KEY, 'true');
    setIsKnown(true);
    navigatorTool.setProps({ navigation }).push('ShareFriendCircle');
  };
  return (
    <DimPressArea accessibilityRole="button" onPress={open}>
      <LabelledIcon icon={img.homeWeChatShareIcon} label="朋友圈催款" labelColor={color.text_green} />
      {!isKnown && <View testID="posters-dot" style={styles.dot} />}
    </DimPressArea>
  );
}

const styles = StyleSheet.create({
  // In whole points, or it wouldn't be round.
  dot: {
    position: 'absolute',
    top: Math.round(bs.setTop(18).top),
    right: Math.round(bs.setRight(6).right),
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: color.text_red_warning,
  },
});
