import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { RedDot } from '@/common/component/display/RedDot';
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
      {!isKnown && <RedDot style={styles.dot} />}
    </DimPressArea>
  );
}

const styles = StyleSheet.create({
  dot: { position: 'absolute', ...bs.setTop(20), ...bs.setRight(6) },
});
