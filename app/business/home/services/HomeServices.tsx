import { HomeQuestions } from '@/login/HomeQuestions';
import type { HomeBodyProps } from '../parts/HomeBodyProps';
import { usePushes } from '../push/usePushes';
import { StatisticsWebPreloader } from './StatisticsWebPreloader';
import { useHomeEvents } from './useHomeEvents';
import { usePrinterHeartbeat } from './usePrinterHeartbeat';
import { useStallServices } from './useStallServices';

/** The services that live as long as the home tab, and the two questions that may lie over it. */
export function HomeServices({ navigation }: HomeBodyProps) {
  useStallServices();
  useHomeEvents(navigation);
  usePrinterHeartbeat();
  const startPushes = usePushes({ navigation });
  return (
    <>
      <StatisticsWebPreloader navigation={navigation} />
      <HomeQuestions navigation={navigation} start={startPushes} />
    </>
  );
}
