/*
 * Opens the buyer form for a new buyer or an existing one, told apart by a `buyerId` in the
 * route's parameters. An existing buyer is loaded first and handed to the form as `saved`,
 * together with the function that saves changes to him; a new one starts with what the caller
 * knows. Both ways end in `OpenForm`, which adds the category's state and the store's dispatch.
 */
import { formPageColors } from '@/common/component/form/BaseFormPage';
import { LoadedForm } from '@/common/component/form/LoadedForm';
import { apiService } from '@/core/api/apiService';
import { appContext } from '@/core/context/appContext';
import type { ApiResult } from '@/core/http/ApiResult';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch } from '@/core/store/hooks';
import type { BuyerCategory } from '../state';
import type { ModifyBuyerParams, NewBuyerParams } from './AddBuyerFormParams';
import { BuyerForm, type BuyerFormProps } from './BuyerForm';
import { readCategory, readSavedBuyer, type SavedBuyer } from './SavedBuyer';
import { useBuyerCategory } from './useBuyerCategory';

/** The one form for buyers: new ones, changes, and the phone of a buyer who has bound the mini program. */
export function AddBuyerFormPage({ navigation, route }: ScreenProps<'AddBuyerFormPage'>) {
  const { params } = route;
  const page = { navigation, route };
  return 'buyerId' in params ? (
    <ModifiedBuyer {...page} params={params} />
  ) : (
    <NewBuyer {...page} params={params} />
  );
}

interface Opening<Params> extends Pick<BuyerFormProps, 'navigation' | 'route'> {
  params: Params;
}

function NewBuyer({ params, ...page }: Opening<NewBuyerParams>) {
  // Without `buyerInfo`, what remains describes the page that wants the buyer. The tag 'addBuyer'
  // means the management list, which isn't handed one, so `askingPage` stays undefined.
  const { buyerInfo = {}, ...caller } = params;
  const { name, phone, plateNumber } = buyerInfo;
  return (
    <OpenForm
      {...page}
      fromName="AddBuyer"
      canEditName
      firstField="buyerName"
      newValues={{ buyerName: name, buyerPhone: phone, plateNumber }}
      firstCategory={readCategory(buyerInfo)}
      askingPage={caller.tag === 'addBuyer' ? undefined : caller}
    />
  );
}

const firstFields = { 1: 'creditAlarm', 2: 'creditRemindTime' } as const;

/**
 * A failed reply is passed on as it is. A successful one without data gives `null` in place of a
 * record.
 */
async function loadBuyer({ tag, buyerId }: ModifyBuyerParams): Promise<ApiResult<SavedBuyer | null>> {
  const isBinding = tag === 'bindBuyerPhone';
  const reply = await (isBinding ? apiService.fetchBuyerInfo(buyerId) : apiService.fetchBuyerDetail(buyerId));
  if (reply.code !== 200) return reply;
  const saved = reply.data ? readSavedBuyer(reply.data) : null;
  // The stall was asked for the phone of whoever has just bound the mini program.
  return { ...reply, data: saved && isBinding ? { ...saved, warnsOfNewPhone: false } : saved };
}

function ModifiedBuyer({ params, ...page }: Opening<ModifyBuyerParams>) {
  // Unless the caller allows it, the name is only shown. Without an alarm flag the form begins
  // with the name; '2' would begin with the credit period.
  const { tag, alarmFlag, canEditBuyer = false } = params;
  return (
    <LoadedForm {...formPageColors} title="修改买家" request={() => loadBuyer(params)}>
      {(saved, _load, saveChanges) => (
        <OpenForm
          {...page}
          fromName={`${tag}${appContext.personId}`}
          saved={saved}
          saveChanges={saveChanges}
          canEditName={canEditBuyer}
          firstField={alarmFlag ? firstFields[alarmFlag] : 'buyerName'}
          firstCategory={saved.category ?? undefined}
        />
      )}
    </LoadedForm>
  );
}

/**
 * `OpenForm` supplies these three itself, so they are taken out of what its callers have to pass.
 */
type LoadedByForm = 'category' | 'setCategory' | 'dispatch';

interface OpenFormProps extends Omit<BuyerFormProps, LoadedByForm> {
  firstCategory?: BuyerCategory;
}

function OpenForm({ firstCategory, ...form }: OpenFormProps) {
  const dispatch = useAppDispatch();
  const [category, setCategory] = useBuyerCategory(firstCategory);
  return <BuyerForm {...form} category={category} setCategory={setCategory} dispatch={dispatch} />;
}
