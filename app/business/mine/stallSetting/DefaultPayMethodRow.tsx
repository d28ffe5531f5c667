/*
 * Shows the stall's default way to pay as a row and lets the person replace it in a popup. The
 * choice goes through changeConfig, and the row reads the result back from configManager.
 */
import { Loading } from '@/common/component/loading.screen/Loading';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { getSelectRows, showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { configManager } from '@/login/config/configManager';
import { changeConfig } from '@/login/configActions';
import { MineRow } from '../MineRow';

/** How buyers pay unless the cashier chooses another way. */
export function DefaultPayMethodRow() {
  const dispatch = useAppDispatch();
  const current = useAppSelector(() => configManager.getDefaultPayMethod());
  // Ids are turned into numbers before comparing, as text never equals a number under ===. Without
  // a match the row has no note.
  const name = useAppSelector(
    () =>
      configManager.getPayMethodConfigList().find(({ payMethod }) => Number(payMethod) === current)
        ?.description,
  );

  const change = async (payMethod: number) => {
    // Covers the time until the change has been dealt with.
    const endWait = Loading.waiting();
    await dispatch(changeConfig('defaultPayMethod', payMethod));
    endWait();
  };

  const choose = () => {
    // Built at each press, so methods disabled since the last time are gone.
    const options = configManager
      .getPayMethodConfigList()
      .filter(({ enable }) => enable)
      .map(({ payMethod, description }) => ({ label: description, value: Number(payMethod) }));
    showPopupWithContent(
      <PopupContainer title="默认收款方式">
        {getSelectRows({ data: options, value: current, onChange: change })}
      </PopupContainer>,
    );
  };
  return <MineRow title="默认收款方式" note={name} onPress={choose} />;
}
