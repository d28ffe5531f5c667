import { useState } from 'react';
import { isPicture, PictureStatus } from '@/common/component/form/pictures/PictureItem';
import { usePageFocus } from '@/common/component/page/usePageFocus';
import { useAppSelector, useAppStore } from '@/core/store/hooks';
import { initBTData } from './slipBuyer';
import type { CreditBuyerState } from './state';

/** Nobody has heard what became of photos that were on their way meanwhile. */
const resume = ({ imageList, ...slip }: CreditBuyerState) =>
  initBTData({
    ...slip,
    imageList: imageList.map((photo) =>
      isPicture(photo) && photo.status === PictureStatus.uploading
        ? { ...photo, status: PictureStatus.failed }
        : photo,
    ),
  });

/**
 * The slip of this page. It stays as it is while another one is entered on a page above, and has its place in the store
 * again when the page is back on show.
 */
export function useSlip(page: string): CreditBuyerState | undefined {
  const { dispatch, getState } = useAppStore();
  const entered = useAppSelector(({ creditBuyer }) => creditBuyer);
  const [own, setOwn] = useState<CreditBuyerState>();
  if (entered.page === page && entered !== own) setOwn(entered);
  usePageFocus({
    willFocus: () => {
      if (own && getState().creditBuyer.page !== page) dispatch(resume(own));
    },
  });
  return own;
}
