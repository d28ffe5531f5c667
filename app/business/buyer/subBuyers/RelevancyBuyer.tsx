/*
 * Shows a main buyer and the list of those linked to it, and lets them be unlinked one by one. The
 * list comes from `getRelevancyList`; unlinking goes through `send` and then reads the list again,
 * so the rows come from the server's answer and aren't edited here. The button at the bottom opens
 * `SelectBuyerMerge` with the same parameters to link more.
 */
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { BottomButton } from '@/common/component/button/VRNButton';
import { DividerLine } from '@/common/component/display/DividerLine';
import { EmptyPage } from '@/common/component/display/EmptyPage';
import { useSending } from '@/common/component/loading.screen/useSending';
import { BottomBar } from '@/common/component/page/BottomBar';
import { NotLoaded } from '@/common/component/page/NotLoaded';
import { PageContainer } from '@/common/component/page/PageContainer';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { cs } from '@/common/style/cs';
import type { Id } from '@/core/api/types';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useLoad } from '@/core/useLoad';
import { deleteRelevancy, getRelevancyList } from '../actions/subBuyers';
import type { RelevancyBuyer as SubBuyer } from '../state';

/**
 * Merged into the shared `RouteParams`, which is how `ScreenProps<'RelevancyBuyer'>` and the
 * pushes to this page know their parameters.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    /** The main buyer. */
    RelevancyBuyer: { buyerId: Id; buyerName: string };
  }
}

/**
 * The person's number and not the index: after an unlinking the rows below move up, and an index
 * would hand them the state of the row before.
 */
const rowKey = ({ personID }: SubBuyer) => String(personID);

const Heading = ({ title }: { title: string }) => <Text style={styles.heading}>{title}</Text>;

/**
 * Long names shrink and wrap to two lines at most. The title and the unlink button beside them
 * have `flexShrink: 0`, so they keep their full width.
 */
const Name = ({ name }: { name: string }) => (
  <Text numberOfLines={2} style={styles.name}>
    {name}
  </Text>
);

/** A main buyer with the buyers who buy for it. */
export function RelevancyBuyer({ navigation, route }: ScreenProps<'RelevancyBuyer'>) {
  const { buyerId, buyerName } = route.params;
  // `subBuyers` is undefined as long as nothing was loaded, and then `NotLoaded` offers `load`
  // again. An empty array is truthy, so a buyer without links gets the `FlatList` with its empty
  // page and no heading.
  const { data: subBuyers, refusal, load } = useLoad(() => getRelevancyList(buyerId), [buyerId]);
  // `isSending` also blocks the swipe back, so that the page isn't left by it in the middle of a
  // request.
  const { send, isSending } = useSending();

  // Deleting and loading are one task for `send`; the list on screen is thus renewed before the
  // task ends.
  const unlink = ({ personID }: SubBuyer) =>
    send(async () => {
      // Must be awaited: a list asked for at the same time could still contain the buyer who is
      // being unlinked.
      await deleteRelevancy(buyerId, personID);
      // Whatever came back: without an answer he may be unlinked, and a refusal may come of what was done elsewhere.
      await load();
    });

  return (
    <PageContainer
      title="子买家管理"
      showBottomLine
      leftItem={{ layout: 'back' }}
      blockSideslipBack={isSending}
    >
      <View style={styles.page}>
        <View style={styles.row}>
          <Text style={styles.title}>主买家</Text>
          <Name name={buyerName} />
        </View>
        <View style={styles.gap} />
        {!subBuyers && <NotLoaded refusal={refusal} load={load} />}
        {subBuyers && (
          <FlatList
            data={subBuyers}
            keyExtractor={rowKey}
            ItemSeparatorComponent={DividerLine}
            ListHeaderComponent={subBuyers.length > 0 ? <Heading title="子买家" /> : null}
            ListEmptyComponent={EmptyPage}
            renderItem={({ item }) => (
              <View style={styles.row}>
                <Name name={item.buyerName ?? ''} />
                <DimPressArea accessibilityRole="button" hitSlop={16} onPress={() => unlink(item)}>
                  <Text style={styles.unlink}>解绑</Text>
                </DimPressArea>
              </View>
            )}
          />
        )}
      </View>
      <BottomBar>
        <BottomButton
          title="关联子买家"
          viewStyle={styles.button}
          onPress={() =>
            navigatorTool.setProps({ navigation }).push('SelectBuyerMerge', { buyerId, buyerName })
          }
        />
      </BottomBar>
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  row: {
    ...bs.rowSbC,
    ...bs.setHeight(112),
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
  },
  gap: bs.setHeight(16),
  title: { ...cs.list_item_title, flexShrink: 0, ...bs.setMarginRight(32) },
  name: { ...cs.list_item_title_bold, flexShrink: 1 },
  heading: {
    ...cs.list_item_title,
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(24),
    backgroundColor: color.background_white_common,
  },
  unlink: { flexShrink: 0, ...bs.setFont(32), ...bs.setMarginLeft(32), color: color.text_red_warning },
  button: { flex: 1 },
});
