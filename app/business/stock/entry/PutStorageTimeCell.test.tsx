import { act, fireEvent, render, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { TimeHourFormat } from '@/core/constants';
import { PutStorageTimeCell } from './PutStorageTimeCell';

test('the wheels open at the hour that was chosen, for who corrects it', async () => {
  const chosen = dayjs().subtract(3, 'day').hour(5).minute(0).format(TimeHourFormat);
  const onChange = jest.fn();
  render(
    <>
      <PutStorageTimeCell value={chosen} onChange={onChange} />
      <LayerHost />
    </>,
  );
  fireEvent.press(screen.getByText('入库时间'));
  await act(async () => void fireEvent.press(screen.getByText('确定')));
  expect(onChange).toHaveBeenCalledWith(chosen);
});
