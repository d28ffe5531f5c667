/*
 * Fills the area of its parent with either the refusal and a way to load again or, as long as
 * there is no refusal, the sign that data is being fetched.
 */
import { StyleSheet, View } from 'react-native';
import { FetchingView } from '@/common/component/page/FetchingView';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { ApiFailure } from '@/core/http/ApiResult';

interface ColumnsCoverProps {
  refusal?: ApiFailure;
  load: () => void;
}

/** Lies over the column and the goods until there is something to choose from. */
export const ColumnsCover = ({ refusal, load }: ColumnsCoverProps) => (
  <View style={styles.cover}>
    {refusal ? <RefusalNotice refusal={refusal} load={load} /> : <FetchingView style={styles.fetching} />}
  </View>
);

/**
 * Absolute placement takes the cover out of the layout, so what lies below keeps its size.
 */
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: color.text_white },
  fetching: bs.setPaddingTop(250),
});
