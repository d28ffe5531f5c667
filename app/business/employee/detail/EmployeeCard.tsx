/*
 * Draws an employee's card with name, phone, a corner for the edit button or the stamp, and a
 * sideways scrolling row of roles. It keeps no state: the record and the edit callback come from
 * the detail page, which leaves the callback out when the permission is missing. Both corner
 * elements depend on `enable`, so they can't appear together.
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { NormalButton } from '@/common/component/button/VRNButton';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { shortName } from '../employeeTexts';
import type { Employee } from '../state';

interface EmployeeCardProps {
  employee: Employee;
  /** Left out for those who may not change employees. */
  modify?: () => void;
}

/** Who the employee is. A stamp marks those who may not log in, and who can't be changed either. */
export function EmployeeCard({ employee: { name, phone, enable, roles }, modify }: EmployeeCardProps) {
  // The corner has three outcomes. An enabled employee gets the button if `modify` was passed and
  // nothing otherwise; a disabled one gets the stamp, even if `modify` was passed. Without roles
  // the whole strip is left out, since its top padding would leave a gap.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Image source={img.iconEmployeeMan} style={styles.person} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {shortName(name)}
          </Text>
          <Text style={styles.phone}>{phone}</Text>
        </View>
        {enable && modify && (
          <NormalButton
            title="修改"
            titleColor={color.text_green}
            font={bs.setFont(30)}
            hitSlop={20}
            onPress={modify}
          />
        )}
        {!enable && <Image accessibilityLabel="已停用" source={img.iconStoppedUsing} style={styles.stamp} />}
      </View>
      {roles.length > 0 && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.roles}>
          {roles.map(({ id, remark }) => (
            <Text key={id} style={styles.role}>
              {remark}
            </Text>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * The stamp is 132 high, but its margins of -24 above and below let it take up 84 in the row. That
 * is less than the head's minimum of 100, so the stamp doesn't stretch the card.
 */
const styles = StyleSheet.create({
  card: {
    ...bs.setMargin(24),
    ...bs.setPaddingVertical(32),
    ...bs.setBorderRadius(16),
    backgroundColor: color.background_white_common,
  },
  head: { ...bs.rowStartC, ...bs.setPaddingHorizontal(28), ...bs.setMinHeight(100) },
  person: bs.setSquareImageStyle(72),
  texts: { flex: 1, ...bs.setMarginHorizontal(24) },
  name: { ...bs.setFont(36), fontWeight: '700', color: color.text_main_color },
  phone: { ...bs.setFont(28), ...bs.setMarginTop(6), color: color.text_auxiliary },
  stamp: { ...bs.setSquareImageStyle(132), ...bs.setMarginVertical(-24) },
  roles: { ...bs.setPaddingHorizontal(28), ...bs.setPaddingTop(24), columnGap: bs.setWidth(16).width },
  role: {
    ...bs.setPaddingHorizontal(20),
    ...bs.setPaddingVertical(8),
    ...bs.setBorderRadius(8),
    ...bs.setFont(26),
    color: color.text_green,
    backgroundColor: color.lightGreenEDFAF3,
  },
});
