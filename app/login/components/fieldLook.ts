import type { AddonTextInputProps } from '@/common/component/form/AddonTextInput';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/** The fields of the login screen: digits on a line. */
export const fieldLook = {
  keyboardType: 'numeric',
  font: 32,
  paddingHorizontal: 0,
  hideBackGroundBorder: true,
  borderBottomColor: color.border_common,
  placeholderTextColor: color.inputPlaceholderTextGrayColor,
  style: {
    ...bs.setWidth(590),
    ...bs.setMarginBottom(24),
    ...bs.setBorderRadius(0),
    backgroundColor: 'white',
  },
} satisfies AddonTextInputProps;
