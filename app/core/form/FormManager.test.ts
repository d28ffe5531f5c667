/*
 * Drives FormManager through to formDB, with listeners in the place of fields on screen. Values
 * and validity are written under the form's name and read back together, either directly or after
 * the event that makes fields check themselves. Both forms are removed after each test, or their
 * rows could carry over into the next.
 */
import { deviceEvents } from '@/platform/deviceEvents';
import { FormManager, FormValidateType, formResetEvent, formUpdateEvent } from './FormManager';

/**
 * Quotes and a condition stand in the name, so a filter that took it unescaped could reach the
 * other form's row.
 */
const form = 'say "buyer" AND form = "other"';

afterEach(() => {
  FormManager.reset(form);
  FormManager.reset('other');
});

test('a submission reads what the fields on screen found a moment ago', () => {
  const field = deviceEvents.addListener(formUpdateEvent(form), () =>
    FormManager.updateValidate(form, 'name', FormManager.getValue(form, 'name') !== ''),
  );
  FormManager.updateValue(form, 'name', '');
  // No field has checked itself yet, and a form without answers is not valid; the submission below
  // gets its false from the check of ''.
  expect(FormManager.getData(form).isValidate).toBe(false);
  expect(FormManager.submitAndGetData(form).isValidate).toBe(false);
  FormManager.updateValue(form, 'name', '王"五"');
  expect(FormManager.submitAndGetData(form)).toEqual({
    values: { name: '王"五"' },
    validators: { name: true },
    isValidate: true,
  });
  field.remove();
});

test.each([
  [{}, false],
  [{ a: true, b: true }, true],
  [{ a: true, b: false }, false],
  [{ a: true, b: 0 }, false],
])('with the validity %j the form is valid: %s', (validators, expected) => {
  for (const [field, validity] of Object.entries(validators)) {
    FormManager.updateValidate(form, field, validity);
  }
  expect(FormManager.getData(form).isValidate).toBe(expected);
});

test('forms keep to themselves; a reset of one forgets only that one', () => {
  FormManager.updateValue(form, 'name', 'a');
  FormManager.updateValue('other', 'name', 'b');
  const emptied = jest.fn();
  const field = deviceEvents.addListener(formResetEvent('other'), emptied);
  FormManager.restValueIfNeed(form);
  expect(emptied).not.toHaveBeenCalled();
  FormManager.restValueIfNeed('other');
  expect(emptied).toHaveBeenCalledTimes(1);
  field.remove();

  FormManager.reset(form);
  expect(FormManager.getValue(form, 'name')).toBeUndefined();
  // The reset event stores nothing by itself and its listener here is a mock, so 'b' is still
  // there.
  expect(FormManager.getValue('other', 'name')).toBe('b');
});

test('the kinds of check keep the numbers by which they are known', () => {
  expect([
    FormValidateType.day,
    FormValidateType.none,
    FormValidateType.password,
    FormValidateType.remark,
  ]).toEqual([0, 16, 24, 32]);
});
