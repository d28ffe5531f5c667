/*
 * Types, presses and blurs its way through mounted form fields, then compares what stands on the
 * screen with the record that `FormManager` keeps under one form name. Tests mount through `show`,
 * which also lets 60 ms of fake time pass, and go on through `submit` where sending matters. The
 * record exists apart from the mounted form: some tests fill it before mounting, and it is emptied
 * after each one. Timers are fake throughout, so delayed work runs only when the clock is moved.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FormManager, FormValidateType as Kind } from '@/core/form/FormManager';
import { Form, type FormProps } from './Form';
import { FormCollection } from './FormCollection';
import { FormLabelItem } from './FormLabelItem';
import { FormRadio } from './FormRadio';
import { FormTextInputItem } from './FormTextInputItem';
import { FormTitleInputItem } from './FormTitleInputItem';

const form = 'buyer';

const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

async function show(children: ReactNode, props?: FormProps) {
  const view = render(
    <Form formName={form} {...props}>
      {children}
    </Form>,
  );
  await wait(60);
  return view;
}

/** Sends the form as its page does. */
function submit() {
  // Filled once beforehand because TypeScript doesn't see the assignment inside the callback.
  // Sending needs `act`, as it makes fields draw their messages.
  let result = FormManager.getData(form);
  act(() => {
    result = FormManager.submitAndGetData(form);
  });
  return result;
}

const name = <FormTitleInputItem key="name" name="name" title="姓名" requisite validateType={Kind.name} />;
const phone = <FormTitleInputItem key="phone" name="phone" title="电话" validateType={Kind.phone} />;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  // All tests share one form name, so values and verdicts left here would turn up in the next
  // test.
  FormManager.reset(form);
  jest.useRealTimers();
});

test('an untouched form knows which fields are still missing, and tells so only when it is sent', async () => {
  await show([name, phone]);
  // An empty `name` fails because it is `requisite`; an empty `phone` passes, as its kind is
  // checked only once there is a text.
  expect(FormManager.getData(form).validators).toEqual({ name: false, phone: true });
  expect(screen.queryByText('姓名不能为空')).toBeNull();

  expect(submit().isValidate).toBe(false);
  expect(screen.getByText('姓名不能为空')).toBeTruthy();

  fireEvent.changeText(screen.getByLabelText('姓名'), '王五');
  expect(screen.queryByText('姓名不能为空')).toBeNull();
  expect(submit()).toMatchObject({ values: { name: '王五' }, isValidate: true });
});

test('a half-typed number is no fault until the field is left', async () => {
  await show(phone);
  const input = screen.getByLabelText('电话');
  fireEvent(input, 'focus');
  fireEvent.changeText(input, '138');
  // `138` is already wrong by now, but the message waits for the blur.
  expect(screen.queryByText('您输入电话号码有误，请重新输入')).toBeNull();
  fireEvent(input, 'blur');
  expect(screen.getByText('您输入电话号码有误，请重新输入')).toBeTruthy();
  expect(FormManager.getData(form).isValidate).toBe(false);
});

test('typing in one field redraws that field only', async () => {
  await show([name, phone], { onValueChange: () => {} });
  // Spied on only after mounting, so the first drawings don't count. The spy sits on the prototype
  // and therefore catches every field of this class.
  const render = jest.spyOn(FormTitleInputItem.prototype, 'render');
  for (const text of ['王', '王五', '王五六']) fireEvent.changeText(screen.getByLabelText('姓名'), text);
  // Each context is the field that was drawn. Three texts must give exactly three entries; a
  // redraw of `phone`, or a second one of `name`, would lengthen the list.
  expect(render.mock.contexts.map((field) => field.getProps().name)).toEqual(['name', 'name', 'name']);
  render.mockRestore();
});

test('two keys before the next drawing both count, and the record holds the last text', async () => {
  const onValueChange = jest.fn();
  await show(name, { onValueChange });
  const input = screen.getByLabelText('姓名');
  // One `act` around all three calls holds back the drawing, so the second key and the blur meet
  // handlers from before the first key. `fireEvent` would draw in between and hide a handler that
  // relies on stale state.
  act(() => {
    input.props.onChangeText('王');
    input.props.onChangeText('王五');
    input.props.onBlur();
  });
  expect(FormManager.getValue(form, 'name')).toBe('王五');
  expect(onValueChange).toHaveBeenLastCalledWith(expect.objectContaining({ values: { name: '王五' } }));
  expect(input.props.value).toBe('王五');
});

test('a field takes back what it held, follows its parent, and keeps its text when the parent has none', async () => {
  // Stands in the record before the field exists, as after an earlier visit. A wrong value taken
  // back this way shows its message at once, without a blur or a submit.
  FormManager.updateValue(form, 'phone', '138');
  const { rerender } = await show(phone);
  expect(screen.getByLabelText('电话').props.value).toBe('138');
  expect(screen.getByText('您输入电话号码有误，请重新输入')).toBeTruthy();

  const withValue = async (value: string | number) => {
    rerender(
      <Form formName={form}>
        <FormTitleInputItem name="phone" title="电话" validateType={Kind.phone} value={value} />
      </Form>,
    );
    await wait(60);
  };
  await withValue(13812345678);
  expect(screen.getByLabelText('电话').props.value).toBe('13812345678');
  // The record keeps the number as the parent gave it, while the input shows it as text.
  expect(FormManager.getValue(form, 'phone')).toBe(13812345678);

  fireEvent.changeText(screen.getByLabelText('电话'), '139');
  // The parent repeats the value it gave before, which must not undo the typing: `139` stays. An
  // empty value, next, doesn't wipe it either.
  await withValue(13812345678);
  expect(screen.getByLabelText('电话').props.value).toBe('139');
  await withValue('');
  expect(screen.getByLabelText('电话').props.value).toBe('139');
});

