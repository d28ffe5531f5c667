/*
 * Drives a small edit page the way a user does, and checks when leaving asks a question, what a
 * save hands over and what stays behind in the FormManager. `open` mounts the page beside a
 * LayerHost and moves the fake clock on, loading the record if there is one, so that typing is
 * compared with a settled original. FormManager, the dialog and the mocks outlive a page, hence
 * the clearing around each test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { FormManager, FormValidateType as Kind } from '@/core/form/FormManager';
import { LayerHost } from '../layers/LayerHost';
import { BaseFormPage, type FormPageConfig } from './BaseFormPage';
import { Form } from './Form';
import { FormRadio } from './FormRadio';
import { FormTitleInputItem } from './FormTitleInputItem';

interface Buyer {
  name: string;
  phone: string;
  remark: string;
  isVip: boolean;
}

interface Props {
  config?: Partial<FormPageConfig>;
  /** The record to edit. */
  buyer?: Partial<Buyer>;
  navigation: { dispatch: () => void };
}

const form = 'buyerForm';
const saved = jest.fn();
/** What the page does besides, when it leaves on its own account. */
const ownStep = jest.fn();

class BuyerPage extends BaseFormPage<Props, Buyer> {
  override componentDidMount() {
    super.componentDidMount();
    if (this.props.buyer) this.change({ loading: true });
  }

  /** The backend has answered. */
  load = () => this._showRecord({ name: '', phone: '', remark: '', isVip: false, ...this.props.buyer });

  /** What the frame asks when the back key is pressed. */
  pressBackKey = () => this.blockSideslipBack();

  save = () => this._submitOnPress();

  /**
   * `isNetEdit` follows `buyer`, and with it the form's name: a record gets a numbered one such as
   * `buyerForm/1`, a new page the plain `buyerForm`. `config` comes last, so a test can override
   * any of it.
   */
  protected override _pageConfig() {
    return { fromName: form, isNetSave: true, isNetEdit: Boolean(this.props.buyer), ...this.props.config };
  }

  protected override _goBack() {
    ownStep();
    super._goBack();
  }

  /**
   * The header's button, the dialog's confirm and `save` all end here, so `saved` counts each
   * submit that passed the checks, whichever way it came.
   */
  protected override _submitOnPress() {
    const result = super._submitOnPress();
    if (result.isValidate) saved(result.values);
    return result;
  }

  protected override _renderForm() {
    return (
      <Form formName={this.formName} onValueChange={this._onValueChange}>
        <FormTitleInputItem name="name" title="姓名" requisite validateType={Kind.name} />
        <FormTitleInputItem name="phone" title="电话" validateType={Kind.phone} />
        <FormTitleInputItem name="remark" title="备注" />
        <FormRadio name="isVip" title="贵宾" />
      </Form>
    );
  }
}

const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const dispatch = jest.fn();

async function open(props: Omit<Props, 'navigation'> = {}) {
  const page = createRef<BuyerPage>();
  const view = render(
    <>
      <BuyerPage ref={page} navigation={{ dispatch }} {...props} />
      <LayerHost />
    </>,
  );
  await wait(60);
  if (props.buyer) {
    act(() => page.current?.load());
    // Longer than the page's snapshot delay of 50. Until that timer has run, `isDataReady` is
    // false and typing leaves `isChanged` untouched.
    await wait(110);
  }
  return {
    ...view,
    isChanged: () => page.current?.state.isChanged,
    save: () => act(() => void page.current?.save()),
    /** Whether the page has to stay. */
    pressBackKey: () => {
      let stays: boolean | undefined;
      act(() => {
        stays = page.current?.pressBackKey();
      });
      return stays;
    },
  };
}

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const shown = (label: string) => screen.getByLabelText(label).props.value;
const toggle = () => fireEvent.press(screen.getByRole('switch'));
const pressBack = () => fireEvent.press(screen.getByText('返回'));
const stored = () => FormManager.getData(form).values;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => {
  act(() => Modal.hidden());
  FormManager.reset(form);
  FormManager.reset(`${form}Origin`);
  jest.useRealTimers();
});

test.each<[string, Partial<FormPageConfig>, () => void, boolean]>([
  ['nothing', {}, () => {}, false],
  [
    'a text that was typed and deleted',
    {},
    () => {
      type('姓名', '王');
      type('姓名', '');
    },
    false,
  ],
  ['a text', {}, () => type('姓名', '王'), true],
  ['a typed zero', {}, () => type('备注', '0'), true],
  ['a switch', {}, toggle, true],
  [
    'a switch there and back',
    {},
    () => {
      toggle();
      toggle();
    },
    false,
  ],
  ['a field that does not count', { ignoreChangeKeys: ['remark'] }, () => type('备注', '急'), false],
])('a new page with %s entered', async (_name, config, enter, asks) => {
  await open({ config });
  enter();
  pressBack();
  expect(screen.queryByText('您有内容未提交，是否保存？') !== null).toBe(asks);
  // The question and the closing exclude each other: a blocked back returns before
  // `navigatorTool.close`.
  expect(dispatch).toHaveBeenCalledTimes(asks ? 0 : 1);
});

