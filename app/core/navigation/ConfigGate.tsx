import { type ReactNode, useEffect, useState } from 'react';
import { Notice } from '@/common/component/page/Notice';
import { PageContainer } from '@/common/component/page/PageContainer';
import { configManager } from '@/login/config/configManager';
import { LATE_CONFIG, useLateConfig } from '@/login/useLateConfig';
import { useAppSelector } from '../store/hooks';
import type { RouteName } from './routes';

/** Whatever becomes of the configuration, people can log out and read what they have agreed to. */
const openAlways: readonly string[] = [
  'Login',
  'Privacy',
  'Tabbar',
  'MiniTabsView',
  'Setting',
  'About',
  'CancelAccount',
] satisfies RouteName[];

function WaitingPage({ setIsOpen }: { setIsOpen: (isOpen: boolean) => void }) {
  const hasConfig = useAppSelector(({ config }) => config.haveConfig);
  const isOffline = useAppSelector(({ netWorkErrorReducer }) => netWorkErrorReducer.isShowNoInternetError);
  useEffect(() => setIsOpen(hasConfig), [hasConfig, setIsOpen]);
  const fetchConfig = useLateConfig();
  return (
    <PageContainer leftItem={{ layout: 'back' }} isShowNoInternetError={isOffline} loading={!fetchConfig}>
      <Notice text={LATE_CONFIG} button="重新加载" onPress={fetchConfig} />
    </PageContainer>
  );
}

/**
 * Pages read as they open what the stall sells by and how it is paid. Without its configuration an order that is opened
 * for a change would lose its figures, and any money would count as cash.
 */
export function ConfigGate({ route, children }: { route: string; children: ReactNode }) {
  const [isOpen, setIsOpen] = useState(() => openAlways.includes(route) || configManager.havConfig());
  return isOpen ? children : <WaitingPage setIsOpen={setIsOpen} />;
}
