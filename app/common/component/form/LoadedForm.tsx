import type { ReactNode } from 'react';
import type { Maybe } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { useLoad } from '@/core/useLoad';
import { EmptyPage } from '../display/EmptyPage';
import { PageContainer } from '../page/PageContainer';
import { RefusalNotice } from '../page/RefusalNotice';

interface LoadedFormProps<Stored> {
  /** Of the page while there is no form yet. */
  title: string;
  request: () => Promise<ApiResult<Maybe<Stored>>>;
  /** Draws the form, which has a page of its own. `load` is for those that have changed the record meanwhile. */
  children: (stored: Stored, load: () => Promise<void>) => ReactNode;
}

/**
 * A form that changes something: it begins with what is stored now, whatever the page below has shown since when. Until
 * that is there, nothing can be typed or saved.
 */
export function LoadedForm<Stored>({ title, request, children }: LoadedFormProps<Stored>) {
  const { data, refusal, load } = useLoad(request);
  if (data !== undefined && data !== null) return children(data, load);
  return (
    <PageContainer
      title={title}
      showBottomLine
      leftItem={{ layout: 'back' }}
      loading={data === undefined && !refusal}
    >
      {refusal ? <RefusalNotice refusal={refusal} load={load} /> : <EmptyPage />}
    </PageContainer>
  );
}
