/*
 * Shows the reminder posters as a grid of two columns, where a tap on a picture enlarges it and a
 * tap on the button hands the poster to `sharePoster`. The screen keeps no state of its own: the
 * posters come from the fixed list `reminderPosters`, and each tile gets one of them together with
 * two callbacks. The tile knows neither the picture viewer nor the navigation, since the screen
 * binds both into those callbacks.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { ThemedButton } from '@/common/component/display/ThemedButton';
import { usePictureViewer } from '@/common/component/form/pictures/usePictureViewer';
import { PageContainer } from '@/common/component/page/PageContainer';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { safeArea } from '@/common/style/safeArea';
import type { PageProps } from '@/core/navigation/pageProps';
import { type ReminderPoster, reminderPosters } from './reminderPosters';
import { sharePoster } from './sharePoster';

/** Posters that remind all buyers at once, in the stall's moments. */
export function ShareFriendCircle({ navigation }: PageProps) {
  const showPictures = usePictureViewer();
  // The viewer gets a list of one picture, so `first` is 0 and the dots are off. What goes in as
  // `timestamp` is the poster's id, not a time.
  const enlarge = ({ id, image }: ReminderPoster) =>
    showPictures({ pictures: [{ timestamp: id, uri: img[image] }], first: 0, hasDots: false });

  return (
    <PageContainer title="朋友圈催款" showBottomLine leftItem={{ layout: 'back' }}>
      <FlatList
        data={reminderPosters}
        keyExtractor={({ image }) => image}
        numColumns={2}
        initialNumToRender={6}
        columnWrapperStyle={styles.row}
        contentContainerStyle={styles.grid}
        renderItem={({ item }) => (
          <PosterTile poster={item} onEnlarge={enlarge} onUse={(poster) => sharePoster(poster, navigation)} />
        )}
      />
    </PageContainer>
  );
}

interface PosterTileProps {
  poster: ReminderPoster;
  onEnlarge: (poster: ReminderPoster) => void;
  onUse: (poster: ReminderPoster) => void;
}

/**
 * The layers lie in the order in which they are written: picture, gradient, button. The gradient
 * covers the lower part of the picture's press area; without `pointerEvents="none"` it would take
 * the taps there, and they would no longer enlarge the picture.
 */
const PosterTile = ({ poster, onEnlarge, onUse }: PosterTileProps) => (
  <View style={styles.tile}>
    <DimPressArea
      accessibilityRole="imagebutton"
      accessibilityLabel="查看图片"
      style={StyleSheet.absoluteFill}
      onPress={() => onEnlarge(poster)}
    >
      <Image source={img[poster.image]} resizeMode="cover" resizeMethod="resize" style={styles.poster} />
    </DimPressArea>
    <LinearGradient pointerEvents="none" colors={['#FFFFFF', '#000000']} style={styles.shade} />
    <View style={styles.foot}>
      <ThemedButton
        theme="green"
        caption="使用"
        style={styles.button}
        textStyle={styles.caption}
        onPress={() => onUse(poster)}
      />
    </View>
  </View>
);

/**
 * Two tiles of 328 and the side padding of 32 on both sides take 720 design units, and
 * `space-between` turns the rest of the width into the gap between the columns. In the tile the
 * button sits in the middle: 16 to its left and a width of 296 leave 16 of 328 to its right.
 */
const styles = StyleSheet.create({
  grid: { ...bs.setPadding(32), paddingBottom: bs.setHeight(32).height + safeArea.bottom },
  row: { ...bs.setMarginBottom(24), justifyContent: 'space-between' },
  tile: { ...bs.setSquareImageStyle(328), ...bs.setBorderRadius(8), overflow: 'hidden' },
  poster: { width: '100%', height: '100%' },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, ...bs.setHeight(80), opacity: 0.35 },
  foot: { position: 'absolute', ...bs.setLeft(16), ...bs.setBottom(10) },
  button: { ...bs.setWidth(296), ...bs.setHeight(60), ...bs.setBorderRadius(8) },
  caption: { ...bs.setFont(28), fontWeight: 'bold' },
});
