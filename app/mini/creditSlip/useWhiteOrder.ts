import { useMemo } from 'react';
import { addTile, isPicture } from '@/common/component/form/pictures/PictureItem';
import { PictureUploads } from '@/common/component/form/pictures/PictureUploads';
import { uploadPicture } from '@/common/component/form/pictures/uploadPicture';
import { FOLDER_TYPE } from '@/core/enums';
import { useAppSelector, useAppStore } from '@/core/store/hooks';
import type { RootState } from '@/core/store/types';
import { MINI_ORDER_ACTION_TYPES } from '@/login/miniActionTypes';
import type { WhiteOrderData } from './state';

const { CHANGE_WHITE_ORDER_UPDATE, CHANGE_WHITE_ORDER_CLEAN, WHITE_ORDER_UPDATE, WHITE_ORDER_CLEAN } =
  MINI_ORDER_ACTION_TYPES;

const nothing: Partial<WhiteOrderData> = {};

/** The slip that is written or changed. It lives in the store: a new one is still there when its page is opened again. */
export function useWhiteOrder(isChange: boolean) {
  const { dispatch, getState } = useAppStore();
  const actions = useMemo(() => {
    const select = ({ miniWhiteOrder }: RootState): Partial<WhiteOrderData> =>
      (isChange ? miniWhiteOrder.changeData : miniWhiteOrder.normalData) ?? nothing;
    const read = () => select(getState());
    const update = (data: Partial<WhiteOrderData>): void => {
      dispatch({ type: isChange ? CHANGE_WHITE_ORDER_UPDATE : WHITE_ORDER_UPDATE, data });
    };
    const clean = (): void => {
      dispatch({ type: isChange ? CHANGE_WHITE_ORDER_CLEAN : WHITE_ORDER_CLEAN });
    };
    const photos = new PictureUploads(
      () => (read().imgs ?? []).filter(isPicture),
      (pictures) => update({ imgs: [...pictures, addTile] }),
      (picture) => uploadPicture(picture, FOLDER_TYPE.order),
    );
    return { select, read, update, clean, photos };
  }, [dispatch, getState, isChange]);
  return { ...actions, slip: useAppSelector(actions.select) };
}

export type WhiteOrder = ReturnType<typeof useWhiteOrder>;
