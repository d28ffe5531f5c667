import { act, screen } from '@testing-library/react-native';
import { SearchButton } from '@/base/common/components/VRNSearch/SearchButton';
import { PageContainer } from '@/common/component/page/PageContainer';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';

test('goods that were just created are on show, and the search offers their first character', async () => {
  const counter = await openCounter();
  await openScreen(counter, 'GoodsManage');
  const offered = () => screen.UNSAFE_getByType(SearchButton).props.data;
  expect(offered()).not.toContain('杨');

  act(() => screen.UNSAFE_getByType(SearchButton).props.onSearch('苹'));
  await act(counter.settled);
  const level = { productName: '杨梅', categoryId: 17, saleType: 1, packKind: 3, unitPrice: 9 };
  await counter.ask('POST saas product/addProduct', { existLevel: false, productLevelCmdList: [level] });
  act(() =>
    screen.UNSAFE_getByType(PageContainer).props.refreshPage?.({ categoryId: -1, hasNewGoods: true }),
  );
  await act(counter.settled);
  expect(offered()).toContain('杨');
  screen.getByText('杨梅');
});
