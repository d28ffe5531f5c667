import { apiService } from '@/core/api/apiService';
import { answerInTime } from '@/core/http/answerInTime';
import { preparePinyin } from '@/core/pinyin';
import { getSimilarBuyerNames } from './getSimilarBuyerNames';

/** Names are compared by their sound, too. */
async function loadNames(): Promise<readonly string[] | undefined> {
  const pinyin = preparePinyin().then(
    () => true,
    () => false,
  );
  const reply = await answerInTime(() => apiService.getAllCustomerName());
  if (reply.code !== 200 || !(await pinyin)) return undefined;
  return (reply.data ?? []).filter((name) => name != null);
}

/** Looks for buyers whom somebody could take for the one in the form. */
export function createNameCheck() {
  let names: ReturnType<typeof loadNames> | undefined;

  const load = async () => {
    names ??= loadNames();
    const own = names;
    const loaded = await own;
    // The next check tries again.
    if (!loaded && names === own) names = undefined;
    return loaded;
  };

  return {
    /** Before they are needed: there may be thousands. */
    prepare: () => void load(),
    /** Nothing when the names can't be had. `ownName` is the saved name of the buyer who is being changed. */
    async find(typed: string, ownName?: string): Promise<string[] | undefined> {
      const known = await load();
      return known && getSimilarBuyerNames(typed, known, ownName);
    },
    /** Somebody may have been added since they came. */
    renew: () => {
      names = undefined;
      void load();
    },
  };
}
