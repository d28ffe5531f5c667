/** The text of an answer. Browsers put long ones together piece by piece, which takes them longer than all at once. */
export const readText = async (response: Response): Promise<string> =>
  new TextDecoder().decode(await response.arrayBuffer());
