import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { closeFouceUpdate, downloadApk } from '../accountActions';
import { UpdateVersionDialog } from './UpdateVersionDialog';

interface OfferedUpdateProps {
  /** The app's own checks are answered on the first pages, those that somebody asked for in the settings. */
  shownBy: 'showIndexModal' | 'showMyModal';
}

/** Offers the version that a check has found. */
export function OfferedUpdate({ shownBy }: OfferedUpdateProps) {
  const dispatch = useAppDispatch();
  const isShown = useAppSelector(({ myReducer }) => myReducer[shownBy]);
  const force = useAppSelector(({ myReducer }) => myReducer.force);
  const version = useAppSelector(({ myReducer }) => myReducer.version);
  const content = useAppSelector(({ myReducer }) => myReducer.content);
  if (!isShown) return null;
  return (
    <UpdateVersionDialog
      visible
      force={force}
      version={version}
      content={content}
      pressConfirm={() => void dispatch(downloadApk())}
      pressCancel={() => dispatch(closeFouceUpdate())}
    />
  );
}
