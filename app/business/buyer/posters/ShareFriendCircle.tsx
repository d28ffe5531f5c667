// Not written yet.
export { NotBuiltYet as ShareFriendCircle } from '../../../core/navigation/NotBuiltYet';
