/*
 * Takes a phone and a code to a login: it looks up the person's stalls, then logs in at once or
 * holds the input as a pending choice until a stall is selected. The login itself is the caller's
 * `loginOnPress`; failures of the requests made here end in a notice, a dispatch or the general
 * failure message.
 */
import { useRef, useState } from 'react';
import { apiService } from '@/core/api/apiService';
import type { LoginBody, StallChoice } from '@/core/api/sessionApi';
import { getMac } from '@/core/getMac';
import { type ApiFailure, ErrorCode } from '@/core/http/ApiResult';
import { RefusalCode } from '@/core/http/RefusalCode';
import { quietly, tellOfFailure } from '@/core/http/tellOfFailure';
import { useAppDispatch } from '@/core/store/hooks';
import { appActionTypes } from '../appActionTypes';
import { showLoginNotice } from './LoginNoticeContent';

export type LoginParams = Omit<LoginBody, 'address' | 'deviceId'>;

/**
 * Keeps the phone and code that were looked up, so the later login uses them even if the fields
 * have changed.
 */
interface Choice {
  params: LoginParams;
  stallList: StallChoice[];
}

const { CONT_SEND_MSG, NO_LGOIN_PERMISSION_CODE } = ErrorCode.BUSSINESS_CODE;

/** The road to a login: the SMS code, the stalls of the person, the login in one of them. */
export function useLoginRequests(loginOnPress: (params: LoginParams, callback: () => void) => void) {
  const dispatch = useAppDispatch();
  // A ref, because a second tap before the next render would still see the old `isLookingUp`.
  const canRequest = useRef(true);
  const [isLookingUp, setIsLookingUp] = useState(false);
  const [choice, setChoice] = useState<Choice>();
  const closeChoice = () => setChoice(undefined);

  /** Tells why a request failed, in the words of the backend where it has any. */
  const tell = (failure: ApiFailure, unexplained?: string) => {
    const { code, msg } = failure;
    if (code === CONT_SEND_MSG) showLoginNotice();
    else if (code === NO_LGOIN_PERMISSION_CODE) dispatch({ type: appActionTypes.LOGINED_NO_PERMISSION, msg });
    else tellOfFailure(failure, unexplained);
  };

  /** Resolves with whether the code is on its way. */
  const requestCode = async (phone: string): Promise<boolean> => {
    const result = await quietly(() => apiService.loginPhoneCode(phone));
    if (result.code === 200) return true;
    // This refusal is told in a notice only when a code is asked for; a stall lookup leaves it to
    // `tell`.
    if (result.code === RefusalCode.CODE_WITHOUT_RIGHTS) showLoginNotice({ msg: result.msg });
    else tell(result, '发送失败');
    return false;
  };

  // The choice stays open until `loginOnPress` calls `closeChoice`.
  const logInTo = (params: LoginParams, selectStallId?: StallChoice['stallId']) =>
    loginOnPress({ ...params, selectStallId }, closeChoice);

  const lookUpStalls = async (phone: string, code: string): Promise<void> => {
    if (!canRequest.current) return;
    canRequest.current = false;
    setIsLookingUp(true);
    const params = { phone, code, loginMode: 2, mac: await getMac() };
    const result = await quietly(() =>
      apiService.getLoginStallList({ ...params, smsType: 'login', systemType: 7 }),
    );
    canRequest.current = true;
    setIsLookingUp(false);

    if (result.code !== 200) {
      tell(result);
      return;
    }
    if (result.data?.firstLogin) return;
    const stallList = result.data?.stallRelationVOS ?? [];
    // Two stalls or more open the choice; a single one is taken directly, and an empty list logs
    // in with `selectStallId` undefined.
    if (stallList.length > 1) setChoice({ params, stallList });
    else logInTo(params, stallList[0]?.stallId);
  };

  return {
    requestCode,
    lookUpStalls,
    isLookingUp,
    choice,
    // Without a pending choice this does nothing.
    selectStall: (stallId: StallChoice['stallId']) => choice && logInTo(choice.params, stallId),
    closeChoice,
  };
}
