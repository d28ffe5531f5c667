import { useCallback, useState } from 'react';
import { CreditShareAction } from '@/common/component/business/billShare/CreditShareAction';
import { hasRestrictedRole } from '@/common/component/business/billShare/hasRestrictedRole';
import { PageContainer } from '@/common/component/page/PageContainer';
import { goBuyerDetail } from '@/common/service/goBuyerDetail';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { umAnalyticEvent } from '@/platform/analytics/umAnalyticEvent';
import { CreditBuyers } from './CreditBuyers';
import type { CreditRow } from './creditFilter';
import { PostersButton } from './PostersButton';
import { type TotalCreditListPage, TotalCreditListType } from './TotalCreditListParams';
import { useCreditBuyers } from './useCreditBuyers';

/** Who owes the stall how much, and since when. Bills go out from here. */
export function TotalCreditList({ navigation, route }: TotalCreditListPage) {
  const [{ type, filterType, filterDelegable }] = useState(route.params ?? {});
  const [isOldSharePage] = useState(hasRestrictedRole);
  const [canSeeBuyers] = useState(() => checkPermission(Permission.PERMISSION_BUYER_MANAGER));
  const isToday = Number(type ?? TotalCreditListType.all) !== TotalCreditListType.all;
  const buyers = useCreditBuyers(navigation, isToday, isOldSharePage);

  const openBuyer = useCallback(
    ({ buyerId }: CreditRow) => {
      umAnalyticOnEvent(umAnalyticEvent.creditListBuyerDetailClick);
      goBuyerDetail({ buyerId }, { navigation });
    },
    [navigation],
  );
  const share = useCallback(
    // The amount is left out: whoever owes 0 by this list may still have orders to choose from.
    ({ creditAmount: _, ...buyer }: CreditRow) => CreditShareAction.showAction(buyer, navigation),
    [navigation],
  );
  const delegate = useCallback(
    ({ buyerId, phone }: CreditRow) =>
      navigatorTool.setProps({ navigation }).push('PublicWeb', {
        title: '委托催款',
        url: `advertisement-collection-form?buyerId=${buyerId}&phone=${encodeURIComponent(phone ?? '')}`,
        headerConfig: { showBottomLine: false },
      }),
    [navigation],
  );

  return (
    <PageContainer
      title="欠款列表"
      leftItem={{ layout: 'back' }}
      rightItem={{ customContent: <PostersButton navigation={navigation} /> }}
    >
      <CreditBuyers
        buyers={buyers}
        isToday={isToday}
        isOldSharePage={isOldSharePage}
        filterType={filterType}
        filterDelegable={filterDelegable === '1'}
        onItemClick={canSeeBuyers ? openBuyer : undefined}
        onShare={share}
        onDelegate={delegate}
      />
    </PageContainer>
  );
}