test('the header leaves an unchanged page without the step that belongs to a save or a refusal', async () => {
  await open({ buyer: { name: '王五' } });
  pressBack();
  expect(dispatch).toHaveBeenCalledTimes(1);
  // `_checkGoBack` closes through the navigatorTool directly and passes over `_goBack`, where
  // `ownStep` sits.
  expect(ownStep).not.toHaveBeenCalled();
  expect(stored()).toEqual({});
});

test('an edited record is unchanged until it differs, and again once it is as before', async () => {
  const page = await open({ buyer: { name: '王五', isVip: true } });
  expect(page.isChanged()).toBe(false);
  type('姓名', '王');
  expect(page.isChanged()).toBe(true);
  type('姓名', '王五');
  expect(page.isChanged()).toBe(false);
  toggle();
  // The back check compares the form's present content with the original text itself; it doesn't
  // rely on `isChanged`.
  expect(page.pressBackKey()).toBe(true);
});

test('no value of one record gets into another, however its page was left', async () => {
  const first = await open({ buyer: { name: '王五', phone: '13812345678', remark: '急' } });
  expect(first.pressBackKey()).toBe(false);
  first.unmount();

  const second = await open({ buyer: { name: '赵六' } });
  // The second record has only a name; `load` writes the other fields as empty, so none shows the
  // first record's phone or remark.
  expect([shown('姓名'), shown('电话'), shown('备注')]).toEqual(['赵六', '', '']);
  fireEvent.press(screen.getByText('保存'));
  expect(saved).toHaveBeenCalledWith({ name: '赵六', phone: '', remark: '', isVip: false });
  expect(second.pressBackKey()).toBe(false);
  second.unmount();

  await open();
  expect([shown('姓名'), shown('电话')]).toEqual(['', '']);
});

// In the first row both pages have numbered names. In the second the lower one holds `buyerForm`,
// and the upper one, finding that name among the open forms, takes a numbered one.
test.each([
  ['a record', { name: '王五' }, { name: '赵六', phone: '13812345678' }],
  ['a new one', undefined, undefined],
])(
  'a page that opens above another one with %s leaves what is typed there alone',
  async (_what, own, next) => {
    const below = await open({ buyer: own });
    type('姓名', '王五');
    type('备注', '急');
    const above = await open({ buyer: next });
    expect(shown('备注')).toBe('');
    above.unmount();
    // `screen` still stands for the page rendered last, which is gone, so the lower one is saved
    // through its ref.
    below.save();
    expect(saved.mock.calls).toMatchObject([[{ name: '王五', remark: '急' }]]);
  },
);

test('a record that is still loading is not sent', async () => {
  FormManager.updateValidate(form, 'name', true);
  const page = createRef<BuyerPage>();
  // Rendered without `open`, which would load the record: `loading` stays true and
  // `_submitOnPress` turns any result into a refusal.
  render(<BuyerPage ref={page} navigation={{ dispatch }} buyer={{ name: '王五' }} />);
  await wait(60);
  fireEvent.press(screen.getByText('保存'));
  expect(saved).not.toHaveBeenCalled();
});

test('the dialog saves only a form without faults, and the page stays open', async () => {
  await open();
  type('电话', '138');
  pressBack();
  // Two texts read 保存: the header's button first, then the dialog's, since LayerHost stands after
  // the page.
  fireEvent.press(screen.getAllByText('保存')[1]);
  expect(screen.getByText('姓名不能为空')).toBeTruthy();
  expect(saved).not.toHaveBeenCalled();
  expect(dispatch).not.toHaveBeenCalled();
});

test('what is not saved is gone for good, even when a field still reports while the page slides out', async () => {
  await open();
  type('姓名', '王五');
  pressBack();
  fireEvent.press(screen.getByText('不保存'));
  expect(dispatch).toHaveBeenCalledTimes(1);
  // `dispatch` is a mock, so the page is still mounted. `hasLeft` is set by now, and the form no
  // longer gives its fields a name to write under.
  fireEvent(screen.getByLabelText('姓名'), 'blur');
  type('姓名', '王五六');
  expect(stored()).toEqual({});
});

test('a draft that is kept is there on the next visit, and is no change then', async () => {
  const config = { isNetSave: false };
  const first = await open({ config });
  type('姓名', '王五');
  pressBack();
  fireEvent.press(screen.getByText('保留'));
  expect(dispatch).toHaveBeenCalledTimes(1);
  first.unmount();

  // Drafts never take a numbered name, so the second page finds the entries under `buyerForm` and
  // takes its original text from them at mount.
  const second = await open({ config });
  expect(shown('姓名')).toBe('王五');
  expect(second.pressBackKey()).toBe(false);
  type('电话', '1');
  pressBack();
  fireEvent.press(screen.getByText('不保留'));
  expect(stored()).toEqual({});
});
