import { type ReactNode, useMemo } from 'react';
import type { Maybe } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { useLatest } from '@/core/useLatest';
import { useLoadOnce } from '@/core/useLoad';
import { EmptyPage } from '../display/EmptyPage';
import { PageContainer, type PageContainerProps } from '../page/PageContainer';
import { RefusalNotice } from '../page/RefusalNotice';
import { createSaveChanges, type SaveChanges } from './saveChanges';

/** The header is that of the page while there is no form yet. */
interface LoadedFormProps<Stored> extends Pick<PageContainerProps, 'headerTitleColor' | 'ItemsColor'> {
  title: string;
  request: () => Promise<ApiResult<Maybe<Stored>>>;
  /**
   * Draws the form, which has a page of its own. It saves by `saveChanges`, so that what others have changed meanwhile
   * stays. `load` is for those that have changed the record meanwhile.
   */
  children: (stored: Stored, load: () => Promise<void>, saveChanges: SaveChanges<Stored>) => ReactNode;
}

/**
 * A form that changes something: it begins with what is stored now, whatever the page below has shown since when. Until
 * that is there, nothing can be typed or saved.
 */
export function LoadedForm<Stored>({ request, children, ...header }: LoadedFormProps<Stored>) {
  const { data, refusal, load } = useLoadOnce(request);
  const latestRequest = useLatest(request);
  const form = useMemo(
    () =>
      data !== undefined &&
      data !== null && {
        stored: data,
        saveChanges: createSaveChanges<Stored>(data, () => latestRequest.current()),
      },
    [data],
  );
  if (form) return children(form.stored, load, form.saveChanges);
  return (
    <PageContainer
      {...header}
      showBottomLine
      leftItem={{ layout: 'back' }}
      loading={data === undefined && !refusal}
    >
      {refusal ? <RefusalNotice refusal={refusal} load={load} /> : <EmptyPage />}
    </PageContainer>
  );
}
