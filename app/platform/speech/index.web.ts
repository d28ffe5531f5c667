import type { Speak } from './types';

export const speak: Speak = (text) => {
  if (!('speechSynthesis' in window)) return;
  const utterance = new SpeechSynthesisUtterance(text);
  // Without it the browser takes the system's language, whose voice may leave out Chinese texts.
  utterance.lang = 'zh-CN';
  window.speechSynthesis.speak(utterance);
};
