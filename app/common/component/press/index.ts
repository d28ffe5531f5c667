export { DimPressArea, DimPressArea as TouchableOpacity } from './DimPressArea';
export { HighlightPressArea, HighlightPressArea as TouchableHighlight } from './HighlightPressArea';
