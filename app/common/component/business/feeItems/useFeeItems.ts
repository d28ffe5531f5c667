import { useState } from 'react';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { useLoadOnce } from '@/core/useLoad';
import { useSteady } from '@/core/useSteady';
import { isSameKey } from '@/login/config/roleGroup';
import {
  type DictionaryItem,
  dictionaryOf,
  type FeeKind,
  feeKindTitle,
  requestDictionaryList,
} from './dictionaries';

/** The chosen item as a stored fee names it: by its id or its code. */
type FeeItem = Partial<DictionaryItem>;

interface FirstItems {
  kind: FeeKind;
  item?: FeeItem;
  /** Asks for items that are switched off, too. They aren't offered, but a stored fee may have one. */
  knowsDisabled?: boolean;
}

interface Choice {
  kind: FeeKind;
  /** The first item counts while there is none. */
  item?: FeeItem;
  /** Somebody has chosen the item: others are only kept in their place. */
  isChoice: boolean;
  /** The items that have come; emptied when they may have changed. */
  known: Map<FeeKind, DictionaryItem[]>;
}

/**
 * The items of one kind, and the chosen one, for a form. `picker` goes to a `FeeItemPicker`. `show` brings the items of
 * another kind, with the first one chosen.
 */
export function useFeeItems(
  navigation: CallerProps['navigation'],
  { knowsDisabled = false, ...first }: FirstItems,
) {
  const [{ kind, item, isChoice, known }, setChoice] = useState<Choice>(() => ({
    ...first,
    isChoice: first.item !== undefined,
    known: new Map(),
  }));

  const {
    data: all,
    refusal,
    load,
  } = useLoadOnce(async () => {
    const items = known.get(kind);
    if (items) return { code: 200, data: items };
    const result = await requestDictionaryList({
      ...dictionaryOf(kind),
      ...(!knowsDisabled && { enable: true }),
    });
    if (result.code === 200) known.set(kind, result.data);
    return result;
  }, [kind, known, knowsDisabled]);

  const data = knowsDisabled ? all?.filter(({ enable }) => enable) : all;
  const chosen: FeeItem | undefined = item ?? data?.[0];
  const choose = (next: FeeItem) => {
    if (next.id !== chosen?.id) setChoice((choice) => ({ ...choice, item: next, isChoice: true }));
  };

  const refresh = useSteady((stillSelected: boolean) => {
    const kept = stillSelected ? { item: chosen, isChoice } : { isChoice: false };
    setChoice({ kind, ...kept, known: new Map() });
  });

  const manage = () => {
    navigatorTool.setProps({ navigation }).push('RevenueManage', {
      title: feeKindTitle(kind),
      query: dictionaryOf(kind),
      // A stored fee may name its item by the code alone.
      payType: chosen?.id ?? all?.find(({ code }) => isSameKey(code, chosen?.code))?.id,
      refresh,
    });
  };

  const title = feeKindTitle(kind);
  const unknown = refusal ? `${title}项未加载，请重新刷新` : `${title}项正在加载，请稍候`;

  return {
    kind,
    chosen,
    /** Why nobody can say yet whether there is an item to choose; nothing once the items are there. */
    unknown: all ? undefined : unknown,
    /** False as long as the first item counts without anybody's choice. */
    isChoice,
    show: (next: FeeKind) => setChoice({ kind: next, isChoice: false, known }),
    picker: { data, refusal, load, onValueChange: choose, addFee: manage },
  };
}
