/*
 * Draws one employee as a row to press: name and roles on the left, the phone number on the right,
 * all faded for somebody disabled. The texts are shortened by employeeTexts, and a press hands the
 * employee back to the caller.
 */
import { StyleSheet, Text, View } from 'react-native';
import { DisabledTag } from '@/common/component/labels/DisabledTag';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { rolesText, shortName } from '../employeeTexts';
import type { Employee } from '../state';

interface EmployeeRowProps {
  employee: Employee;
  /**
   * Gets the whole employee, so one handler serves all rows.
   */
  onPress: (employee: Employee) => void;
}

export function EmployeeRow({ employee, onPress }: EmployeeRowProps) {
  const { name, phone, enable } = employee;
  // Empty for somebody without roles who isn't the manager; the second line is then left out.
  const roles = rolesText(employee);
  // False for an enabled employee, which a style array skips. It stands last in each array so that
  // its colour wins.
  const faded = !enable && styles.faded;
  return (
    <DimPressArea
      testID="employee-row"
      accessibilityRole="button"
      style={styles.row}
      onPress={() => onPress(employee)}
    >
      <View style={styles.person}>
        <View style={styles.nameLine}>
          <Text numberOfLines={1} style={[styles.name, faded]}>
            {shortName(name)}
          </Text>
          {!enable && <DisabledTag />}
        </View>
        {roles !== '' && (
          <Text numberOfLines={1} style={[styles.roles, faded]}>
            {roles}
          </Text>
        )}
      </View>
      <Text style={[styles.phone, faded]}>{phone}</Text>
    </DimPressArea>
  );
}

/**
 * The phone number doesn't shrink, so a long name or list of roles gives way to it.
 */
const styles = StyleSheet.create({
  row: {
    ...bs.setHeight(128),
    ...bs.setPaddingHorizontal(32),
    ...bs.rowSbC,
    backgroundColor: color.background_white_common,
  },
  person: { flexShrink: 1, ...bs.setMarginRight(24) },
  nameLine: bs.rowStartC,
  name: { flexShrink: 1, ...bs.setFont(34), color: color.text_main_color },
  roles: { ...bs.setFont(26), ...bs.setMarginTop(8), color: color.lightGray999999 },
  phone: { flexShrink: 0, ...bs.setFont(30), color: color.text_main_color },
  faded: { color: color.text_disable_title },
});
