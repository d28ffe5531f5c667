/*
 * Draws the notice's title and time in a message card and leaves the tap to the caller.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { LabelText } from '@/common/component/texts/ListTexts';
import { kitImages } from '@/common/resources/kitImages';
import { showTime } from '@/core/readTime';
import { MessageCard } from './MessageCard';
import type { SystemNotice } from './systemNotice';

interface SystemNoticeCellProps {
  /**
   * Partial, and by default empty, so that the card can stand without a notice; a missing
   * `readFlag` then reaches it as not read.
   */
  model?: Partial<SystemNotice>;
  onClick: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The latest announcement to all stalls. */
export function SystemNoticeCell({ model = {}, onClick, style }: SystemNoticeCellProps) {
  const { title, createTime, readFlag } = model;
  return (
    <MessageCard
      icon={kitImages.icon_nitice}
      title="系统公告"
      time={showTime(createTime, 'MM-DD HH:mm')}
      isRead={readFlag === true}
      onClick={onClick}
      style={style}
    >
      <LabelText numberOfLines={0}>{title}</LabelText>
    </MessageCard>
  );
}
