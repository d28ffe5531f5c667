/*
 * Plays the passing of a day while the page for choosing shifts stays open. The backend's list
 * shrinks between two loads, and both the count on the page and the ids handed to the next page
 * must follow it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { noteBooksChange } from '@/core/http/booksRevision';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton } from '@/testing/press';

test('shifts that have left the list with their day aren’t added up any more', async () => {
  const counter = await openCounter();
  const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
  const answer = (...days: string[]) =>
    counter.disturb('vrnStat/data/duty/handOrOnDutyList', () =>
      Response.json({
        code: 200,
        data: {
          totalHandCount: days.length,
          pageList: days.map((day) => {
            // Without an offset the text is read as local time, so each stamp is the local
            // midnight of its day.
            const dayTime = new Date(`${day}T00:00`).getTime();
            return {
              dayTime,
              dutyList: [{ handId: day, personName: '周敏', startTime: dayTime, handTime: dayTime }],
            };
          }),
        },
      }),
    );
  answer('2026-12-29', '2026-12-28');
  const { comeBack } = await openScreen(counter, 'ChooseClasses');
  // The latest day is ticked from the start, so this press brings the count from one to two.
  fireEvent.press(screen.getByText('2026-12-28'));
  screen.getByText('已选2/2');

  // It is the next day by now.
  answer('2026-12-29');
  act(noteBooksChange);
  await comeBack();
  screen.getByText('已选1/1');
  await pressButton(counter, '合并统计');
  expect(push).toHaveBeenCalledWith('ClassesCount', { handIdList: ['2026-12-29'] });
});
