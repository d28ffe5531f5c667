import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { keepFocus } from '@/common/component/form/keepFocus';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { executeOnce } from '@/core/executeOnce';
import { steadyNow } from '@/core/steadyNow';

interface SmsCodeButtonProps {
  phone: string;
  /** Asked at each tap; false sends nothing, and its owner has said why. */
  mayAsk?: () => boolean;
  /** A code has been sent before. */
  sendStatus: boolean;
  /** Asks for the code; resolves with whether it is on its way. */
  sendCode: () => Promise<boolean>;
  /** Seconds until another code may be asked for. */
  countNumber?: number;
  normalTitle?: string;
}

/** Asks for the SMS code and then counts down to the next one. */
export function SmsCodeButton({
  phone,
  mayAsk = () => phone !== '',
  sendStatus,
  sendCode,
  countNumber = 60,
  normalTitle = '获取验证码',
}: SmsCodeButtonProps) {
  const [enable, setEnable] = useState(false);
  const [timerCount, setTimerCount] = useState(countNumber);
  const isSending = useRef(false);
  const once = useState(() => executeOnce((send: () => void) => send()))[0];

  useEffect(() => {
    if (!enable) return;
    const start = steadyNow();
    const timer = setInterval(() => {
      // Timers stand still while somebody looks for the message in another app.
      const count = countNumber - Math.round((steadyNow() - start) / 1000);
      setTimerCount(count < 0 ? countNumber : count);
      if (count < 0) setEnable(false);
    }, 1000);
    return () => clearInterval(timer);
  }, [enable, countNumber]);

  const send = async () => {
    isSending.current = true;
    const isSent = await sendCode();
    isSending.current = false;
    if (isSent) setEnable(true);
  };

  const press = () => {
    // A slow answer must not lead to a second message.
    if (mayAsk() && !enable && !isSending.current) once(send);
  };

  const title = enable ? `(${timerCount})重新发送` : sendStatus ? '重新发送' : normalTitle;
  return (
    <DimPressArea {...keepFocus} accessibilityRole="button" style={styles.button} onPress={press}>
      <Text style={[styles.title, phone.length === 11 && styles.possible]}>{title}</Text>
    </DimPressArea>
  );
}

const styles = StyleSheet.create({
  button: { ...bs.setHeight(88), ...bs.setPaddingLeft(24), ...bs.rowCenterC },
  // A line of its own height keeps Chinese and digits at one level with the field's text.
  title: { ...bs.setFont(30), lineHeight: bs.setHeight(40).height, color: color.text_disable },
  possible: { color: color.text_enable },
});
