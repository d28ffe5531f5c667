import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { askToCheck } from './askToCheck';

test('a second notice leaves the first one to be read', () => {
  askToCheck('记在“张三”名下，请核对买家');
  askToCheck('请核对收款方式');
  Modal.hidden();
  expect(Modal.isHidden()).toBe(false);
  Modal.hidden();
  expect(Modal.isHidden()).toBe(true);
});
