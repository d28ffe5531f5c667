/*
 * Checks through the rendered page that a malformed warning figure blocks saving while its field
 * shows, and is emptied once overselling is allowed.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';

test('a wrong warning that does not show any more is not handed back', async () => {
  const onChange = jest.fn();
  // With storageType 2 the warning field shows from the start; pressing 允许 later sets it to 1,
  // which takes the field away.
  const level = { formId: 1, packKind: 3, level: '', unitList: [], hasUnits: false, storageType: 2 };
  const params = { productName: '番茄', productLevelCmdList: [level], sharesStock: false, onChange };
  await openScreen(await openCounter(), 'GoodsStock', params);
  fireEvent.changeText(screen.getByLabelText('库存预警值'), '1..2');
  fireEvent.press(screen.getByRole('button', { name: '保存' }));
  expect(onChange).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('radio', { name: '允许' }));
  fireEvent.press(screen.getByRole('button', { name: '保存' }));
  expect(onChange).toHaveBeenCalledWith([{ ...level, storageType: 1, warningNum: '' }]);
});
