import { type ReactNode, useRef } from 'react';
import { Keyboard, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { type FormScroll, KeyboardAwareScroll } from '@/common/component/form/KeyboardAwareScroll';
import { PageContainer } from '@/common/component/page/PageContainer';
import { useLeave } from '@/common/component/page/useLeave';
import { useLeaveQuestion } from '@/common/component/page/useLeaveQuestion';
import { color } from '@/common/style/color';
import type { PageProps } from '@/core/navigation/pageProps';

interface GoodsSettingPageProps extends Pick<PageProps, 'navigation'> {
  title: string;
  /** What the page edits. It belongs to the page until it is handed back. */
  value: unknown;
  /** False while something that shows is wrong. */
  isValid?: boolean;
  /** Gives the value back to the form of goods, which saves it with the goods. */
  handBack: () => void;
  /** The header's way back drops what was chosen; only the back key asks. */
  isBackPlain?: boolean;
  isBusy?: () => boolean;
  bodyStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The frame of the pages that hold further settings of goods. */
export function GoodsSettingPage({
  navigation,
  title,
  value,
  isValid = true,
  handBack,
  isBackPlain = false,
  isBusy,
  bodyStyle,
  children,
}: GoodsSettingPageProps) {
  const { hasLeft, leave } = useLeave(navigation);
  const scroll = useRef<FormScroll>(null);
  const save = () => {
    if (isBusy?.()) return;
    Keyboard.dismiss();
    if (!isValid) {
      scroll.current?.showFault();
      return false;
    }
    if (hasLeft.current) return;
    handBack();
    leave();
  };
  const askToSave = useLeaveQuestion({ value, keep: save, drop: leave, isBusy });

  return (
    <PageContainer
      title={title}
      showBottomLine
      leftItem={{ layout: 'back', onPress: isBackPlain ? leave : askToSave }}
      rightItem={{ title: '保存', layout: 'confirm', onPress: save }}
      blockSideslipBack={askToSave}
    >
      <KeyboardAwareScroll ref={scroll} gap={80} style={[styles.body, bodyStyle]}>
        {children}
      </KeyboardAwareScroll>
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, backgroundColor: color.background_page_common },
});
