import { useState } from 'react';
import type { GoodsFormLevel } from '../fields/GoodsFormLevel';

/** What the pages with settings of levels are opened with. */
export interface LevelSettingsParams {
  productName: string;
  productLevelCmdList: readonly GoodsFormLevel[];
  /** Gets the levels when the user saves the page. */
  onChange: (levels: readonly GoodsFormLevel[]) => void;
}

/** The levels as such a page changes them; the form keeps its own until the page hands these back. */
export function useLevelSettings({ productLevelCmdList, onChange }: LevelSettingsParams) {
  const [levels, setLevels] = useState(productLevelCmdList);
  return {
    levels,
    /** Changes one level, or all of them. */
    change: (values: Partial<GoodsFormLevel>, formId?: number) =>
      setLevels((current) =>
        current.map((level) =>
          formId === undefined || level.formId === formId ? { ...level, ...values } : level,
        ),
      ),
    handBack: () => onChange(levels),
  };
}
