import { useContext, useRef, useState } from 'react';
import { apiService } from '@/core/api/apiService';
import { OpenPageContext } from '@/core/navigation/OpenPage';
import { useLoadOnce } from '@/core/useLoad';

/**
 * Whether the stall's lists show disabled records, and the way to change it for the whole stall. Nobody knows it until the
 * backend has answered or somebody has chosen; `retry` is there when no answer has come.
 */
export function useShowDisabled(config: string) {
  const { data: stored, refusal, load } = useLoadOnce(() => apiService.viewStallConfig({ config }), [config]);
  const [chosen, setChosen] = useState<boolean>();
  const isWriting = useRef(false);
  const { catchUp } = useContext(OpenPageContext);

  const showDisabled = chosen ?? (stored === undefined ? undefined : stored !== 'false');
  /** Resolves with whether the backend has taken the change. */
  const change = async (show: boolean): Promise<boolean> => {
    // A second tap would ask for the same change again.
    if (isWriting.current) return false;
    isWriting.current = true;
    // The setting tells whether to hide, which is what the lists show now.
    const result = await apiService.updateStallConfig({ config, checked: !show });
    isWriting.current = false;
    if (result.code !== 200) return false;
    setChosen(show);
    // The list below shows something else now.
    catchUp();
    return true;
  };
  return { showDisabled, change, retry: showDisabled === undefined && refusal ? load : undefined };
}
