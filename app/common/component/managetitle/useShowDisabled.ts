import { useContext, useEffect, useRef, useState } from 'react';
import { apiService } from '@/core/api/apiService';
import { OpenPageContext } from '@/core/navigation/OpenPage';

/** Whether the stall's lists show disabled records, and the way to change it for the whole stall. */
export function useShowDisabled(config: string) {
  // Unknown until the backend has answered or the user has chosen.
  const [stored, setStored] = useState<boolean>();
  const isWriting = useRef(false);
  const { catchUp } = useContext(OpenPageContext);

  useEffect(() => {
    let isGone = false;
    apiService.viewStallConfig({ config }).then((result) => {
      if (isGone || result.code !== 200) return;
      setStored((chosen) => chosen ?? result.data !== 'false');
    });
    return () => {
      isGone = true;
    };
  }, [config]);

  const showDisabled = stored ?? false;
  /** Resolves with whether the backend has taken the change. */
  const change = async (show: boolean): Promise<boolean> => {
    // A second tap would ask for the same change again.
    if (isWriting.current) return false;
    isWriting.current = true;
    // The setting tells whether to hide, which is what the lists show now.
    const result = await apiService.updateStallConfig({ config, checked: !show });
    isWriting.current = false;
    if (result.code !== 200) return false;
    setStored(show);
    // The list below shows something else now.
    catchUp();
    return true;
  };
  return { showDisabled, change };
}
