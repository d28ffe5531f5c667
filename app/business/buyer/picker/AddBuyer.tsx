/*
 * Lets another page ask for a buyer: the user picks one from the list or goes on to create one by
 * form or from the contacts. The asking page's route params travel along on all three ways, so
 * that the next step knows who asked. A pick is handed to `handOverBuyer` together with a function
 * that closes this page, and a shared flag stops further picks once that function has run.
 */
import { useCallback, useRef, useState } from 'react';
import { NewContactMenu } from '@/common/component/business/contacts/NewContactMenu';
import { useContactsRequest } from '@/common/component/business/contacts/useContactsRequest';
import { PageContainer } from '@/common/component/page/PageContainer';
import { useHasLeft } from '@/common/component/page/useHasLeft';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { sound } from '@/core/sound';
import { useAppDispatch } from '@/core/store/hooks';
import type { AppThunk } from '@/core/store/types';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { type AskingPage, type ChosenBuyer, handOverBuyer } from '../actions/handOverBuyer';
import { BuyerSelectList } from './BuyerSelectList';

/**
 * Adds the params of this route to the common type, so that `ScreenProps<'AddBuyer'>` is known to
 * the compiler.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    AddBuyer: AskingPage;
  }
}

/** What the form for a new buyer begins with: the category that the list shows, if it is a real one. */
const startOfNewBuyer = (): AppThunk<object> => (_dispatch, getState) => {
  // Nothing selected counts as 0. An id of 3 goes into the form with its name, while 0 or a
  // negative id, as the entries for no category and for all have, leaves both fields out.
  const { categoryId = 0, categoryName } = getState().buyerList.selectCate ?? {};
  const category = categoryId > 0 ? { categoryId, categoryName } : {};
  return { name: '', phone: '', plateNumber: '', buyerId: '', ...category };
};

/** Finds or creates a buyer for the page that asks for one. */
export function AddBuyer(props: ScreenProps<'AddBuyer'>) {
  const dispatch = useAppDispatch();
  const hasLeft = useHasLeft();
  // Asked once when the page mounts, so the menu does not come or go while the page is open.
  const [canCreate] = useState(() => checkPermission(Permission.PERMISSION_BUYER_CREATE));
  // Keeps the props of the first render. `page` and `params` therefore stay the same objects, and
  // `selectBuyer` does not change with each render, which the memoized rows below rely on.
  const page = useRef(props).current;
  const { params } = page.route;
  const requestContacts = useContactsRequest(page.navigation, { titleName: '导入买家', guidesAtOnce: true });

  const selectBuyer = useCallback(
    (buyer: ChosenBuyer) => {
      // A tap while the page slides out must not change the buyer once more, nor close the page below.
      if (hasLeft.current) return;
      sound.speech(`选择买家${buyer.name}`);
      // The flag is set before closing, so a tap during the slide already finds it. Until `leave`
      // is called, the page stays open and can take another pick.
      const leave = () => {
        hasLeft.current = true;
        navigatorTool.close(page);
      };
      dispatch(handOverBuyer(buyer, params, leave));
    },
    [dispatch, page, params],
  );

  const addBuyer = () =>
    navigatorTool
      .setProps(page)
      .push('AddBuyerFormPage', { ...params, buyerInfo: dispatch(startOfNewBuyer()) });
  const addFromContacts = () =>
    requestContacts(() => navigatorTool.setProps(page).push('AddContact', { ...params }));

  return (
    <PageContainer
      title="选择买家"
      showBottomLine
      leftItem={{ layout: 'back' }}
      rightItem={
        canCreate
          ? {
              customContent: (
                <NewContactMenu title="添加新买家" add={addBuyer} addFromContacts={addFromContacts} />
              ),
            }
          : null
      }
    >
      <BuyerSelectList navigation={page.navigation} action={params.tag} selectBuyer={selectBuyer} />
    </PageContainer>
  );
}
