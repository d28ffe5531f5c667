/*
 * Tells that a list is empty and how to add goods.
 */
import { EmptyPage } from '@/common/component/display/EmptyPage';

export const NoGoods = () => <EmptyPage desc={'没有货品哦\n点击下方【加货品】新增货品'} />;
