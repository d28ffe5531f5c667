export type SearchEntry = Record<string, unknown>;

export interface SearchSection {
  title?: string;
  data?: readonly SearchEntry[];
  [field: string]: unknown;
}

export interface FilterOptions {
  isSectionData?: boolean;
  /** Names of the fields that the text is looked for in. */
  searchKeys?: readonly string[];
  /** "buyerManageFilter" looks at the nicknames of buyers too. */
  filterType?: string;
}

const contains = (value: unknown, text: string) =>
  value !== undefined && value !== null && String(value).includes(text);

function filterSections(sections: readonly SearchSection[], text: string, keys: readonly string[]) {
  const found: SearchSection[] = [];
  for (const section of sections) {
    // An amount of 0 is none here.
    const data = (section.data ?? []).filter((entry) =>
      keys.some((key) => entry[key] && contains(entry[key], text)),
    );
    if (data.length > 0) found.push({ ...section, data });
  }
  return found;
}

const hasNickname = ({ nicknameVOList }: SearchEntry, text: string) =>
  Array.isArray(nicknameVOList) &&
  nicknameVOList.some(({ allFirstSpell, name }) => contains(allFirstSpell, text) || contains(name, text));

/** The entries that contain a text as it was typed, or the sections that are left of them. */
export function filterEntries(
  list: readonly SearchEntry[],
  text: string,
  { isSectionData, searchKeys = [], filterType }: FilterOptions,
): readonly SearchEntry[] {
  if (text === '') return list;
  if (isSectionData) return filterSections(list, text, searchKeys);
  const byNickname = filterType === 'buyerManageFilter';
  return list.filter(
    (entry) =>
      searchKeys.some((key) => contains(entry[key], text)) || (byNickname && hasNickname(entry, text)),
  );
}
