/*
 * Draws a checkbox row for each role, with dividers between them. Nothing is remembered here: the
 * chosen ids come from the caller, and a tap hands the role back for the caller to decide what it
 * changes.
 */
import { Fragment } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { DividerLine } from '@/common/component/display/DividerLine';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { EmployeeRole } from '../state';

interface RoleRowsProps {
  /**
   * Rows keep this order. A chosen id that isn't among these roles gets no row.
   */
  roles: readonly EmployeeRole[];
  /** Ids. */
  chosen: readonly number[];
  /**
   * Called for a chosen role as well, so the same call gives a role and takes it away.
   */
  onPress: (role: EmployeeRole) => void;
}

/** The roles to choose from. */
export const RoleRows = ({ roles, chosen, onPress }: RoleRowsProps) =>
  roles.map((role, index) => (
    <Fragment key={role.id}>
      {index > 0 && <DividerLine />}
      <RoleRow role={role} isChosen={chosen.includes(role.id)} onPress={() => onPress(role)} />
    </Fragment>
  ));

interface RoleRowProps {
  role: EmployeeRole;
  isChosen: boolean;
  onPress: () => void;
}

/** A role that can't be given still shows whether the employee has it. */
function RoleRow({ role: { remark, desc, enable }, isChosen, onPress }: RoleRowProps) {
  // Matters only for a chosen role. One that is neither chosen nor enabled has the normal empty
  // box, and is told apart by its faded name.
  const chosenIcon = enable ? img.itemSelectSelected : img.itemSelectDisable;
  return (
    <DimPressArea
      accessibilityRole="checkbox"
      accessibilityLabel={remark}
      accessibilityState={{ checked: isChosen, disabled: !enable }}
      aria-checked={isChosen}
      disabled={!enable}
      style={styles.row}
      onPress={onPress}
    >
      <View style={styles.texts}>
        <Text style={[styles.name, !enable && styles.faded]}>{remark}</Text>
        {desc !== '' && <Text style={styles.hint}>{desc}</Text>}
      </View>
      <Image source={isChosen ? chosenIcon : img.itemSelectNormal} style={styles.box} />
    </DimPressArea>
  );
}

/**
 * The row has a least height instead of a fixed one, so that a long description can make it grow.
 */
const styles = StyleSheet.create({
  row: {
    ...bs.setMinHeight(128),
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(20),
    ...bs.rowSbC,
    backgroundColor: color.background_white_common,
  },
  texts: { flex: 1, ...bs.setMarginRight(24) },
  name: { ...bs.setFont(32), color: color.text_main_color },
  faded: { color: color.text_disable_title },
  hint: { ...bs.setFont(26), ...bs.setMarginTop(6), color: color.lightGray999999 },
  box: bs.setSquareImageStyle(56),
});
