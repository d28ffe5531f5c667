/*
 * Shows the fees of a stock-in with their sum and the way they are spread, either to read or to
 * edit. It keeps no fees itself: in the edited form each change goes to the owner through a
 * callback, and the list shows it once new `data` comes down. Fees are addressed by their index in
 * `data`, because a new one has no id yet. Entering and changing happen on the page
 * `ZYInputSpend`, which answers through `onEntered`; suppliers and the way of spreading are chosen
 * in popups over the list.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { createTapGuard } from '@/common/component/press/createTapGuard';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import type { Id, Maybe } from '@/core/api/types';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import type { Operand } from '@/core/num';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import type { BatchFeeEntry, CapitationWay, StoredFee, SupplierRef } from '../models';
import { detailStyles } from '../receiptDetail/detailStyles';
import { EditableFee } from './EditableFee';
import { FeeCard } from './FeeCard';
import { describeSharing, readSharing, writeSharing } from './sharing';
import { capitationWayName, showCapitationWayPicker } from './showCapitationWayPicker';
import { showSupplierChoice } from './showSupplierChoice';

interface CostListProps {
  /** Fees are shared among suppliers: all of these, or those that the fee names. */
  averageSupplier?: boolean;
  /**
   * Without it the list counts as empty when the sharing is described.
   */
  supplierList?: readonly SupplierRef[];
  /**
   * Comes from the owner and isn't added up here, so it has to be renewed together with `data`.
   * Nothing is shown as 0.
   */
  sumFinanceAmount?: Operand;
  /** Nothing while nobody knows it. */
  capitationWay?: Maybe<Id>;
  /**
   * Applied last, so it wins over the list's own margin.
   */
  style?: StyleProp<ViewStyle>;
}

/**
 * For reading only. `data` may be missing here, while the edited form requires it.
 */
interface ShownFees extends CostListProps {
  /**
   * Tells the two forms apart: checking it lets TypeScript narrow the props to one of them.
   */
  edit?: false;
  data?: Maybe<readonly StoredFee[]>;
}

/** The owner keeps the fees. */
interface EditedFees extends CostListProps {
  edit: true;
  data: readonly BatchFeeEntry[];
  /**
   * Called with the chosen way; the heading keeps the old one until the owner passes the new
   * `capitationWay`.
   */
  onCapitationWayChange: (way: CapitationWay) => void;
  /**
   * Takes the position in the `data` of the present render. The fees behind it move up by one once
   * the owner has removed it.
   */
  deleteFee: (index: number) => void;
  /** Takes a new fee, or the one that is to stand at `index`. `fromList`: only its suppliers were changed, in this list. */
  refreshFinanceList: (fee: BatchFeeEntry, tag: 'add' | 'edit', index: number, fromList: boolean) => void;
  /** Called before a fee opens. */
  onClickItem?: () => void;
}

export type BatchDetailCostListProps = ShownFees | EditedFees;

/**
 * One array for all renders. A default of `[]` in the parameters would be a new one each time.
 */
const noSuppliers: readonly SupplierRef[] = [];

/**
 * The line can be pressed with or without the right to edit; without it only the arrow is missing,
 * and the press still goes to `showCapitationWayPicker`. A way that is `undefined` reads 请选择.
 */
function EditedWay({ capitationWay, onCapitationWayChange }: EditedFees) {
  return (
    <DimPressArea
      accessibilityRole="button"
      hitSlop={8}
      style={styles.line}
      onPress={() => showCapitationWayPicker(capitationWay, onCapitationWayChange)}
    >
      <Text style={styles.way}>成本均摊方式：</Text>
      <Text style={[styles.way, styles.green]}>
        {capitationWay === undefined ? '请选择' : capitationWayName(capitationWay)}
      </Text>
      {checkPermission(Permission.PERMISSION_EDIT_SETTLEMENT_FEE) && <Arrow type="greenRight" />}
    </DimPressArea>
  );
}

/**
 * The new fee is announced at `data.length`, one past the last: with three fees, whose indexes are
 * 0 to 2, it gets 3. The owner has to append it, as nothing stands there yet.
 */
function NewFee({ data, averageSupplier = true, supplierList, refreshFinanceList }: EditedFees) {
  const navigation = useNavigation<PageNavigation>();
  const add = () =>
    navigatorTool.setProps({ navigation }).push('ZYInputSpend', {
      tag: 'add',
      supplierList,
      averageSupplier,
      onEntered: (fee) => refreshFinanceList(fee, 'add', data.length, false),
    });
  return (
    <DimPressArea accessibilityRole="button" hitSlop={12} style={styles.line} onPress={add}>
      <Image source={img.greenAddImg} style={styles.plus} />
      <Text style={styles.add}>添加费用</Text>
    </DimPressArea>
  );
}

