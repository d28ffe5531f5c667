/*
 * Draws the page frame in several header variants, each from an entry in a table of props and each
 * in a box of fixed height. A last frame in its loading state stands outside the table, since it
 * needs a taller box and has no body.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { PageContainer, type PageContainerProps } from '@/common/component/page/PageContainer';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { Specimen } from '../Specimen';

export const title = 'Page frames';

/**
 * Shared by all frames that have a back item. Pressing it shows a toast and leaves the gallery
 * where it is.
 */
const back = { layout: 'back', onPress: () => Toast.show('返回') };

/**
 * The key serves as caption and as React key, and the frames appear in the order written here. The
 * gradient entry sets its title, items, back icon and status bar to light variants, because its
 * background colours are dark.
 */
const pages: Record<string, PageContainerProps> = {
  'Back item and a text item': { title: '买家详情', leftItem: back, rightItem: { title: '编辑' } },
  'Long text item': { title: '消息中心', leftItem: back, rightItem: { title: '全部标为已读' } },
  Pill: {
    title: '货品管理',
    leftItem: back,
    rightItem: { title: '确定', layout: 'confirm' },
    showBottomLine: true,
  },
  Outline: { title: '消息中心', leftItem: back, rightItem: { title: '全部已读', layout: 'border' } },
  'Icon on a gradient': {
    title: '数据看板',
    colors: ['#4B4E69', '#2F3146'],
    headerTitleColor: 'white',
    ItemsColor: 'white',
    leftIcon: img.navBackWhite,
    leftItem: back,
    rightItem: { icon: img.iconMore, layout: 'icon', title: '更多' },
    statusBarStyle: 'light',
  },
  'Network bars': { title: '首页', isShowNoInternetError: true, isShowNetWorkError: true },
};

export function Component() {
  return (
    <>
      {Object.entries(pages).map(([name, props]) => (
        <Specimen key={name} name={name}>
          <View style={styles.page}>
            <PageContainer {...props}>
              <View style={styles.body}>
                <Text>Body</Text>
              </View>
            </PageContainer>
          </View>
        </Specimen>
      ))}
      <Specimen name="Loading">
        <View style={styles.loadingPage}>
          <PageContainer title="订单详情" leftItem={back} loading />
        </View>
      </Specimen>
    </>
  );
}

/**
 * The body has flex: 1 and takes the height that the header leaves, so the boxes around the frames
 * need a height of their own.
 */
const styles = StyleSheet.create({
  page: bs.setHeight(320),
  loadingPage: bs.setHeight(800),
  body: { flex: 1, padding: 16, backgroundColor: '#F3F5F6' },
});
