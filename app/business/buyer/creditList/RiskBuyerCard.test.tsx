import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { homeActionTypes } from '@/business/home/state';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { createAppStore } from '@/core/store/createAppStore';
import { RiskBuyerCard } from './RiskBuyerCard';

it('appears with the first buyer at risk, and leads to those whom the figure counts', async () => {
  const push = jest.spyOn(navigatorTool, 'push').mockReturnValue();
  const { store } = await createAppStore();
  const take = (data: object) =>
    act(() => void store.dispatch({ type: homeActionTypes.SALEAMOUNT_AND_SALERECEIPTAMOUNT, data }));
  render(
    <Provider store={store}>
      <RiskBuyerCard navigation={{ dispatch: jest.fn() }} />
    </Provider>,
  );
  expect(screen.toJSON()).toBeNull();
  take({ exceedingCount: 0, overdueCount: '0' });
  expect(screen.toJSON()).toBeNull();
  take({ exceedingCount: '3', overdueCount: null });
  screen.getByText('3人');
  fireEvent.press(screen.getByText('0人'));
  expect(push).toHaveBeenCalledWith('TotalCreditList', { filterType: 'overdueCount' });
  fireEvent.press(screen.getByText('超额买家'));
  expect(push).toHaveBeenLastCalledWith('TotalCreditList', { filterType: 'exceedingCount' });
});
