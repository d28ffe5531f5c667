import { screen } from '@testing-library/react-native';
import { apiService } from '@/core/api/apiService';
import { ORDER_TYPE } from '@/core/constants';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';

it('tells what is open of a slip that was repaid in part, so that the cards add up to the sum below', async () => {
  const counter = await openCounter();
  const slip = { orderNo: 'S1', orderType: ORDER_TYPE.whiteOrder, saleAmount: 500, creditAmount: 199.5 };
  const order = { orderNo: 'A1', todayNo: 7, saleAmount: '80', creditAmount: '80' };
  jest
    .spyOn(apiService, 'fetchCreditPurchase')
    .mockResolvedValue({ code: 200, data: { orderList: [slip, order] } });
  await openScreen(counter, 'MiniBuyerDetail', { buyerId: counter.books.buyers[0].personId });
  expect(screen.getAllByText(/^下欠：/).map(({ children }) => children[0])).toEqual([
    '下欠：199.5',
    '下欠：80',
  ]);
  screen.getByText('279.5');
});
