import { act, screen } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { take } from '@/testing/take';
import { openForm, testForms } from '@/testing/testForms';
import { dice } from '../../../backend/testing/testDice';

// Whatever gets lost, and whenever the user leaves, comes back or goes on to the next one: each form books what the rule of
// `docs/architecture.md` says, on its real screen.

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/common/component/press/useIsSettled', () => ({ useIsSettled: () => () => true }));
jest.mock('@/printing/startPrinter');
jest.mock('@/common/component/business/share/showToastOrPicShare');

const ROUNDS = Number(process.env.ROUNDS ?? 16);
const STEPS = 9;
const MINUTE = 60_000;

const clock = Date.now;
const start = clock();
let passed = 0;
const passTime = (milliseconds: number) => {
  passed += milliseconds;
};
jest.spyOn(Date, 'now').mockImplementation(() => clock() + passed);
jest.spyOn(performance, 'now').mockImplementation(() => clock() - start + passed);
const tip = jest.spyOn(Modal, 'showTip').mockImplementation();

/** What the books make of a form. */
interface Booking {
  /** Of what a form sends, the books keep the first; else the last. */
  keepsFirst?: true;
  /** What was typed is there again when the page is opened once more. */
  keepsDraft?: true;
  /** All figures that the books hold. */
  read: (books: Counter['books']) => number[];
}

const readCounts = ({ stockCounts }: Counter['books']) =>
  [...stockCounts.values()].map(({ content }) => Number(JSON.parse(content)[1].number));

const bookings = {
  'an expense': {
    keepsFirst: true,
    read: ({ moneyEntries }) => [...moneyEntries.values()].map(({ amount }) => amount),
  },
  'a fee': { read: ({ supplierFees }) => [...supplierFees.values()].map(({ amount }) => Math.abs(amount)) },
  'a credit slip': {
    keepsDraft: true,
    read: ({ slips }) => [...slips.values()].map(({ orderSaleAmount }) => orderSaleAmount),
  },
  'a truck': { read: ({ batches }) => batches.map(({ plateNumber }) => Number(plateNumber)) },
  'a loss': { read: readCounts },
  'a count': { read: readCounts },
  'a repayment': {
    keepsFirst: true,
    read: ({ repayments }) =>
      [...repayments.values()].map(({ payMethodAmountList }) => payMethodAmountList[0]?.amount),
  },
  'a collection of baskets': {
    keepsFirst: true,
    read: ({ repayments }) =>
      [...repayments.values()].map(({ basketVoList }) => basketVoList[0]?.basketCount),
  },
} satisfies Partial<Record<keyof typeof testForms, Booking>>;

let counter: Counter;
const names = Object.keys(bookings) as (keyof typeof bookings)[];

interface Unheard {
  form: number;
  sent: Set<number>;
  time: number;
  place?: number;
  isAsked?: boolean;
  /** Its draft was taken up again much later: changed, it is another thing. */
  isClosed?: boolean;
  /** It was repeated then, and may have been meant as another one. */
  isDoubtful?: boolean;
}

/** What the books must hold, by the rule alone. */
class Expected {
  readonly figures: number[] = [];
  private unheard: Unheard[] = [];

  constructor(private readonly form: Booking) {}

  /** Gives whether the user has to be asked to look for something. */
  send(form: number, figure: number, fate: Fate): boolean {
    const isRecent = ({ time }: { time: number }) => Date.now() - time < 3 * MINUTE;
    const own = this.unheard.filter((one) => one.form === form);
    const thing = own.find(({ isClosed }) => !isClosed) ??
      own.findLast(({ sent }) => sent.has(figure)) ??
      this.unheard.findLast((one) => isRecent(one) && one.sent.has(figure)) ?? {
        form,
        sent: new Set<number>(),
        time: 0,
      };
    this.unheard = this.unheard.filter((one) => one !== thing);
    thing.isDoubtful ||= thing.isClosed;
    Object.assign(thing, { form, time: Date.now(), isAsked: false, isClosed: false });
    thing.sent.add(figure);
    if (fate !== 'never arrives') {
      if (thing.place === undefined) thing.place = this.figures.push(figure) - 1;
      else if (!this.form.keepsFirst) this.figures[thing.place] = figure;
    }
    if (fate !== 'is answered') {
      this.unheard.push(thing);
      return false;
    }
    const others = this.unheard.filter(({ isAsked }) => !isAsked);
    for (const other of others) other.isAsked = true;
    // What was corrected on a draft may have been meant as another one.
    const { keepsFirst, keepsDraft } = this.form;
    return (
      others.length > 0 ||
      ((keepsFirst || keepsDraft) === true && (thing.sent.size > 1 || thing.isDoubtful === true))
    );
  }

  takeUpDraft(form: number): void {
    for (const one of this.unheard) {
      if (one.form === form && Date.now() - one.time >= 3 * MINUTE) one.isClosed = true;
    }
  }
}

/** Comes before each press: none is the second one of a double tap. */
const pause = async () => {
  await act(counter.settled);
  passTime(3000);
};

const fates = ['is answered', 'is answered', 'is heard by nobody', 'never arrives'] as const;
type Fate = (typeof fates)[number];

test.each([...Array(ROUNDS).keys()].map((round) => [names[round % names.length], round] as const))(
  '%s is booked once, in sequence %i',
  async (name, round) => {
    const roll = dice(round + 1);
    counter = await openCounter();
    resetPermissionList(Object.values(CodeMappingCodePermission));
    const form = testForms[name];
    const booking: Booking = bookings[name];
    const before = booking.read(counter.books).length;
    const expected = new Expected(booking);
    const steps: string[] = [];
    let formId = 0;
    let figure = 0;
    let hasDraft = false;
    const open = async () => {
      if (hasDraft) expected.takeUpDraft(formId);
      else formId += 1;
      await openForm(counter, form);
      figure = 0;
    };
    await open();
    for (let step = 0; step < STEPS; step++) {
      if (figure === 0 || roll(3) === 0) {
        figure = 11 + roll(3);
        await take(form.fill(String(figure)), pause);
      }
      const fate = fates[roll(fates.length)];
      steps.push(`form ${formId} sends ${figure}, which ${fate}`);
      if (fate === 'is heard by nobody') counter.disturb(form.path, loseAnswer);
      if (fate === 'never arrives') counter.disturb(form.path, () => Response.json({}, { status: 504 }));
      tip.mockClear();
      await take([form.send], pause);
      await act(counter.settled);
      const mustAsk = expected.send(formId, figure, fate);
      const booked = booking.read(counter.books).slice(before);
      expect({ steps, booked }).toEqual({ steps, booked: expected.figures });
      const isAsked = tip.mock.calls.some(([{ message }]) => String(message).includes('未收到回复'));
      expect({ steps, isAsked }).toEqual({ steps, isAsked: mustAsk });
      hasDraft = booking.keepsDraft === true && fate !== 'is answered';
      if (fate !== 'is answered' && roll(2)) continue;
      const minutes = roll(3) === 0 ? 10 : 0;
      steps.push(`leaves for ${minutes} minutes`);
      screen.unmount();
      passTime(minutes * MINUTE + 2000);
      if (roll(4) === 0) {
        steps.push('opens the app again');
        await counter.restart();
        hasDraft = false;
      }
      await open();
    }
  },
);
