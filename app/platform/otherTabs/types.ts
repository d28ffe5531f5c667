/** Tabs of a browser share what is stored, but not what they are doing. */
export interface OtherTabs {
  /** Tells them that this tab has it in hand, until the tab ends. */
  tell(name: string): void;
  hold(name: string): Promise<boolean>;
}
