/** Where the page around the phone has its paper, if the app is shown on such a page. */
export const findPaperPlace = (): HTMLElement | null | undefined =>
  window.frameElement?.ownerDocument.getElementById('paper');
