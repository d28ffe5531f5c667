import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { color } from '@/common/style/color';
import { STALL_SALE_MANAGE_TYPE, type StallSaleMethod } from '@/core/enums';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { EntryRow } from './EntryRow';

interface BatchSupplierCellProps {
  shipperName: string;
  /** Whose suppliers are offered. */
  stallSaleMethod: StallSaleMethod;
  /** A stored batch is changed: it keeps its number. */
  editBatchMode: boolean;
}

/** Whose truck it is. The picker tells the store. */
export function BatchSupplierCell({ shipperName, stallSaleMethod, editBatchMode }: BatchSupplierCellProps) {
  const navigation = useNavigation<PageNavigation>();
  const open = () =>
    navigatorTool.setProps({ navigation }).push('addBatchShipper', {
      managerType: STALL_SALE_MANAGE_TYPE.sale_batch,
      stallSaleMethod,
      editBatchMode,
    });
  return (
    <EntryRow label="货主" value={shipperName} hint="请选择货主" hintStyle={styles.green} onPress={open} />
  );
}

const styles = StyleSheet.create({ green: { color: color.text_green } });
