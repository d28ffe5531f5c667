/*
 * Looks up the card component for the kind of transaction and renders it with that kind and its
 * params.
 */
import type { ComponentType } from 'react';
import { ToastType } from '@/core/ToastType';
import { HistortCreditShare } from './HistortCreditShare';
import type { PicShareParams } from './PicShareParams';
import {
  CollectBasketPicShare,
  MemoPicShare,
  OrderPicShare,
  RepayPicShare,
  type ResultCardProps,
  ReturnGoodPicShare,
} from './resultCards';

/**
 * The Record makes the compiler demand a card for each ToastType, so a new kind can't be forgotten
 * here. Cash and credit have the same card, which gets the kind as `shareType`.
 */
const cards: Readonly<Record<ToastType, ComponentType<ResultCardProps>>> = {
  [ToastType.cash]: OrderPicShare,
  [ToastType.credit]: OrderPicShare,
  [ToastType.memoCreate]: MemoPicShare,
  [ToastType.repayment]: RepayPicShare,
  [ToastType.returnGood]: ReturnGoodPicShare,
  [ToastType.collectBasket]: CollectBasketPicShare,
  [ToastType.importHistortCredit]: HistortCreditShare,
};

/** The card that shows the result of a transaction. */
export function picShareFactory(type: ToastType, params: PicShareParams) {
  const Card = cards[type];
  return <Card shareType={type} params={params} />;
}
