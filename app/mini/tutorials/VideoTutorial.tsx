/*
 * Loads the list of tutorials once, filters it by the search text and plays a chosen film in
 * `VideoPlayerModal`. The path runs from `data` and `condition` to `shown`, from there to an
 * `Entry`, and through `play` to `playerState`, which opens the player. Pulling the list down
 * calls the same `load` as the retry after a refusal.
 */
import { useEffect, useMemo, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import { EmptyPage } from '@/common/component/display/EmptyPage';
import { AutoLoadFlatList } from '@/common/component/listView/AutoLoadFlatList';
import { PullRefresh } from '@/common/component/listView/PullRefresh';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import type { Tutorial } from '@/core/api/statisticsApi';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useLoadOnce } from '@/core/useLoad';
import { VideoPlayerModal } from './VideoPlayerModal';

/**
 * Adds this page to the table of route parameters that all screens share;
 * `ScreenProps<'VideoTutorial'>` below takes its type from here.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    VideoTutorial: object;
  }
}

/**
 * An entry without a film address is still listed but can't be pressed; the second check in
 * `onPress` narrows the type to a string. Without a cover picture the play sign stands on the
 * plain background.
 */
const Entry = ({ tutorial, play }: { tutorial: Tutorial; play: (uri: string) => void }) => {
  const { title, imageUrl, videoUrl } = tutorial;
  return (
    <DimPressArea
      accessibilityRole="button"
      disabled={!videoUrl}
      style={styles.entry}
      onPress={() => videoUrl && play(videoUrl)}
    >
      <Text style={styles.title}>{title}</Text>
      <View style={styles.cover}>
        {imageUrl ? <Image source={{ uri: imageUrl }} resizeMode="cover" style={styles.picture} /> : null}
        <Image source={img.playImg} style={styles.sign} />
      </View>
    </DimPressArea>
  );
};

/** Films that show how the app is used. */
export function VideoTutorial(_: ScreenProps<'VideoTutorial'>) {
  // `data` is undefined until the first answer. A null answer counts as loaded and leads to the
  // empty page, not to endless loading.
  const { data, refusal, load } = useLoadOnce(() => apiService.getVideoData());
  const [condition, setCondition] = useState('');
  // A new list is shown in full, whatever stands in the search box.
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever a list comes
  useEffect(() => setCondition(''), [data]);
  // The empty condition is part of every string, so it keeps the whole list, even entries without
  // a title. Any other condition drops those: "打印" keeps "如何打印小票" but not an entry whose title is
  // missing. Upper and lower case are told apart.
  const shown = useMemo(
    () => (data ?? []).filter(({ title }) => (title ?? '').includes(condition)),
    [data, condition],
  );
  // One state for both values, so the player never opens with the address of the film before.
  const [playerState, setPlayerState] = useState({ visible: false, uri: '' });
  // React calls the outer function once and keeps the inner one, so `play` is the same function on
  // every render. Passed without the outer function, it would itself be run as the initialiser.
  const [play] = useState(() => (uri: string) => setPlayerState({ visible: true, uri }));

  // A refusal is shown in two ways. Before any list has come, `RefusalNotice` takes the place of
  // the list; once there is one, the list stays in the tree and the page container is told through
  // `isShowNetWorkError`.
  return (
    <PageContainer
      title="视频教程"
      leftItem={{ layout: 'back' }}
      loading={data === undefined && !refusal}
      isShowNetWorkError={data !== undefined && refusal !== undefined}
      againRefresh={load}
    >
      <View style={styles.body}>
        <SearchHeader
          placeholderText="搜索"
          inputHeight={bs.setHeight(80).height}
          changeText={setCondition}
          onValueChange={setCondition}
          style={styles.search}
        />
        {data === undefined ? (
          refusal && <RefusalNotice refusal={refusal} load={load} />
        ) : (
          <AutoLoadFlatList
            style={styles.list}
            data={shown}
            keyExtractor={({ title }, index) => `${title} ${index}`}
            renderItem={({ item }) => <Entry tutorial={item} play={play} />}
            ListEmptyComponent={<EmptyPage desc="还没有视频哦" />}
            keyboardShouldPersistTaps="handled"
            refreshControl={<PullRefresh refreshing={false} onRefresh={load} />}
          />
        )}
      </View>
      <VideoPlayerModal {...playerState} onRequestClose={() => setPlayerState({ visible: false, uri: '' })} />
    </PageContainer>
  );
}

/**
 * The picture is positioned absolutely and takes no room in the cover, so the play sign is laid
 * out as if alone, and it lies on top because it is rendered later.
 */
const styles = StyleSheet.create({
  body: { flex: 1, backgroundColor: color.background_page_common },
  search: bs.setHeight(128),
  list: { flex: 1 },
  entry: {
    ...bs.setMarginTop(16),
    ...bs.setPadding(32),
    backgroundColor: color.background_white_common,
  },
  title: { ...bs.setFont(34), fontWeight: 'bold', color: color.text_main_color },
  cover: {
    ...bs.rowCenterC,
    ...bs.setHeight(440),
    ...bs.setMarginTop(16),
    ...bs.setBorderRadius(8),
    overflow: 'hidden',
    backgroundColor: color.background_page_common,
  },
  picture: { ...StyleSheet.absoluteFill },
  // White around the green disc, which would be lost on a green cover.
  sign: {
    ...bs.setSquareImageStyle(72),
    ...bs.setBorderRadius(36),
    backgroundColor: color.background_white_common,
  },
});
