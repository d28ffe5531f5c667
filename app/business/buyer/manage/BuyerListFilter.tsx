import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useLayer } from '@/common/component/layers/useLayer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useLoadOnDemand } from '@/core/useLoad';
import { BuyerCategoryAction } from '../actions/BuyerCategoryAction';
import { BuyerFilterSheet } from './BuyerFilterSheet';

export interface BuyerListFilterProps {
  showSortView: boolean;
  /** Whether the stall's lists show disabled buyers; missing until it is known. */
  value?: boolean;
  /** Another try, once it has failed to come. */
  loadValue?: () => void;
  /** null for all, 0 for those without a category. */
  categoryId: number | null;
  /** Closes the sheet without applying anything. */
  onClose: () => void;
  update: (categoryId: number | null, value?: boolean) => void;
}

/** The filter of the management list. */
export function BuyerListFilter({
  showSortView,
  value,
  loadValue,
  categoryId,
  onClose,
  update,
}: BuyerListFilterProps) {
  const dispatch = useAppDispatch();
  const {
    data: loaded,
    refusal,
    load,
  } = useLoadOnDemand(() => dispatch(BuyerCategoryAction.getCategoryData()));
  // The store has those, too, that were made or renamed on a buyer's form since.
  const categories = useAppSelector(({ buyerList }) => buyerList.cateList);
  const isMissing = !loaded || !categories?.length;
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks once a showing, not again after an empty answer
  useEffect(() => {
    if (showSortView && isMissing) void load();
  }, [showSortView, load]);

  useLayer(
    'sheet',
    showSortView && (
      <BuyerFilterSheet
        categories={categories ?? []}
        missing={
          isMissing && refusal && <RefusalNotice refusal={refusal} load={load} style={styles.missing} />
        }
        value={value}
        loadValue={loadValue}
        categoryId={categoryId}
        onClose={onClose}
        update={update}
      />
    ),
    onClose,
  );
  return null;
}

const styles = StyleSheet.create({
  missing: { ...bs.setPaddingVertical(16), backgroundColor: color.background_white_common },
});
