import { useLayoutEffect, useState } from 'react';
import type { ScreenProps } from '../../../core/navigation/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../core/store/hooks';
import { CreditSlipForm } from './CreditSlipForm';
import { type CreditSlipParams, openSlip, type SlipValues } from './openSlip';

declare module '../../../core/navigation/RouteParams' {
  interface RouteParams {
    CreditImportFormPage: CreditSlipParams;
  }
}

/** 历史赊欠录入: credit without goods, dated back as far as needed. Booked slips are changed here, too. */
export function CreditImportFormPage({ navigation, route }: ScreenProps<'CreditImportFormPage'>) {
  const dispatch = useAppDispatch();
  const [params] = useState(route.params);
  const [firstValues, setFirstValues] = useState<Partial<SlipValues>>();
  const slip = useAppSelector(({ creditBuyer }) => creditBuyer);

  // Before anything is drawn: the store may still hold an earlier slip.
  useLayoutEffect(() => setFirstValues(dispatch(openSlip(params))), [dispatch, params]);

  return (
    firstValues && (
      <CreditSlipForm
        navigation={navigation}
        params={params}
        firstValues={firstValues}
        slip={slip}
        dispatch={dispatch}
      />
    )
  );
}
