import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { KeyType, VRNKeyboard } from '@/base/common/components/VRNKeyboard2.0/VRNKeyboard';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { getCreditBasketListCountAmount } from '@/business/cashier/checkout/amounts/collectedBaskets';
import type { CreditBasketItem } from '@/business/cashier/checkout/amounts/types';
import { createSingleLayer } from '@/common/component/layers/createSingleLayer';
import { useSlidingSheet } from '@/common/component/layers/useSlidingSheet';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { isPad } from '@/platform/flags';
import { BasketRows } from './BasketRows';
import { BASKET_KEYBOARD, countLevel, findPriceFault, getBasketLevels } from './basketEntry';
import { CollectBasketsModalContainer } from './CollectBasketsModalContainer';

const layer = createSingleLayer('sheet');

type OnConfirm = (baskets: CreditBasketItem[]) => void;

/** Asks how many baskets come back. Only 确定 hands the list over; the given one stays as it is. */
export function showCollectBasketsModal(
  showsOwed: boolean,
  baskets: CreditBasketItem[],
  onConfirm: OnConfirm,
): void {
  layer.show(
    <View style={styles.mask}>
      <CollectBaskets showsOwed={showsOwed} opened={baskets} onConfirm={onConfirm} />
    </View>,
  );
}

/** Removes the sheet at once. Tells whether it was open. */
export const checkAndHiddenCollectBasketsModal = layer.hide;

interface CollectBasketsProps {
  showsOwed: boolean;
  opened: CreditBasketItem[];
  onConfirm: OnConfirm;
}

function CollectBaskets({ showsOwed, opened, onConfirm }: CollectBasketsProps) {
  const [baskets, setBaskets] = useState(opened);
  const list = useRef<ScrollView>(null);
  const { bottom, slideOut } = useSlidingSheet(layer.closer);

  const confirm = () => {
    const fault = findPriceFault(baskets);
    if (fault) {
      Toast.show(fault);
      return;
    }
    onConfirm(baskets);
    slideOut();
  };

  return (
    <CollectBasketsModalContainer
      title="收筐"
      total={getCreditBasketListCountAmount(baskets)}
      bottom={bottom}
      close={slideOut}
    >
      <ScrollView ref={list} style={styles.list} alwaysBounceVertical={false}>
        <BasketRows
          baskets={baskets}
          showsOwed={showsOwed}
          onChange={setBaskets}
          onFocus={(y) => list.current?.scrollTo({ y, animated: false })}
        />
      </ScrollView>
      <VRNKeyboard
        keyboardType="goodsInput"
        keyboradTag={BASKET_KEYBOARD}
        defaultTouchLevel={countLevel(0)}
        touchLevelList={getBasketLevels(baskets)}
        paddingTop={16}
        onKeyClickListener={({ keyType }) => {
          if (keyType === KeyType.DEFAULT_SURE) confirm();
        }}
      />
    </CollectBasketsModalContainer>
  );
}

const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: color.background_modal, overflow: 'hidden' },
  list: { flexGrow: 0, ...bs.setMaxHeight(isPad ? 250 : 600) },
});
