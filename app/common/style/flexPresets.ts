/*
 * Builds a flex style for every combination of direction, main axis and cross axis by joining one
 * key of each table into a name. A new key in a table extends both the record and its type.
 */
import type { FlexAlignType, ViewStyle } from 'react-native';

const directions = { row: 'row', column: 'column' } as const;
const arrangements = {
  Start: 'flex-start',
  Center: 'center',
  End: 'flex-end',
  Sb: 'space-between',
  Sa: 'space-around',
} as const;
const alignments = { S: 'flex-start', C: 'center', E: 'flex-end', Stretch: 'stretch' } as const;

export interface FlexPreset {
  flexDirection: 'row' | 'column';
  justifyContent: NonNullable<ViewStyle['justifyContent']>;
  alignItems: FlexAlignType;
}

/**
 * Must join the keys in the same order as the loops do, because the cast at the export hides any
 * difference from the compiler.
 */
type FlexPresetName = `${keyof typeof directions}${keyof typeof arrangements}${keyof typeof alignments}`;

const presets: Record<string, FlexPreset> = {};
for (const [direction, flexDirection] of Object.entries(directions)) {
  for (const [arrangement, justifyContent] of Object.entries(arrangements)) {
    for (const [alignment, alignItems] of Object.entries(alignments)) {
      // `column`, `Sa` and `Stretch` give `columnSaStretch`.
      presets[direction + arrangement + alignment] = { flexDirection, justifyContent, alignItems };
    }
  }
}

/** `rowSbC`: a row with space between its children, centred across; and so on for every combination. */
export const flexPresets = { myFlex: { flex: 1 }, ...(presets as Record<FlexPresetName, FlexPreset>) };
