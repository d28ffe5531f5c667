import { Loading } from '@/common/component/loading.screen/Loading';
import { apiService } from '@/core/api/apiService';
import type { CreatedBuyer } from '@/core/api/buyerApi';
import { askOnPage } from '@/core/navigation/askOnPage';

/** The buyer who should be created exists already, but is disabled: asks whether to take him back. */
export const enableBuyer = (
  { personId, name }: CreatedBuyer,
  isAlsoChosen: boolean,
  isOnShow: () => boolean,
  onEnabled: () => void,
): void =>
  askOnPage({
    isOnShow,
    undone: `买家【${name}】已停用，还没有启用`,
    message: `买家【${name}】已停用，是否启用${isAlsoChosen ? '并选择' : ''}此买家？`,
    confirmTitle: '启用',
    pressConfirm: async () => {
      const endWait = Loading.waiting();
      const reply = await apiService.forbiddenBuyer(personId, true);
      endWait();
      if (reply.code === 200) onEnabled();
    },
  });
