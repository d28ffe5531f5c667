import { useState } from 'react';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { umAnalyticEvent } from '@/platform/analytics/umAnalyticEvent';

/** An order that is typed or pasted. Beside lines that are there already, its box lies in a sheet of its own. */
export function useOrderText(showToast: (text: string) => void, addText: (order: string) => void) {
  const [text, setText] = useState('');
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  return {
    box: { value: text, onChangeText: setText, showToast },
    isSheetOpen,
    openSheet: () => setIsSheetOpen(true),
    leaveSheet: () => setIsSheetOpen(false),
    confirm() {
      if (!text) {
        showToast('请先输入文字');
        return;
      }
      setIsSheetOpen(false);
      addText(text);
      setText('');
      umAnalyticOnEvent(umAnalyticEvent.text_order);
    },
  };
}
