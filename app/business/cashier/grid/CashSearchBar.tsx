import { type ReactNode, useDeferredValue, useRef, useState } from 'react';
// biome-ignore lint/style/noRestrictedImports: a TextBox would take the keys away together with the phone's keyboard
import { Image, Platform, StyleSheet, Text, TextInput, View } from 'react-native';
import { ClearButton } from '@/common/component/form/ClearButton';
import { keepFocus } from '@/common/component/form/keepFocus';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { KeyboardDoneBar, keyboardDoneBarId } from '@/common/component/press/KeyboardDoneBar';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { inputReset } from '@/common/style/inputReset';
import { useDeviceEvent } from '@/core/useDeviceEvent';

export interface CashSearchBarProps {
  /** Gets every new text, and a key that is tapped. */
  onSearch: (text: string) => void;
  /** Empties the text. */
  cancel: () => void;
  /** The text that the host searches for. */
  defaultValue?: string;
  placeholder?: string;
  /** Recommended keys. */
  data?: readonly string[];
  // In design units.
  keyWordTop?: number;
  keyWordWidth?: number;
  /** Counts on Android phones. */
  maxLength?: number;
  /** Stands beside the field. */
  rightItem?: ReactNode;
}

/** Takes the keyboard away from the search: whatever is touched beside it sends this. */
export const BLUR_TEXT_INPUT = 'blurTextInput';

declare module '@/platform/deviceEvents' {
  interface DeviceEvents {
    [BLUR_TEXT_INPUT]: undefined;
  }
}

/** A search field. While it is in use and empty, characters that names often begin with hang under it as keys. */
export function CashSearchBar({
  onSearch,
  cancel,
  defaultValue = '',
  placeholder = '搜货品',
  data = [],
  keyWordTop = 96,
  keyWordWidth = 78,
  maxLength = 10,
  rightItem,
}: CashSearchBarProps) {
  const input = useRef<TextInput>(null);
  const [isFocused, setIsFocused] = useState(false);
  useDeviceEvent(BLUR_TEXT_INPUT, () => input.current?.blur());

  const press = (key: string) => {
    onSearch(key);
    input.current?.blur();
  };
  // A letter shows at once; the keys come and go after it.
  const showsKeys = useDeferredValue(isFocused && defaultValue === '' && data.length > 0);

  return (
    <View style={styles.bar}>
      <View style={[styles.field, isFocused && styles.focused]}>
        <Image source={img.searchGary} style={styles.icon} />
        <TextInput
          ref={input}
          allowFontScaling={false}
          value={defaultValue}
          placeholder={placeholder}
          placeholderTextColor={color.text_placeholder}
          maxLength={Platform.OS === 'android' ? maxLength : 99}
          returnKeyType="search"
          selectionColor={color.lightGreen01B755}
          inputAccessoryViewID={keyboardDoneBarId}
          style={[styles.input, inputReset]}
          onChangeText={onSearch}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
        />
        {defaultValue !== '' && <ClearButton onClick={cancel} />}
        <KeyboardDoneBar />
      </View>
      {rightItem}
      {showsKeys && (
        <View style={[styles.panel, bs.setTop(keyWordTop)]}>
          <Text style={styles.title}>推荐关键字搜索</Text>
          <View style={styles.keys}>
            {data.map((key, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: keys have no state, and empty ones are all alike
              <View key={index} style={[styles.place, bs.setSquareImageStyle(keyWordWidth)]}>
                {key ? (
                  <DimPressArea
                    {...keepFocus}
                    focusable={false}
                    accessibilityRole="button"
                    style={styles.key}
                    onPress={() => press(key)}
                  >
                    <Text style={styles.character}>{key}</Text>
                  </DimPressArea>
                ) : null}
              </View>
            ))}
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // What hangs under the bar lies over the list.
  bar: { ...bs.rowStartC, ...bs.setHeight(104), ...bs.setPaddingHorizontal(12), zIndex: 1 },
  field: {
    flex: 1,
    minWidth: 0,
    ...bs.setHeight(80),
    ...bs.rowStartC,
    ...bs.setPaddingHorizontal(14),
    ...bs.setBorderWidth(2),
    ...bs.setBorderRadius(8),
    borderColor: color.border_gray,
    backgroundColor: color.text_white,
  },
  focused: { borderColor: color.background_green_common },
  icon: { ...bs.setSquareImageStyle(36), ...bs.setMarginRight(8) },
  input: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    paddingVertical: 0,
    paddingHorizontal: 0,
    ...bs.setFont(28),
    color: color.text_main_color,
  },
  panel: {
    position: 'absolute',
    ...bs.setLeft(12),
    ...bs.setRight(12),
    ...bs.setPaddingBottom(12),
    ...bs.setBorderWidth(2),
    ...bs.setBorderRadius(12),
    borderColor: color.border_gray,
    backgroundColor: color.text_white,
    ...Platform.select({
      web: { boxShadow: '0 4px 12px rgba(0, 0, 0, 0.12)' },
      default: { elevation: 6, shadowOpacity: 0.12, shadowRadius: 12, shadowOffset: { width: 0, height: 4 } },
    }),
  },
  title: {
    ...bs.setFont(26),
    ...bs.setPaddingHorizontal(16),
    ...bs.setPaddingVertical(14),
    color: color.text_subtitle,
  },
  keys: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  place: bs.setPadding(4),
  key: { flex: 1, ...bs.rowCenterC, ...bs.setBorderRadius(8), backgroundColor: color.background_gray },
  character: { ...bs.setFont(34), color: color.text_main_color },
});
