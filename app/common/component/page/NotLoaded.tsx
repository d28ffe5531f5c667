import type { ApiFailure } from '@/core/http/ApiResult';
import { FetchingView } from './FetchingView';
import { RefusalNotice } from './RefusalNotice';

interface NotLoadedProps {
  refusal?: ApiFailure;
  load: () => void;
}

/** Fills the place of what a load hasn't brought: it is on its way, or says why it didn't come. */
export const NotLoaded = ({ refusal, load }: NotLoadedProps) =>
  refusal ? <RefusalNotice refusal={refusal} load={load} /> : <FetchingView />;
