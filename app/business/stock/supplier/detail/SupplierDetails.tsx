/*
 * Shows a supplier as a web page inside the app and carries out what that page asks for. The
 * address is made from the supplier's id and sale type. A message from the page is looked up by
 * name in supplierMessages and called with its data, the navigation and the supplier; a refresh of
 * the container goes the other way, through the ref to the web view.
 */
import { useRef, useState } from 'react';
import { PageContainer } from '@/common/component/page/PageContainer';
import type { SupplierModel } from '@/core/api/supplierApi';
import { envBaseUrls } from '@/core/http/envBaseUrls';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { ownMember } from '@/web/H5BridgeMessage';
import { type H5PageCall, HybridWebView } from '@/web/HybridWebView';
import { supplierMessages } from './supplierMessages';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    SupplierDetails: { tag: 'SupplierDetails'; itemOption: SupplierModel };
  }
}

const getAddress = ({ personId, saleType }: SupplierModel): string =>
  `${envBaseUrls.getStatisticsH5Host()}app-supplier-detail-v630?personId=${personId}&saleType=${saleType}`;

/** A supplier. The page shows him and asks for what is to be done; the app does that. */
export function SupplierDetails({ navigation, route }: ScreenProps<'SupplierDetails'>) {
  const { itemOption } = route.params;
  const webPage = useRef<H5PageCall>(null);
  // Computed once, on the first render: later renders keep the address, so the web view doesn't
  // get a new source.
  const [uri] = useState(() => getAddress(itemOption));
  // When ownMember finds no handler for the name, the optional call skips the message.
  const receive = (name: string, data: unknown) =>
    ownMember(supplierMessages, name)?.(data, { navigation, supplier: itemOption });
  return (
    <PageContainer
      title="货主详情"
      leftItem={{ layout: 'back' }}
      refreshPage={(mark) => webPage.current?.refresh(mark)}
    >
      <HybridWebView
        ref={webPage}
        bounces={false}
        source={{ uri }}
        navigation={navigation}
        onMessage={receive}
      />
    </PageContainer>
  );
}
