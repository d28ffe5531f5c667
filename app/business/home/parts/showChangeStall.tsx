import { Loading } from '@/common/component/loading.screen/Loading';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import { apiService } from '@/core/api/apiService';
import type { StallChoice } from '@/core/api/sessionApi';
import { StallSwitchList } from './StallSwitchList';

let isAsking = false;

/** Lets the person choose among the stalls of the account, if that is still wanted once the list has come. */
export async function showChangeStall(
  onClick: (stall: StallChoice) => void,
  isStillWanted: () => boolean = () => true,
): Promise<void> {
  if (isAsking) return;
  isAsking = true;
  const endWait = Loading.waiting();
  const result = await apiService.getStallListV640();
  endWait();
  isAsking = false;
  // Why none came has been told. An empty list would say that there are no others.
  if (result.code !== 200 || !isStillWanted()) return;
  showPopupWithContent(
    <PopupContainer title="切换商行" autoScroll={false}>
      <StallSwitchList data={result.data ?? []} onClick={onClick} />
    </PopupContainer>,
  );
}
