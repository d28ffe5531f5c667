import { useEffect, useEffectEvent, useState } from 'react';
import {
  type ColorValue,
  Image,
  type KeyboardTypeOptions,
  StyleSheet,
  Text,
  TextInput,
  View,
} from 'react-native';
import { keepFocus } from '@/common/component/form/keepFocus';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { KeyboardDoneBar, keyboardDoneBarId } from '@/common/component/press/KeyboardDoneBar';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { inputReset } from '@/common/style/inputReset';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';

export interface SearchInputProps {
  /** The text to start with; a later change isn't followed. */
  defaultValue?: string;
  placeholderText?: string;
  placeholderTextColor?: ColorValue;
  textColor?: ColorValue;
  backgroundColor?: ColorValue;
  activeBackgroundColor?: ColorValue;
  /** Text size in design units. */
  font?: number;
  /** In points. */
  inputHeight?: number;
  maxLength?: number;
  keyboardType?: KeyboardTypeOptions;
  /** Starts the search shortly after the box is first shown. */
  isAutoFocus?: boolean;
  /** Takes the tap on the idle box instead of the inline input. */
  onClick?: () => void;
  /** Opens the search page with these options when the idle box is tapped. */
  options?: object;
  navigation?: CallerProps['navigation'];
  /** Gets every new text. */
  changeText?: (text: string) => void;
  /** Gets the text to search for: on submit, and the empty text when the box becomes empty. */
  onValueChange?: (text: string) => void;
  getSearchStatus?: (searching: boolean) => void;
}

const AUTO_FOCUS_DELAY = 100;

/** The search box: a grey box with the text, or an inline input while the user types. */
export function SearchInput({
  defaultValue = '',
  placeholderText = '请输入搜索项',
  placeholderTextColor = color.text_placeholder,
  textColor = 'rgba(0,0,0,0.85)',
  backgroundColor = '#F4F4F4',
  activeBackgroundColor = '#F4F4F4',
  font = 24,
  inputHeight = defaultHeight,
  maxLength = 999,
  keyboardType = 'default',
  isAutoFocus = false,
  onClick,
  options,
  navigation,
  changeText,
  onValueChange,
  getSearchStatus,
}: SearchInputProps) {
  const [value, setValue] = useState(defaultValue);
  const [focus, setFocus] = useState(false);

  const start = () => {
    if (onClick) onClick();
    else setFocus(true);
    getSearchStatus?.(true);
  };
  const startByItself = useEffectEvent(start);

  const startsByItself = useState(isAutoFocus)[0];
  useEffect(() => {
    if (!startsByItself) return;
    const timer = setTimeout(() => startByItself(), AUTO_FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [startsByItself]);

  const press = () => {
    if (!options) start();
    else if (navigation) {
      navigatorTool.setProps({ navigation }).push('SearchController', { ...options, navMode: 'forInitial' });
    }
  };

  const change = (text: string) => {
    setValue(text);
    changeText?.(text);
    if (text === '') onValueChange?.('');
  };

  const clear = () => {
    change('');
    setFocus(true);
  };

  const textStyle = [styles.text, bs.setFont(font), { color: textColor }];
  const icon = <Image source={img.searchGary} style={styles.icon} />;
  const clearButton = value !== '' && (
    <DimPressArea
      {...keepFocus}
      focusable={false}
      activeOpacity={1}
      accessibilityRole="button"
      accessibilityLabel="清空"
      style={styles.clear}
      onPress={clear}
    >
      <Image source={img.inputClear} style={styles.clearImage} />
    </DimPressArea>
  );

  if (!focus) {
    return (
      <DimPressArea
        accessibilityRole="search"
        style={[styles.box, { height: inputHeight, backgroundColor }]}
        onPress={press}
      >
        {icon}
        <Text numberOfLines={1} style={[textStyle, value === '' && { color: placeholderTextColor }]}>
          {value || placeholderText}
        </Text>
        {clearButton}
      </DimPressArea>
    );
  }

  return (
    <View
      style={[styles.box, styles.activeBox, { height: inputHeight, backgroundColor: activeBackgroundColor }]}
    >
      {icon}
      {/* It exists only while it is used, so it takes the keyboard as soon as it is there. */}
      <TextInput
        allowFontScaling={false}
        autoFocus
        // Only what was there before: a browser selects a little later, and would take the first letter along.
        selectTextOnFocus={value !== ''}
        value={value}
        placeholder={placeholderText}
        placeholderTextColor={placeholderTextColor}
        maxLength={maxLength}
        keyboardType={keyboardType}
        returnKeyType="search"
        selectionColor={color.lightGreen01B755}
        inputAccessoryViewID={keyboardDoneBarId}
        style={[textStyle, styles.input]}
        onChangeText={change}
        onSubmitEditing={({ nativeEvent }) => {
          onValueChange?.(nativeEvent.text);
          setFocus(false);
        }}
        onBlur={() => setFocus(false)}
      />
      {clearButton}
      <KeyboardDoneBar />
    </View>
  );
}

const defaultHeight = bs.setHeight(72).height;

const styles = StyleSheet.create({
  box: { flex: 1, ...bs.rowStartC, ...bs.setPaddingHorizontal(16), ...bs.setBorderRadius(8) },
  activeBox: { ...bs.setBorderRadius(5), ...bs.setBorderWidth(2), borderColor: color.lightGreen01B755 },
  icon: { ...bs.setSquareImageStyle(42), ...bs.setMarginRight(8) },
  text: { flex: 1 },
  input: {
    height: '100%',
    paddingVertical: 0,
    paddingHorizontal: 0,
    textAlignVertical: 'center',
    ...inputReset,
  },
  clear: { ...bs.setWidth(64), ...bs.setHeight(72), ...bs.rowEndC },
  clearImage: bs.setSquareImageStyle(40),
});
