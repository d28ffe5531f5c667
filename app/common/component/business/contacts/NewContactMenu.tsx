/*
 * Draws a pill with a popover of two entries and calls `add` or `addFromContacts` after a pause. A
 * `Choice` carries its way as the value of its item, which comes back through `onSelect` and
 * starts the timer in `go`. When the timer fires, the page's focus is checked before either
 * callback runs. Unmounting clears the timer.
 */
import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { PopoverItem } from '@/common/component/popover/PopoverItem';
import { PopoverMenu } from '@/common/component/popover/PopoverMenu';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface NewContactMenuProps {
  /** The entry for typing somebody in. */
  title: string;
  add: () => void;
  addFromContacts: () => void;
}

/** The menu has to be gone before the next page comes. */
const delays = { form: 300, contacts: 500 } as const;
/**
 * Taken from the keys of `delays`, so a new way can't be added without a delay.
 */
type Way = keyof typeof delays;

/** The button 新增 and the two ways to a new buyer or supplier: a form, and the phone's contacts. */
export function NewContactMenu({ title, add, addFromContacts }: NewContactMenuProps) {
  // The one pending choice. It is a ref because a change of it has nothing to redraw.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  // Read from the context because `useNavigation` throws outside a navigator. Here `navigation` is
  // then undefined, the focus check doesn't stop the timer's work, and the callback runs.
  const navigation = useContext(NavigationContext);
  const go = (way: Way) => {
    // The last choice wins: another one within the delay replaces the first, so that two pages
    // don't open.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      // Whoever has left by now would find the next page over another one, and close that with his choice.
      if (navigation?.isFocused() === false) return;
      if (way === 'form') add();
      else addFromContacts();
    }, delays[way]);
  };
  // The cast in `onSelect` holds because the two entries pass only `form` and `contacts`. Any
  // other value would find no delay and end in `addFromContacts`, so a third entry needs its own
  // branch in `go`.
  return (
    <PopoverMenu
      minWidth={350}
      popoVerChild={
        <View style={styles.menu}>
          <Choice way="form" index={0} icon={img.personIcon} title={title} />
          <View style={styles.line} />
          <Choice way="contacts" index={1} icon={img.telIcon} title="从通讯录中添加" />
        </View>
      }
      onSelect={(way) => go(way as Way)}
    >
      <View accessible accessibilityRole="button" accessibilityLabel="新增" style={styles.pill}>
        <Image source={img.greenAddImg} style={styles.plus} />
        <Text style={styles.label}>新增</Text>
      </View>
    </PopoverMenu>
  );
}

interface ChoiceProps {
  way: Way;
  /**
   * Place in the menu, counted from 0 at the top.
   */
  index: number;
  icon: ImageSourcePropType;
  title: string;
}

const Choice = ({ way, index, icon, title }: ChoiceProps) => (
  <PopoverItem value={way} index={index} style={styles.choice}>
    <Image source={icon} resizeMode="contain" style={styles.icon} />
    <Text style={styles.title}>{title}</Text>
  </PopoverItem>
);

const styles = StyleSheet.create({
  pill: {
    ...bs.setHeight(56),
    ...bs.rowCenterC,
    ...bs.setPaddingHorizontal(20),
    ...bs.setBorderWidth(2),
    ...bs.setBorderRadius(28),
    borderColor: color.background_green_common,
  },
  plus: { ...bs.setSquareImageStyle(28), ...bs.setMarginRight(6) },
  label: { ...bs.setFont(28), color: color.text_green },
  menu: bs.setWidth(350),
  choice: { ...bs.setHeight(96), ...bs.rowStartC, ...bs.setPaddingHorizontal(32) },
  icon: { ...bs.setSquareImageStyle(36), ...bs.setMarginRight(20) },
  title: { ...bs.setFont(28), color: color.text_white },
  line: { ...bs.setHeight(1.5), ...bs.setMarginHorizontal(24), backgroundColor: '#5E5E5E' },
});
