/*
 * Presses a row and a notice's button at set times after the page is redrawn with or without its
 * network notice. A row ignores a press that comes too soon after it moved, while the button that
 * came with the notice takes one at the same moment.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { DimPressArea } from '../press/DimPressArea';
import { PressGround } from '../press/PressGround';
import { Text } from '../typography/Text';
import { PageContainer } from './PageContainer';

jest.mock('./usePageFocus', () => ({ usePageFocus: jest.fn() }));

test('a thumb that was on its way when a notice moved the rows chooses none of them', () => {
  const choose = jest.fn();
  const tryAgain = jest.fn();
  const draw = (isShowNetWorkError: boolean) => (
    <PressGround>
      <PageContainer {...{ isShowNetWorkError }} againRefresh={tryAgain}>
        <DimPressArea onPress={choose}>
          <Text>王建军</Text>
        </DimPressArea>
      </PageContainer>
    </PressGround>
  );
  let now = performance.now();
  // Time stands still unless the test moves `now`, so each gap between a redraw and a press is
  // exact.
  jest.spyOn(performance, 'now').mockImplementation(() => now);
  const press = (text: string) => fireEvent.press(screen.getByText(text));

  render(draw(false));
  press('王建军');
  expect(choose).toHaveBeenCalledTimes(1);

  now += 1000;
  screen.rerender(draw(true));
  now += 100;
  press('王建军');
  expect(choose).toHaveBeenCalledTimes(1);
  // The notice itself is where it came.
  press('重新刷新');
  expect(tryAgain).toHaveBeenCalledTimes(1);

  // The notice came 400 ms ago by now, and the row counts again; at 100 ms it didn't.
  now += 300;
  press('王建军');
  expect(choose).toHaveBeenCalledTimes(2);

  now += 1000;
  screen.rerender(draw(false));
  now += 100;
  press('王建军');
  expect(choose).toHaveBeenCalledTimes(2);
});
