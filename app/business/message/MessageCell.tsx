/*
 * Turns a message into a card of the message centre. The type picks the title and icon from a
 * table, and separately decides whether the buyer's name and phone precede the content. The card
 * itself and its unread dot come from MessageCard.
 */
import type { ReactNode } from 'react';
import { type ImageSourcePropType, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { LabelText } from '@/common/component/texts/ListTexts';
import { kitImages } from '@/common/resources/kitImages';
import { MessageType } from '@/core/MessageType';
import { showShortTime } from '@/core/readTime';
import { MessageCard } from './MessageCard';
import type { MessageModel } from './messageActions';

interface MessageCellProps {
  model: MessageModel;
  onClick: (model: MessageModel) => void;
  style?: StyleProp<ViewStyle>;
}

interface Kind {
  title: string;
  icon: ImageSourcePropType;
}

/**
 * Serves messages without a type and types that have no entry in the table.
 */
const otherKind: Kind = { title: '通知消息', icon: kitImages.icon_nitice };

/**
 * Partial makes a lookup possibly undefined, so the compiler insists on a fallback.
 */
const kinds: Partial<Record<number, Kind>> = {
  [MessageType.repaySuccess]: { title: '还款', icon: kitImages.icon_repay_message },
  [MessageType.onlineRepay]: { title: '远程还款', icon: kitImages['online-pay'] },
  [MessageType.reserveOrder]: { title: '小店订单', icon: kitImages.icon_booking },
  [MessageType.signCredit]: { title: '签字', icon: kitImages.icon_sign },
  [MessageType.exportData]: { title: '经营业绩', icon: kitImages.icon_data },
  [MessageType.serviceRecord]: { title: '服务记录', icon: kitImages.icon_notice_service },
};

/**
 * Only the name is bold. It is nested in the cell's text, so it flows on into the content on the
 * same line.
 */
const renderName = (name: ReactNode) => (
  <LabelText numberOfLines={0} style={styles.name}>
    {name}
  </LabelText>
);

/** What buyers do is told with their names. */
function renderSubContent({ type, personName, personPhone, content }: MessageModel): ReactNode {
  // A shop order of 王芳 with the phone 139 and the content 下单 reads 王芳(139)下单; a signature leaves
  // the phone out.
  switch (type) {
    case MessageType.repaySuccess:
    case MessageType.onlineRepay:
    case MessageType.signCredit:
      return (
        <>
          {renderName(personName)}
          {content}
        </>
      );
    case MessageType.reserveOrder:
      return (
        <>
          {renderName(personName)}
          {personPhone ? `(${personPhone})` : ''}
          {content}
        </>
      );
    // The name is dropped here even if the message has one.
    default:
      return content;
  }
}

/** A message of the message centre. */
export function MessageCell({ model, onClick, style }: MessageCellProps) {
  // A message without a readFlag counts as unread, since only true hides the dot.
  const { type, creatTime, readFlag } = model;
  // Compares with undefined, so that a type of 0 would be looked up like other numbers.
  const { title, icon } = (type !== undefined && kinds[type]) || otherKind;
  return (
    <MessageCard
      icon={icon}
      title={title}
      time={showShortTime(creatTime)}
      isRead={readFlag === true}
      onClick={() => onClick(model)}
      style={style}
    >
      <LabelText numberOfLines={0}>{renderSubContent(model)}</LabelText>
    </MessageCard>
  );
}

const styles = StyleSheet.create({ name: { fontWeight: '600' } });
