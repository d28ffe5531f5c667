import { ActivityIndicator, StyleSheet } from 'react-native';
import { BottomButton } from '@/common/component/button/VRNButton';
import { bs } from '@/common/style/bs';

interface LoginButtonProps {
  /** Phone and code are complete. */
  visible: boolean;
  isBusy: boolean;
  onPress: () => void;
}

export function LoginButton({ visible, isBusy, onPress }: LoginButtonProps) {
  if (!visible) return <BottomButton title="登录/注册" theme="disable" style={styles.button} />;
  if (!isBusy) return <BottomButton title=" 登录/注册 " style={styles.button} onPress={onPress} />;
  return (
    <BottomButton title="登录中..." style={styles.button}>
      <ActivityIndicator size="small" color="white" style={styles.spinner} />
    </BottomButton>
  );
}

const styles = StyleSheet.create({
  button: bs.setWidth(590),
  spinner: bs.setMarginLeft(16),
});
