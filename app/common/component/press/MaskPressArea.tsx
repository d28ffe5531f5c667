import { DimPressArea, type DimPressAreaProps } from './DimPressArea';

/** The area around what an overlay shows. A press leaves it as it is; screen readers and the Tab key pass it over. */
export function MaskPressArea(props: DimPressAreaProps) {
  return <DimPressArea accessible={false} focusable={false} activeOpacity={1} {...props} />;
}
