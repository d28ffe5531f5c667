/** Tells a file by its content; nothing when it can't be read. */
export async function digestFile(uri: string): Promise<string | undefined> {
  const { File } = await import('expo-file-system');
  return new File(uri).info({ md5: true }).md5;
}
