/*
 * Shows the entries of `data` as a grid, four to a row, and keeps the pressed one as the field's
 * value together with its place. A press and the form's `resetValue` event both turn a place into
 * a value with `valueAt` and store it with the inherited `_setValue`; the state then decides which
 * cell is marked. Under `forbidEdit` the choice is drawn as one line of text instead.
 */
import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { sz } from '@/common/style/sz';
import { type DeviceEventSubscription, deviceEvents } from '@/platform/deviceEvents';
import { RoundButton } from '../button/VRNButton';
import { FittingText } from '../texts/FittingText';
import { baseItem, type ItemProps } from './baseItem';

export interface CollectionEntry {
  title: string;
  /**
   * Further fields travel along: the chosen value is a copy of the whole entry.
   */
  [field: string]: unknown;
}

/** The chosen entry with its place in the list. */
export type CollectionValue = CollectionEntry & { index: number };

export interface FormCollectionProps extends ItemProps<CollectionValue> {
  data?: readonly CollectionEntry[];
  /** Background of the selected cell, by its place. */
  selectedColors?: readonly ColorValue[];
  onClick?: (value: CollectionValue) => void;
  /** Shows the choice as a line that can't be changed. */
  forbidEdit?: boolean;
  isHidden?: boolean;
}

const CELLS_IN_ROW = 4;
const GAP = 20;
const RESET_DELAY = 250;
/**
 * What 750 leaves after two side margins and three gaps, split in four. With margins of 30 that
 * would be (750 - 60 - 60) / 4 = 157.5.
 */
const cellWidth = (750 - 2 * sz.sideMarginSize - (CELLS_IN_ROW - 1) * GAP) / CELLS_IN_ROW;

declare module '@/platform/deviceEvents' {
  interface DeviceEvents {
    /** The form's grids choose their first entry. */
    [resetValue: `${string}resetValue`]: undefined;
  }
}

/** A grid of choices, of which one is selected. */
export class FormCollection extends baseItem<CollectionValue, FormCollectionProps> {
  private resetValueEmitter?: DeviceEventSubscription;
  private resetTimer?: ReturnType<typeof setTimeout>;

  override componentDidMount(): void {
    super.componentDidMount();
    if (this.props.name === 'goodsPackage') return;
    this.resetValueEmitter = deviceEvents.addListener(`${this.formName()}resetValue`, () => {
      // Events in quick succession end in one choice, 250 ms after the last. `choose` reads `data`
      // only then, so a list that has changed meanwhile counts.
      clearTimeout(this.resetTimer);
      this.resetTimer = setTimeout(() => this.choose(0), RESET_DELAY);
    });
  }

  override componentWillUnmount(): void {
    this.resetValueEmitter?.remove();
    clearTimeout(this.resetTimer);
    super.componentWillUnmount();
  }

  private valueAt(index: number): CollectionValue | undefined {
    const entry = this.props.data?.[index];
    // `index` comes last and replaces one that the entry may carry itself. Past the end of the
    // list the result is undefined, and both callers then store nothing.
    return entry && { ...entry, index };
  }

  private choose(index: number): void {
    const value = this.valueAt(index);
    if (value) this._setValue(value);
  }

  private press(index: number): void {
    const value = this.valueAt(index);
    if (!value) return;
    // Runs before the value is stored, so the state still holds the old choice. A reset goes
    // through `choose` and doesn't call it.
    this.props.onClick?.(value);
    this._setValue(value);
  }

  private selectedIndex(): number {
    const { value } = this.state;
    // Records of the backend hold the place as a text.
    const index = value ? Number(value.index) : 0;
    // '2' with three entries marks the third cell; once the list has shrunk to two, or if the
    // place isn't a number, the first is marked. Only the marking falls back; the stored value
    // stays.
    return index >= 1 && index < (this.props.data?.length ?? 0) ? index : 0;
  }

  private renderForbidView(): ReactNode {
    const { title } = this.props;
    // Without a value nothing follows the colon; the first entry isn't assumed as in the grid.
    const { value } = this.state;
    if (!title) return null;
    return (
      <View style={[styles.forbidRow, this._backgroundStyle()]}>
        {typeof title === 'string' ? null : title}
        <Text style={styles.forbidText}>
          {typeof title === 'string' ? title : ''}：{value ? value.title : ''}
        </Text>
      </View>
    );
  }

  private renderCell({ title }: CollectionEntry, index: number): ReactNode {
    const { selectedColors } = this.props;
    const { height } = this.validatorCheck;
    const selected = index === this.selectedIndex();
    return (
      <RoundButton
        key={`${index} ${title}`}
        theme="white"
        selected={selected}
        style={[
          styles.cell,
          bs.setHeight(height),
          bs.setBorderRadius(height / 2),
          selected && styles.selectedCell,
          selected && selectedColors?.[index] !== undefined && { backgroundColor: selectedColors[index] },
        ]}
        onPress={() => this.press(index)}
      >
        <FittingText style={[styles.title, selected && styles.selectedTitle]}>{title}</FittingText>
      </RoundButton>
    );
  }

  override render(): ReactNode {
    const { data = [], forbidEdit, isHidden, isFullWidth } = this.props;
    // A hidden field is still mounted and goes on hearing resets.
    if (isHidden) return null;
    if (forbidEdit) return this.renderForbidView();
    return (
      <View style={this._backgroundStyle()}>
        {this._renderTitleView()}
        <View style={[styles.grid, isFullWidth && styles.inset]}>
          {data.map((entry, index) => this.renderCell(entry, index))}
        </View>
      </View>
    );
  }
}

/**
 * Scaled by `setWidth` like the cells, so that four of them and three gaps fit one row.
 */
const gap = bs.setWidth(GAP).width;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap },
  inset: bs.setMarginHorizontal(sz.sideMarginSize),
  cell: { ...bs.setWidth(cellWidth), ...bs.setBorderWidth(2), borderColor: color.border_gray },
  title: { ...f.h2, ...bs.setMarginHorizontal(12), flexShrink: 1, color: color.text_subtitle },
  selectedTitle: { color: color.text_green },
  selectedCell: { borderColor: color.border_green, backgroundColor: 'rgba(234, 250, 240, 1)' },
  forbidRow: { flexDirection: 'row', ...bs.setPaddingVertical(24) },
  forbidText: { ...f.h5, flexShrink: 1, color: color.text_main_title },
});
