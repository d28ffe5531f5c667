import { useCallback, useState } from 'react';
import { Loading } from '@/common/component/loading.screen/Loading';
import { PageContainer } from '@/common/component/page/PageContainer';
import { goBuyerDetail } from '@/common/service/goBuyerDetail';
import { apiService } from '@/core/api/apiService';
import type { PageProps } from '@/core/navigation/pageProps';
import { useLoad } from '@/core/useLoad';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { CreditBuyerList } from './CreditBuyerList';
import type { DebtorRow } from './DebtorItem';
import { useQuickRepayment } from './useQuickRepayment';

/** Takes repayments straight from the list of those who owe something. */
export function CreditList({ navigation }: PageProps) {
  const debtors = useLoad(() => apiService.fetchBuyersCreditList());
  const [canSeeBuyers] = useState(() => checkPermission(Permission.PERMISSION_BUYER_MANAGER));
  const openBuyer = useCallback(
    ({ buyerId }: DebtorRow) => goBuyerDetail({ buyerId }, { navigation }),
    [navigation],
  );
  const repay = useQuickRepayment(navigation, debtors.load);
  return (
    <PageContainer
      title="快速还款"
      leftItem={{ layout: 'back' }}
      // Whoever leaves doesn't wait for a buyer's figures any more.
      onWillBlur={Loading.hidden}
    >
      <CreditBuyerList debtors={debtors} onPress={canSeeBuyers ? openBuyer : undefined} onRepay={repay} />
    </PageContainer>
  );
}
