import { img } from '@/common/resources/images';
import { openWechatService } from '@/common/service/WeChatShare';
import { NormalButton, type VRNButtonProps } from '../VRNButton';

/** Opens the customer service's chat. */
export const KFButton = (props: VRNButtonProps) => (
  <NormalButton
    accessibilityLabel="联系客服"
    icon={img.kf_icon}
    iconType="custom"
    imageSize={{ width: 204, height: 198 }}
    space={0}
    onPress={() => void openWechatService()}
    {...props}
  />
);
