import { StyleSheet, View } from 'react-native';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { getSelectRows } from '@/common/component/popup/showPopupWithContent';
import { EmptyState } from '@/common/component/texts/EmptyState';
import { bs } from '@/common/style/bs';
import { NAMELESS } from './splitUnits';

export interface UnitOption {
  unitKey: string;
  unitName: string;
}

export interface UnitSelectPopupProps<Option extends UnitOption> {
  title: string;
  data: readonly Option[];
  /** The current option; only its key counts. */
  value?: { unitKey?: string } | null;
  /** Gets the option as it stands in `data`. The popup closes by itself. */
  onClick: (option: Option) => void;
}

/** Content of `showPopupWithContent`: a choice of units, or of anything with a key and a name. */
export function UnitSelectPopup<Option extends UnitOption>({
  title,
  data,
  value,
  onClick,
}: UnitSelectPopupProps<Option>) {
  const pick = (unitKey?: string) => {
    const option = data.find((each) => each.unitKey === unitKey);
    if (option) onClick(option);
  };
  return (
    <PopupContainer title={title}>
      {data.length ? (
        getSelectRows<string | undefined>({
          data: data.map(({ unitKey, unitName }) => ({ label: unitName || NAMELESS, value: unitKey })),
          value: value?.unitKey,
          onChange: pick,
        })
      ) : (
        <View style={styles.empty}>
          <EmptyState />
        </View>
      )}
    </PopupContainer>
  );
}

const styles = StyleSheet.create({ empty: bs.setHeight(600) });
