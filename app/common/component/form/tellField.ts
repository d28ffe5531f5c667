/** A field with what it holds, as a question about it has them: "赊欠限额：500元". */
export function tellField(
  title: string,
  value: string | number | boolean | null | undefined,
  unit = '',
): string {
  if (typeof value === 'boolean') return `${title}：${value ? '开启' : '关闭'}`;
  return `${title}：${value === undefined || value === null || value === '' ? '无' : `${value}${unit}`}`;
}
