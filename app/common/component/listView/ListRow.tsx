import { memo, type ReactElement, type ReactNode, useCallback } from 'react';
import { type CellRendererProps, type ListRenderItem, type ListRenderItemInfo, View } from 'react-native';

interface ListRowProps {
  draw: ListRenderItem<unknown>;
  info: ListRenderItemInfo<unknown>;
  extraData: unknown;
  edition: unknown;
}

/** Rows of a section list come with their section. */
const sectionOf = ({ info }: ListRowProps): unknown => (info as { section?: unknown }).section;

const isSame = (a: ListRowProps, b: ListRowProps): boolean =>
  a.draw === b.draw &&
  a.extraData === b.extraData &&
  a.edition === b.edition &&
  a.info.item === b.info.item &&
  a.info.index === b.info.index &&
  sectionOf(a) === sectionOf(b);

const ListRow = memo(({ draw, info }: ListRowProps): ReactNode => draw(info), isSame);

/**
 * A list draws all of its rows again for each few that scrolling brings in. With this way of drawing a row stays as
 * it is until its record or place changes, or `draw`, `extraData` or `edition` do.
 */
export function useListRows<Row>(
  draw: ListRenderItem<Row> | null | undefined,
  extraData: unknown,
  edition: unknown,
): ListRenderItem<Row> {
  return useCallback(
    (info) =>
      draw ? (
        <ListRow
          draw={draw as ListRenderItem<unknown>}
          info={info as ListRenderItemInfo<unknown>}
          extraData={extraData}
          edition={edition}
        />
      ) : null,
    [draw, extraData, edition],
  );
}

/** What a list puts into a cell: the row, and what separates it from the next one. */
const partsOf = ({ children }: CellRendererProps<unknown>) =>
  children as [row: ReactElement<ListRowProps> | null, separator?: ReactElement<{ highlighted?: boolean }>];

function isSameCell(a: CellRendererProps<unknown>, b: CellRendererProps<unknown>): boolean {
  const [row, separator] = partsOf(a);
  const [nextRow, nextSeparator] = partsOf(b);
  return (
    row?.type === ListRow &&
    nextRow?.type === ListRow &&
    isSame(row.props, nextRow.props) &&
    separator?.type === nextSeparator?.type &&
    separator?.props.highlighted === nextSeparator?.props.highlighted &&
    a.cellKey === b.cellKey &&
    a.onLayout === b.onLayout &&
    a.style === b.style
  );
}

/** The `CellRendererComponent` of a list with such rows: the views around them stay as they are, too. */
export const ListCell = memo(
  ({ children, style, onLayout, onFocusCapture }: CellRendererProps<unknown>) => (
    <View {...{ style, onLayout, onFocusCapture }}>{children}</View>
  ),
  isSameCell,
);
