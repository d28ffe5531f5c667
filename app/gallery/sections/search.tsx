import { StyleSheet, View } from 'react-native';
import { EmptyDataView } from '../../base/common/components/VRNSearch/EmptyDataView';
import { SearchHeader } from '../../base/common/components/VRNSearch/SearchHeader';
import { Toast } from '../../base/common/components/VRNToast/Toast';
import { bs } from '../../common/style/bs';
import { Specimen } from '../Specimen';

export const title = 'Search';

const search = (text: string) => Toast.show(`搜索：${text}`);

export function Component() {
  return (
    <>
      <Specimen name="SearchHeader">
        <SearchHeader placeholderText="请输入买家姓名或电话" onValueChange={search} />
      </Specimen>
      <Specimen name="With a text and a limited width">
        <SearchHeader defaultValue="西红柿" limitWidth={560} onValueChange={search} />
      </Specimen>
      <Specimen name="EmptyDataView">
        <View style={styles.empty}>
          <EmptyDataView />
        </View>
        <View style={styles.empty}>
          <EmptyDataView emptyType={1} />
        </View>
      </Specimen>
    </>
  );
}

const styles = StyleSheet.create({ empty: { ...bs.setHeight(720), backgroundColor: '#ffffff' } });