test('the length of a text is a button only while there is something to clear', async () => {
  await show(
    <FormTitleInputItem
      name="remark"
      title="备注"
      multiline
      numberOfLines={2}
      validateType={Kind.carNumber}
    />,
  );
  expect(screen.queryByRole('button')).toBeNull();
  fireEvent.changeText(screen.getByLabelText('备注'), '早到');
  // The role query finds the counter because it is the only button here. Clearing leaves an empty
  // text in the record, not `undefined`, and the counter stops being a button.
  fireEvent.press(screen.getByRole('button'));
  expect(FormManager.getValue(form, 'remark')).toBe('');
  expect(screen.queryByRole('button')).toBeNull();
});

test('a wrong field that is no longer shown does not keep the form from being sent', async () => {
  // A failed verdict under a name that no mounted field bears; the last submit passes only if it
  // is ignored.
  FormManager.updateValidate(form, 'gone since the last visit', false);
  const { rerender } = await show([name, phone]);
  fireEvent.changeText(screen.getByLabelText('姓名'), '王五');
  fireEvent.changeText(screen.getByLabelText('电话'), '1');
  expect(submit().isValidate).toBe(false);
  // Without `phone` its failed verdict for `1` must no longer count. `toMatchObject` would
  // tolerate a leftover phone value, so `isValidate` is what decides here.
  rerender(<Form formName={form}>{[name]}</Form>);
  expect(submit()).toMatchObject({ values: { name: '王五' }, isValidate: true });
});

test('a field inside a view is saved like any other; a closing form takes its record along', async () => {
  const onValueChange = jest.fn();
  // The `View` keeps `name` from being a direct child of the form, so the field has to find its
  // form from deeper down.
  const { unmount } = await show(
    [
      <View key="card">{name}</View>,
      <FormTitleInputItem key="phone" name="phone" title="电话" isNeedReset value="13812345678" />,
    ],
    { clearOnClose: true, onValueChange },
  );
  fireEvent.changeText(screen.getByLabelText('姓名'), '王五');
  const values = { name: '王五', phone: '13812345678' };
  expect(onValueChange).toHaveBeenLastCalledWith(expect.objectContaining({ values }));
  expect(submit()).toMatchObject({ values, isValidate: true });
  unmount();
  expect(FormManager.getData(form)).toMatchObject({ values: {}, validators: {} });
});

test('the grid shows the first cell as chosen but holds nothing until a tap', async () => {
  const onClick = jest.fn();
  const data = [{ title: '散装' }, { title: '定装', code: 7 }];
  await show(<FormCollection name="kind" title="包装" data={data} onClick={onClick} />);
  expect(FormManager.getValue(form, 'kind')).toBeUndefined();
  fireEvent.press(screen.getByText('定装'));
  // `index` isn't in the data: the grid adds the place of the cell, here 1 for the second, to a
  // record that otherwise stays whole.
  expect(onClick).toHaveBeenCalledWith({ title: '定装', code: 7, index: 1 });
  expect(FormManager.getValue(form, 'kind')).toEqual({ title: '定装', code: 7, index: 1 });
  // `getByRole` throws on several matches, so this also proves that the first cell is no longer
  // selected.
  expect(screen.getByRole('button', { selected: true })).toHaveTextContent('定装');
});

test('a switch starts as off and tells the form', async () => {
  const onRadioChange = jest.fn();
  const onValueChange = jest.fn();
  await show(<FormRadio name="on" title="启用" onRadioChange={onRadioChange} />, { onValueChange });
  const press = () => fireEvent.press(screen.getByRole('switch'));
  press();
  press();
  // The first call carries `true`, which shows that the switch began as off. Exactly two changes
  // reach the form, so mounting alone reports none.
  expect(onRadioChange.mock.calls).toEqual([[true], [false]]);
  expect(onValueChange).toHaveBeenCalledTimes(2);
});

test('a label is checked and sent like any other field', async () => {
  await show(
    <FormLabelItem name="name" label="姓名" value="一二三四五六七八九十" validateType={Kind.name} />,
  );
  // Nobody can type into a label, so the verdict has to come from its `value` alone; these ten
  // characters don't pass as a name.
  expect(submit()).toMatchObject({ isValidate: false });
});

test('a read-only field shows its value in one line', async () => {
  await show(<FormTextInputItem name="phone" title="电话" forbidEdit value="138" />);
  // A text query matches the whole content of one element, so title, colon and value must stand
  // together.
  expect(screen.getByText('电话：138')).toBeTruthy();
});

test('the cross shows only in a one-line field that has the focus and a text', async () => {
  await show([
    <FormTitleInputItem key="a" name="a" title="姓名" value="王五" />,
    <FormTitleInputItem key="b" name="b" title="备注" value="急" multiline numberOfLines={2} />,
  ]);
  expect(screen.queryByLabelText('清空')).toBeNull();
  fireEvent(screen.getByLabelText('备注'), 'focus');
  // No blur is sent when the focus goes on to the other field, so the next query, which allows one
  // match only, also shows that the multiline field still has no cross.
  expect(screen.queryByLabelText('清空')).toBeNull();
  fireEvent(screen.getByLabelText('姓名'), 'focus');
  fireEvent.press(screen.getByLabelText('清空'));
  expect(FormManager.getValue(form, 'a')).toBe('');
});
