/*
 * Lets the cashier count returned baskets and finish the collection by key. The held account feeds
 * the rows, the summary and the keyboard, and the amounts computed from it decide which keys are
 * offered and whether a pay method is asked for. A finishing key goes through pressCollectKey,
 * whose outcome is a message, a request to choose a buyer, or a collection to send. Sending and
 * leaving are left to the BasketCollection that is handed in.
 */
import { useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { sendFocus } from '@/base/common/components/VRNKeyboard2.0/channel';
import { KeyType, VRNKeyboard } from '@/base/common/components/VRNKeyboard2.0/VRNKeyboard';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { PayMethodSelector } from '@/common/component/business/payMethod/PayMethodSelector';
import { ReplenishTimePicker } from '@/common/component/form/ReplenishTimePicker';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { useOwnName } from '@/core/navigation/useOwnName';
import { configManager } from '@/login/config/configManager';
import { BasketRows } from '../gathering/panels/BasketRows';
import { BASKET_KEYBOARD, countLevel, getBasketLevels } from '../gathering/panels/basketEntry';
import type { BasketAccount } from './BasketAccount';
import type { BasketCollection } from './BasketCollection';
import { BasketSummary } from './BasketSummary';
import { BuyerRow } from './BuyerRow';
import { getBasketAmounts } from './basketAmounts';
import { getDisabledKeys, getKeyboardType, pressCollectKey } from './collectKeys';
import type { ReturnBasketPage } from './ReturnBasketParams';
import { useHeldAccount } from './useHeldAccount';
import { useRowInSight } from './useRowInSight';

interface BasketFormProps {
  /**
   * Only the starting point: later counts and buyers live in the held account.
   */
  opened: BasketAccount;
  page: ReturnBasketPage;
  /**
   * Has to stay the same instance across renders, since it remembers whether a request is running
   * or already booked. A fresh one would accept a second send.
   */
  collection: BasketCollection;
}

/**
 * The keys that finish the collection. Others, such as digits, are not passed to press.
 */
const COLLECT_KEYS: readonly KeyType[] = [KeyType.DEFAULT_SURE, KeyType.DEFAULT_CREDIT, KeyType.DEFAULT_CASH];

/** All of the screen below its title: the buyer, his baskets, what they come to, and the keys. */
export function BasketForm({ opened, page, collection }: BasketFormProps) {
  const { params } = page.route;
  // Coming from the cart, no orders were chosen, so the debt isn't narrowed to some of them.
  const orderNoList = params.from === 'CashHome' ? undefined : params.orderNoList;
  const { account, latest, changeBaskets, changeBuyer } = useHeldAccount(opened, orderNoList);
  const [payMethod, setPayMethod] = useState(() => configManager.getDefaultPayMethod());
  // Remains null until the picker reports a time, and so also when the settings hide the picker.
  const [replenishCreateTime, setReplenishCreateTime] = useState<number | null>(null);
  const rows = useRowInSight();
  const { buyer, baskets } = account;
  const amounts = getBasketAmounts(account);

  const keyboard = useOwnName(BASKET_KEYBOARD);
  // Another buyer may have other kinds. The first key that follows must find its field.
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever the buyer has changed
  useLayoutEffect(() => sendFocus(keyboard, countLevel(0)), [buyer]);

  const chooseBuyer = () =>
    navigatorTool.setProps(page).push('AddBuyer', {
      tag: 'ReturnBasket',
      reCashier: false,
      // The page that chooses the buyer doesn't wait for the new account.
      changeBuyer: (buyerId, buyerName, mainBuyerName) =>
        void changeBuyer({ buyerId, buyerName, mainBuyerName }),
    });

  const press = (key: KeyType) => {
    // Reads the account held at the moment of the press, not the one this render was drawn with,
    // so that a count entered just before isn't missed.
    const outcome = pressCollectKey(key, latest.current, { payMethod, replenishCreateTime, orderNoList });
    switch (outcome.kind) {
      case 'message':
        Toast.show(outcome.text);
        break;
      case 'chooseBuyer':
        Modal.showConfirmModal({
          message: '请选择买家',
          confirmTitle: '选择买家',
          pressConfirm: chooseBuyer,
        });
        break;
      // Nothing is awaited or locked here, because the collection itself drops a press while a
      // request runs or after it has been booked.
      case 'collection':
        void collection.send(outcome.params, outcome.buyer);
    }
  };

  // Only the buyer and the baskets scroll. The summary, the pay methods and the keyboard stay in
  // view below them. The pay methods appear only while the amounts leave an excess above 0, and
  // the buyer can be changed only when the screen was opened from the cart.
  return (
    <View style={styles.form}>
      <ScrollView
        ref={rows.scroller}
        style={styles.upper}
        alwaysBounceVertical={false}
        onLayout={rows.onScrollerLayout}
      >
        <View style={styles.head} onLayout={rows.onHeadLayout}>
          <BuyerRow account={account} onPress={params.from === 'CashHome' ? chooseBuyer : undefined} />
          {configManager.getEnableRepayTime() && !configManager.getEnableCreditBalance() && (
            <View style={styles.time}>
              <ReplenishTimePicker
                cellTitle="收筐时间"
                titleStyle={styles.caption}
                onValueChange={setReplenishCreateTime}
              />
            </View>
          )}
        </View>
        <BasketRows
          baskets={baskets}
          showsOwed={buyer !== undefined && buyer.buyerId > 0}
          onChange={changeBaskets}
          onFocus={rows.onFocus}
        />
      </ScrollView>
      <BasketSummary account={account} amounts={amounts} />
      {amounts.excess > 0 && (
        <PayMethodSelector selected={payMethod} onPressIndex={setPayMethod} style={styles.methods} />
      )}
      <VRNKeyboard
        keyboardType={getKeyboardType(amounts)}
        keyboradTag={BASKET_KEYBOARD}
        defaultTouchLevel={countLevel(0)}
        touchLevelList={getBasketLevels(baskets)}
        disenableAction={getDisabledKeys(amounts, buyer)}
        paddingTop={16}
        onKeyClickListener={({ keyType }) => {
          // The keyboard reports its other keys here as well, and those must not trigger a
          // collection.
          if (COLLECT_KEYS.includes(keyType)) press(keyType);
        }}
      />
    </View>
  );
}

/**
 * Both the form and its upper part flex, so the scrolling area shrinks when the pay methods appear
 * and the keyboard keeps its place.
 */
const styles = StyleSheet.create({
  form: { flex: 1, backgroundColor: color.background_page_common },
  upper: { flex: 1 },
  time: { ...bs.setBorderTopWidth(1.5), borderTopColor: color.border_common },
  caption: { fontWeight: '400', color: color.text_main_color },
  head: bs.setPaddingBottom(16),
  methods: { ...bs.setMarginHorizontal(24), ...bs.setMarginVertical(16) },
});
