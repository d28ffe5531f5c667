import type { CashGoodsUnit } from '@/core/api/cashierApi';
import { analyticEvent, reportLog } from '@/core/api/serviceAnalytics';
import { loadPinyin } from '@/core/pinyin';
import type { AppThunk } from '@/core/store/types';
import { waitAtMost } from '@/core/waitAtMost';
import { CASH_ACTION_TYPES } from '../actionTypes';
import { whileWaiting } from '../checkout/checkoutRequests';
import { refreshAllGoods } from '../grid/fetchGridGoods';
import { audioOrderParser } from './audioOrderParser';
import {
  amountsForOther,
  type LineCellKey,
  prepareAudioGoodsLine,
  withFigure,
} from './prepareAudioGoodsLine';
import type { AudioGoodsModel, PickedGoods } from './state';

// The lines live in the store: they outlast the sheet that shows them, and so do the actions that change them.

export const setLines = (data: AudioGoodsModel[]) => ({ type: CASH_ACTION_TYPES.AUDIO_GOODS_LIST, data });

/** The goods were asked for when the sheet opened. Without an answer by now the order goes on with the earlier ones. */
const LONGEST_WAIT = 3000;

/** Adds what a spoken or typed text orders. */
export const addOrderText =
  (text: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    void reportLog(analyticEvent.VOICE_COUNT, { voiceData: text });
    const lines = audioOrderParser.parse(text);
    if (lines.length === 0) return;
    // The text has left its box by now: without a sign it would be entered once more.
    await whileWaiting(() => waitAtMost(LONGEST_WAIT, dispatch(refreshAllGoods())));
    try {
      await loadPinyin();
    } catch (error) {
      console.warn('Names can only be compared as they are written', error);
    }
    const { audioCash, cash } = getState();
    audioOrderParser.matchGoods(lines, audioCash.allGoodsList ?? []);
    const data = await Promise.all(
      lines.map((line) => prepareAudioGoodsLine(line, line.unit, cash.buyer.buyerId)),
    );
    dispatch({ type: CASH_ACTION_TYPES.ADD_AUDIO_GOODS_LIST, data });
  };

const changeLine =
  (row: number, change: (line: AudioGoodsModel) => AudioGoodsModel): AppThunk =>
  (dispatch, getState) => {
    const lines = getState().audioCash.audioGoodsList;
    dispatch(setLines(lines.map((line, index) => (index === row ? change(line) : line))));
  };

export const changeCell = (row: number, key: LineCellKey, value: string): AppThunk =>
  changeLine(row, (line) => withFigure(line, key, value));

export const deleteLine =
  (row: number): AppThunk =>
  (dispatch, getState) => {
    dispatch(setLines(getState().audioCash.audioGoodsList.filter((_, index) => index !== row)));
  };

/** Puts the goods that were picked for a line in its place, with what was said of it. */
export const replaceLine =
  (goods: PickedGoods, unit: CashGoodsUnit | undefined, row: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { audioCash, cash } = getState();
    const replaced = audioCash.audioGoodsList[row];
    if (!replaced) return;
    const named = { ...goods, ...amountsForOther(replaced, unit) };
    const line = await prepareAudioGoodsLine(named, unit, cash.buyer.buyerId);
    dispatch(changeLine(row, () => line));
  };
