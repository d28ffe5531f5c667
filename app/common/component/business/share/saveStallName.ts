import { apiService } from '@/core/api/apiService';
import { appContext } from '@/core/context/appContext';
import { isAnswer } from '@/core/http/isAnswer';
import type { AppThunk } from '@/core/store/types';
import { fetchStallInfo, getStallInfo } from '@/login/accountActions';
import { takeLoginTicket } from '@/login/loginTicket';
import { updateUserInfo } from '@/login/sessionActions';
import { UserInfoManager } from '@/login/UserInfoManager';
import { stallContact } from './stallContact';

interface NewStallName {
  stallName: string;
  /** Nothing when the person didn't touch it: then it stays as it is, also where the app doesn't know it. */
  address?: string;
}

/** Renames the stall; true when the backend has taken it and the stall is still the one that is open. */
export const saveStallName =
  ({ stallName, address }: NewStallName): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isCurrent = takeLoginTicket();
    const known = stallContact();
    const { stallPhone } = known;
    const newAddress = address ?? (known.address || undefined);
    const result = await apiService.updateStallNameAndPhone({ stallName, stallPhone, address: newAddress });
    // Maybe somebody else has named it meanwhile.
    if (isAnswer(result) && result.code !== 200) void dispatch(fetchStallInfo());
    if (result.code !== 200 || !isCurrent()) return false;
    const user = UserInfoManager.getInstance()
      .setStallName(stallName)
      .setAddress(newAddress ?? '');
    const userInfo = user.save().getUserInfo();
    if (userInfo) dispatch(updateUserInfo(userInfo));
    const { stallInfo } = appContext;
    if (Object.keys(stallInfo).length > 0) {
      appContext.stallInfo = { ...stallInfo, stallName, address: newAddress };
      dispatch(getStallInfo(appContext.stallInfo));
    }
    return true;
  };
