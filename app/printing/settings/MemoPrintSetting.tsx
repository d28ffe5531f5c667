/*
 * Lets a person set the number of copies for each document and saves every change at once.
 * `readPrintCopies` fills the state on mount; after that, each control hands the record it touched
 * to `change`, which stores the whole set and then shows it. The two memo sections depend on the
 * stall's configuration, and the style of sales slips on the saved printer.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { getSelectRows, showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import { SwitchImage } from '@/common/component/texts/SwitchImage';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { printerTypeConst, SalePrintTypeKey, SalePrintTypeTitle } from '@/core/constants';
import { configManager } from '@/login/config/configManager';
import { PrintConfig } from '../PrintConfig';
import { CountStepper } from './CountStepper';
import { MemoSlipRows } from './MemoSlipRows';
import { type PrintCopies, readPrintCopies, storePrintCopies } from './printCopies';
import { SettingPage } from './SettingPage';
import { SettingRow, SettingSection } from './SettingSection';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    MemoPrintSetting: object;
  }
}

/**
 * The choices follow `SalePrintTypeKey`, and each label is looked up by its value, so a new style
 * needs an entry in both objects.
 */
const styleOptions = Object.values(SalePrintTypeKey).map((value) => ({
  value,
  label: SalePrintTypeTitle[value],
}));

/**
 * Asks for the saved printer at each render of the page. Without one the comparison is false and
 * the row for the style is left out.
 */
const hasSaleStyles = () => PrintConfig.getPrinter()?.printerType === printerTypeConst.huangshengPrinter;

/** How many copies of each document this person gets. They count from the next one on. */
export function MemoPrintSetting() {
  // The function itself is passed, not its result, so the stored counts are read on the first
  // render only.
  const [copies, setCopies] = useState(readPrintCopies);
  // The merge is shallow: a record in `changed` replaces the old one whole. That is why the
  // callers spread `sale` first; with a count of 1, `{ ...sale, salePrintType }` changes the style
  // and keeps the 1.
  const change = (changed: Partial<PrintCopies>) => {
    const next = { ...copies, ...changed };
    // Storing comes before the new state, so an error thrown here would leave the old counts on
    // the screen.
    storePrintCopies(next);
    setCopies(next);
  };
  // Repayments and baskets are kept as counts but set by a switch: on stores 1, off stores 0, and
  // anything above 0 shows as on. A stored 2 would show as on and become 1 after being turned off
  // and on again.
  const { memo, cashMemo, sale, repay, basket } = copies;

  const chooseStyle = () =>
    showPopupWithContent(
      <PopupContainer title="单据样式">
        {getSelectRows({
          data: styleOptions,
          value: sale.salePrintType,
          // `sale` is the record as it was when the popup opened, so its count is stored again
          // together with the new style.
          onChange: (salePrintType) => change({ sale: { ...sale, salePrintType } }),
        })}
      </PopupContainer>,
    );

  return (
    <SettingPage title="打印设置">
      <ScrollView contentContainerStyle={styles.sections}>
        {configManager.getEnableCreateMemo() && (
          <>
            <SettingSection title="码单打印设置">
              <MemoSlipRows counts={memo} highest={2} onChange={(counts) => change({ memo: counts })} />
            </SettingSection>
            <SettingSection title="开票打印码单设置">
              <MemoSlipRows
                counts={cashMemo}
                highest={1}
                onChange={(counts) => change({ cashMemo: counts })}
              />
            </SettingSection>
          </>
        )}
        <SettingSection title="销售单打印设置">
          {hasSaleStyles() && (
            <SettingRow title="销售单" subTitle="单据样式" onPress={chooseStyle}>
              <Text style={styles.value}>{SalePrintTypeTitle[sale.salePrintType]}</Text>
            </SettingRow>
          )}
          <SettingRow title="销售单" subTitle="买家购货凭证">
            <CountStepper
              name="销售单"
              count={sale.salePrintCount}
              highest={2}
              onChange={(salePrintCount) => change({ sale: { ...sale, salePrintCount } })}
            />
          </SettingRow>
        </SettingSection>
        <SettingSection title="还款单打印设置">
          <SettingRow title="还款单" subTitle="买家还款凭证">
            <SwitchImage
              accessibilityLabel="还款单"
              value={repay.repayPrintCount > 0}
              valueChange={(isOn) => change({ repay: { repayPrintCount: Number(isOn) } })}
            />
          </SettingRow>
        </SettingSection>
        <SettingSection title="收筐单打印设置">
          <SettingRow title="收筐单" subTitle="买家收筐凭证">
            <SwitchImage
              accessibilityLabel="收筐单"
              value={basket.basketPrintCount > 0}
              valueChange={(isOn) => change({ basket: { basketPrintCount: Number(isOn) } })}
            />
          </SettingRow>
        </SettingSection>
      </ScrollView>
    </SettingPage>
  );
}

const styles = StyleSheet.create({
  sections: bs.setPaddingBottom(48),
  value: { ...bs.setFont(32), color: color.text_auxiliary },
});
