import { useId, useLayoutEffect, useState } from 'react';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch } from '@/core/store/hooks';
import { CreditSlipForm } from './CreditSlipForm';
import { type CreditSlipParams, openSlip, type SlipValues } from './openSlip';
import { useSlip } from './useSlip';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    CreditImportFormPage: CreditSlipParams;
  }
}

/** 历史赊欠录入: credit without goods, dated back as far as needed. Booked slips are changed here, too. */
export function CreditImportFormPage({ navigation, route }: ScreenProps<'CreditImportFormPage'>) {
  const dispatch = useAppDispatch();
  const [params] = useState(route.params);
  const [firstValues, setFirstValues] = useState<Partial<SlipValues>>();
  const page = useId();
  const slip = useSlip(page);

  // Before anything is drawn: the store may still hold an earlier slip.
  useLayoutEffect(() => setFirstValues(dispatch(openSlip(params, page))), [dispatch, params, page]);

  return (
    firstValues &&
    slip && (
      <CreditSlipForm
        navigation={navigation}
        route={route}
        params={params}
        firstValues={firstValues}
        slip={slip}
        dispatch={dispatch}
      />
    )
  );
}
