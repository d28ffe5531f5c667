import { createRef, type ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { createSingleLayer } from '@/common/component/layers/createSingleLayer';
import { showPhotoActionSheet } from '@/common/component/popup/showPopupWithContent';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { BaseInputItem, type InputItemProps } from '../BaseInputItem';
import { isPicture, type PictureItem, type PictureList } from './PictureItem';
import { AddTile, PictureTile } from './PictureTile';
import { PictureViewer } from './PictureViewer';
import { type PictureSource, pickPicture } from './pickPicture';

export interface PictureUploadGridProps extends InputItemProps<PictureList> {
  /** The list to draw; its last entry is the tile that adds a picture. */
  value: PictureList;
  cellTitle?: string;
  /** Gets a new picture, or a failed one to send again. The owner uploads it and draws the grid anew. */
  uploadFile: (picture: PictureItem, isNew: boolean) => void;
  deleteFile: (timestamp: number) => void;
}

const MOST_PICTURES = 9;
const sources: PictureSource[] = ['camera', 'album'];

/** Up to nine pictures in three columns. It picks and shows them; its owner keeps and uploads them. */
export class PictureUploadGrid extends BaseInputItem<PictureList, PictureUploadGridProps> {
  private readonly preview = createSingleLayer('dialog');
  private readonly list = createRef<ScrollView>();
  /** The button that leads who has refused the camera or the album to the settings. */
  protected readonly settingsTitle?: string;

  override componentDidUpdate(previous: Readonly<PictureUploadGridProps>): void {
    super.componentDidUpdate(previous);
    // Only two rows show at once; the new picture and the next free place are in the last one.
    if (this.props.value.length > previous.value.length) this.list.current?.scrollToEnd();
  }

  override componentWillUnmount(): void {
    super.componentWillUnmount();
    this.preview.hide();
  }

  private showPreview = (picture: PictureItem): void => {
    const pictures = this.props.value.filter(isPicture);
    this.preview.show(
      <PictureViewer pictures={pictures} first={pictures.indexOf(picture)} onClose={this.preview.hide} />,
    );
  };

  private retry = (picture: PictureItem): void => this.props.uploadFile(picture, false);

  private delete = ({ timestamp }: PictureItem): void => this.props.deleteFile(timestamp);

  private askForPicture = (): void => {
    showPhotoActionSheet(async (key) => {
      const source = sources[key];
      const picture = source && (await pickPicture(source, this.settingsTitle));
      if (picture) this.props.uploadFile(picture, true);
    });
  };

  protected renderCount(): ReactNode {
    return <Text style={styles.count}>{`${Math.max(0, this.props.value.length - 1)}/${MOST_PICTURES}`}</Text>;
  }

  protected renderTiles(tileStyle: StyleProp<ViewStyle>, addTitle: string): ReactNode {
    const { value } = this.props;
    return value.map((item) =>
      isPicture(item) ? (
        <PictureTile
          key={item.timestamp}
          picture={item}
          style={tileStyle}
          onPress={this.showPreview}
          onRetry={this.retry}
          onDelete={this.delete}
        />
      ) : (
        value.length <= MOST_PICTURES && (
          <AddTile key="add" title={addTitle} style={tileStyle} onPress={this.askForPicture} />
        )
      ),
    );
  }

  override render(): ReactNode {
    return (
      <View>
        <View style={styles.head}>
          <Text style={styles.title}>{this.props.cellTitle}</Text>
          {this.renderCount()}
        </View>
        <ScrollView
          ref={this.list}
          bounces={false}
          overScrollMode="never"
          keyboardShouldPersistTaps="handled"
          style={styles.list}
          contentContainerStyle={styles.tiles}
        >
          {this.renderTiles(styles.tile, '上传图片')}
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  head: {
    ...bs.rowSbC,
    ...bs.setMarginTop(16),
    ...bs.setPaddingRight(16),
    backgroundColor: color.background_white_common,
  },
  title: { ...bs.setFont(28), color: color.text_main_title },
  count: { ...bs.setFont(28), color: color.text_placeholder },
  tile: { ...bs.setSquareImageStyle(156), ...bs.setBorderRadius(8) },
  list: { flexGrow: 0, ...bs.setMaxHeight(392), backgroundColor: color.background_white_common },
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    // Three pictures end where the input above them does.
    columnGap: bs.setWidth(17.9).width,
    rowGap: bs.setHeight(24).height,
    ...bs.setPaddingBottom(24),
  },
});
