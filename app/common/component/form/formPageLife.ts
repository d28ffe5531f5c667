import { createContext } from 'react';

/** The life of a form page, as its form sees it. */
export interface FormPageLife {
  /**
   * The user is through with the page and its record is cleared. The page stays on screen while it slides out, and
   * whatever its fields still report would bring the record back.
   */
  hasLeft: boolean;
}

/** One lasting object for each page, which changes without a redraw. */
export const FormPageLifeContext = createContext<FormPageLife>({ hasLeft: false });
