/*
 * Opens further web screens on behalf of a page, from whichever screen the page stands on.
 * `publicWebMessages` spreads these handlers into its own table.
 */
import { type CallerProps, navigatorTool } from '../core/navigation/navigatorTool';
import { BatchSaleStatusType } from './BatchSaleStatusType';
import { membersOf, ownMember, textOf } from './H5BridgeMessage';
import { headerPresets } from './publicWeb/headerPresets';
import { settleSaleDetailWebPath } from './saleCountWeb/pagePaths';

type Answer = (data: unknown, host: CallerProps) => void;

/** The pages that pages of several screens open. A screen of its own adds them to its messages. */
export const pageMessages = {
  goPage(data, host) {
    const { path, sn, title, headerConfig } = membersOf(data);
    // 'darkConfig' gives that preset, an unknown name an empty one, and no name undefined; with
    // the last two `PublicWeb` falls back to its default look.
    const preset = headerConfig ? (ownMember(headerPresets, textOf(headerConfig)) ?? {}) : undefined;
    navigatorTool.setProps(host).push('PublicWeb', {
      title: textOf(title),
      url: textOf(path),
      sn: textOf(sn),
      headerConfig: preset,
    });
  },
  // The page supplies only `sn` and the title; path and type are fixed here.
  goSettleDetail(data, host) {
    const { sn, title } = membersOf(data);
    navigatorTool.setProps(host).push('SaleCountWeb', {
      title: textOf(title),
      url: settleSaleDetailWebPath,
      hiddenShareButton: true,
      sn: textOf(sn),
      autoRefresh: false,
      type: BatchSaleStatusType.settlement,
    });
  },
} satisfies Readonly<Record<string, Answer>>;
