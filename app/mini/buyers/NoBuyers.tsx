import { EmptyPage } from '@/common/component/display/EmptyPage';

export const NoBuyers = () => <EmptyPage desc={'没有买家哦\n点击下方【加买家】新增买家'} />;
