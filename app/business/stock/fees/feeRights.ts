import { isSameKey } from '@/login/config/roleGroup';
import { UserInfoManager } from '@/login/UserInfoManager';
import type { StoredFee } from '../models';

export const isHandedOver = ({ handId }: StoredFee): boolean => Number(handId) > 0;

export const isOfColleague = ({ createUid }: StoredFee): boolean =>
  Boolean(createUid) && !isSameKey(createUid, UserInfoManager.getInstance().getPersonId());
