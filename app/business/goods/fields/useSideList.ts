import { useMemo, useState } from 'react';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { Send } from '@/common/component/loading.screen/useSending';
import type { Maybe } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { quietly, reasonOf } from '@/core/http/tellOfFailure';
import { watchPage } from '@/core/navigation/pageEntries';
import { useSteady } from '@/core/useSteady';

/** A list that a form offers a choice from. The form can be used without it; whatever needs the list says so. */
export interface SideList<Row> {
  /** Missing while they haven't come: nobody may take that for an empty list. */
  rows?: readonly Row[];
  /** Hands the rows over, now or once they have come after all. If they don't, the user is told why. */
  use: (take: (rows: readonly Row[]) => void) => void;
}

interface SideListOptions<Row> {
  /** What the list holds, for the user. */
  name: string;
  /** What came with the form. */
  loaded: readonly Row[] | undefined;
  request: () => Promise<ApiResult<Maybe<Row[]>>>;
  send: Send;
}

export function useSideList<Row>({ name, loaded, request, send }: SideListOptions<Row>) {
  const [late, setLate] = useState<readonly Row[]>();
  const rows = late ?? loaded;
  const use = useSteady((take: (rows: readonly Row[]) => void) => {
    if (rows) {
      take(rows);
      return;
    }
    const isOnShow = watchPage();
    void send(async () => {
      const reply = await quietly(request);
      if (reply.code !== 200) Toast.show(`${name}加载失败：${reasonOf(reply)}`);
      else {
        const came = reply.data ?? [];
        setLate(came);
        // Whoever has gone on to another page wants no sheet there.
        if (isOnShow()) take(came);
      }
    });
  });
  const list = useMemo((): SideList<Row> => ({ rows, use }), [rows, use]);
  return { list, replace: setLate };
}
