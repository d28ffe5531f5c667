import dayjs from 'dayjs';

/** To the minute. */
export const dateTimeText = (time: number): string => dayjs(time).format('YYYY-MM-DD HH:mm');
