import dayjs from 'dayjs';
import { readStamp } from '@/core/readTime';
import type { StorageDetail } from '../models';

export const receiptTime = ({ createTime }: Pick<StorageDetail, 'createTime'>): string =>
  createTime ? dayjs(readStamp(createTime)).format('YYYY-MM-DD HH:mm') : '';
