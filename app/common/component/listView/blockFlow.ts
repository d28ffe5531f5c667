import type { ViewStyle } from 'react-native';

/**
 * For the parent of many rows on which people type: browsers lay out all children of a flexible column whenever one
 * changes. There, vertical margins of the rows collapse, and press areas among them are only as wide as they need.
 */
export const blockFlow: ViewStyle = {};
