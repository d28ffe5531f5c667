/** The text of an answer. */
export const readText = (response: Response): Promise<string> => response.text();