/**
 * Ties each row's actions to the index it has in this render. A change from the page replaces the
 * fee as a whole, with `false` for `fromList`. A choice of suppliers starts from the present
 * sharing, lays only the selected suppliers over the fee and passes `true`, so the owner can tell
 * the two apart.
 */
function EditedRows(props: EditedFees) {
  const { data, averageSupplier = true, supplierList = noSuppliers } = props;
  const navigation = useNavigation<PageNavigation>();
  // Made once and shared by the rows. After a deletion the next fee stands at the same index, so a
  // repeated tap would name a different fee than the first one did.
  const [guardTap] = useState(createTapGuard);
  // `||` also passes over an id of 0 or an empty one. A new fee at index 2 with category 7 gets
  // the key "2 7".
  return data.map((fee, index) => (
    <EditableFee
      // A new fee has no id, and equal ones are equal.
      key={fee.id || `${index} ${fee.categoryId}`}
      fee={fee}
      sharing={averageSupplier ? describeSharing(fee, supplierList) : undefined}
      edit={() => {
        props.onClickItem?.();
        // The page gets the fee as it is now, and `onEntered` keeps the index of this render. The
        // order of the fees therefore must not change while that page is open.
        navigatorTool.setProps({ navigation }).push('ZYInputSpend', {
          tag: 'edit',
          data: fee,
          supplierList,
          averageSupplier,
          onEntered: (changed) => props.refreshFinanceList(changed, 'edit', index, false),
        });
      }}
      remove={() => guardTap(() => props.deleteFee(index))}
      chooseSuppliers={() =>
        showSupplierChoice(supplierList, writeSharing(readSharing(fee, supplierList)), (selection) =>
          props.refreshFinanceList({ ...fee, ...selection }, 'edit', index, true),
        )
      }
    />
  ));
}

/** The fees of a stock-in, and how they are spread over its goods. */
export function BatchDetailCostList(props: BatchDetailCostListProps) {
  // `props` is used whole beside these values, because the check of `props.edit` narrows it to
  // what `EditedWay`, `NewFee` and `EditedRows` require.
  const { data, averageSupplier = true, supplierList = noSuppliers, sumFinanceAmount, style } = props;
  // Without fees there is nothing to read, so the whole section goes, sum included. In the edited
  // form it stays, or nobody could add the first fee.
  if (!props.edit && !data?.length) return null;

  // The button for a new fee needs its own right, apart from the one that decides on the arrow
  // beside the way. Rows that are only read take the id as key and fall back to the index.
  return (
    <View style={[detailStyles.section, styles.section, style]}>
      <View style={styles.heading}>
        <View style={styles.headingTexts}>
          <Text style={detailStyles.heading}>其他费用 (元)</Text>
          {props.edit ? (
            <EditedWay {...props} />
          ) : (
            <Text style={styles.way}>{capitationWayName(props.capitationWay)}</Text>
          )}
        </View>
        {props.edit && checkPermission(Permission.PERMISSION_ADD_SETTLEMENT_FEE) && <NewFee {...props} />}
      </View>
      {props.edit ? (
        <EditedRows {...props} />
      ) : (
        props.data?.map((fee, index) => (
          <FeeCard
            key={fee.id ?? index}
            fee={fee}
            sharing={averageSupplier ? describeSharing(fee, supplierList) : undefined}
          />
        ))
      )}
      <View style={detailStyles.total}>
        <Text style={detailStyles.heading}>合计(元)</Text>
        <Text style={[detailStyles.heading, detailStyles.totalAmount]}>{sumFinanceAmount || 0}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Its owner tells how far it stands off.
  section: { marginTop: 0 },
  heading: { flexDirection: 'row', alignItems: 'center', ...bs.setPaddingBottom(12) },
  headingTexts: { flex: 1, alignItems: 'flex-start', gap: bs.setHeight(12).height },
  line: { flexDirection: 'row', alignItems: 'center' },
  way: { ...f.h2, color: color.text_subtitle },
  green: { color: color.text_green },
  plus: { ...bs.setSquareImageStyle(32), ...bs.setMarginRight(8) },
  add: { ...f.h3, color: color.text_green },
});
