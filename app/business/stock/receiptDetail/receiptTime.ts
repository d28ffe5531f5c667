import dayjs from 'dayjs';
import type { StorageDetail } from '../models';

export const receiptTime = ({ createTime }: Pick<StorageDetail, 'createTime'>): string =>
  createTime ? dayjs(Number(createTime)).format('YYYY-MM-DD HH:mm') : '';
