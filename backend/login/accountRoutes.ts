import { type Call, currentPerson, type Routes, runsFullStall } from '../call';
import type { Person } from '../demo/people';
import { declined } from '../protocol';
import { checkSmsCode, sendSmsCode } from './smsCodes';

/** Who gives up an account: its own person, who runs the stall. */
function requireOwnAccount(call: Call, phone: string | undefined): Person {
  const person = currentPerson(call);
  if (phone !== person.phone || !runsFullStall(call)) throw declined('只有档主本人可以注销账号');
  return person;
}

/** How a person gives up an account. Nobody can log in to it afterwards. */
export const accountRoutes: Routes = {
  'GET main vrnUser/disableStallSmsSend/*': {
    right: 'everybody',
    answer: (call) => {
      const { phone } = requireOwnAccount(call, call.segments[0]);
      sendSmsCode(call.state.cancellationCodes, phone, call.now, call.state.log);
    },
  },
  'PUT main vrnUser/disableStall/*': {
    right: 'everybody',
    answer: (call) => {
      const [phone, code] = call.segments;
      const { sessions, cancellationCodes } = call.state;
      const person = requireOwnAccount(call, phone);
      checkSmsCode(cancellationCodes, person.phone, code ?? '', call.now);
      cancellationCodes.delete(person.phone);
      person.cancelled = true;
      for (const { token, personId } of sessions.values()) {
        if (personId === person.personId) sessions.delete(token);
      }
    },
  },
};
