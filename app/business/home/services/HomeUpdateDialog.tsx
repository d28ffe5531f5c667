/*
 * Shows the update dialog for as long as the store says so, and turns its two buttons into
 * actions. It keeps no state of its own, so it closes when the store's flag changes.
 */
import { useAppDispatch, useAppSelector } from '../../../core/store/hooks';
import { closeFouceUpdate, downloadApk } from '../../../login/accountActions';
import { UpdateVersionDialog } from '../../../login/update/UpdateVersionDialog';

/** Offers the version that the check at the start has found. */
export function HomeUpdateDialog() {
  const dispatch = useAppDispatch();
  const isShown = useAppSelector(({ myReducer }) => myReducer.showIndexModal);
  const force = useAppSelector(({ myReducer }) => myReducer.force);
  const version = useAppSelector(({ myReducer }) => myReducer.version);
  const content = useAppSelector(({ myReducer }) => myReducer.content);
  // Has to stay below the hooks: React needs the same ones in each render, and an earlier return
  // would skip some while the dialog is hidden.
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
