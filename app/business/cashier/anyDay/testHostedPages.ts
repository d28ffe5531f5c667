import { navigatorTool } from '@/core/navigation/navigatorTool';
import { topPage } from '@/core/navigation/pageEntries';
import type { PageProps } from '@/core/navigation/pageProps';
import { takeLoginTicket } from '@/login/loginTicket';
import { openTestPages } from '@/testing/openTestPages';
import { commonMessages, type MessageHost } from '@/web/commonMessages';
import { ownMember } from '@/web/H5BridgeMessage';
import { getPageAddress } from '@/web/H5UrlParams';
import { getPublicWebAddress } from '@/web/publicWeb/getPublicWebAddress';
import type { PublicWebParams } from '@/web/publicWeb/PublicWeb';
import { type PublicWebHost, publicWebMessages } from '@/web/publicWeb/publicWebMessages';
import { type SaleCountHost, saleCountMessages } from '@/web/saleCountWeb/saleCountMessages';
import { getLoadedAddress, getShownPage, type SaleCountWebParams } from '@/web/saleCountWeb/shownPage';
import { passTime } from './testClock';
import { readAttributes, readTags } from './testTags';

function addressOf({ name, params }: { name: string; params?: object }): string {
  if (name === 'PublicWeb') {
    const { url, sn } = params as PublicWebParams;
    return getPublicWebAddress(url, sn);
  }
  return getLoadedAddress(getShownPage(params as SaleCountWebParams));
}

type Host = MessageHost & PublicWebHost & SaleCountHost;
type Messages = Readonly<Record<string, (data: unknown, host: Host) => unknown>>;

/** Pages of the backend on screens of the app. What is pressed there does what the pages' own script does. */
export class HostedPages {
  readonly navigation: PageProps['navigation'];
  private address = '';
  private html = '';
  /** It was loaded again because something was refused: what it offered before may be done by now. */
  private isAnew = false;

  /** `below` are the app's pages that lead there. */
  constructor(...below: string[]) {
    const { dispatch } = openTestPages(...below);
    this.navigation = { dispatch, isFocused: () => true } as unknown as PageProps['navigation'];
  }

  /** Loads the page that was opened last. Tells whether it has come. */
  async load(): Promise<boolean> {
    const page = topPage();
    if (!page || !/Web$/.test(page.name)) return false;
    this.address = getPageAddress(addressOf(page));
    const reply = await fetch(this.address).catch(() => undefined);
    if (!reply?.ok || !reply.headers.get('Content-Type')?.startsWith('text/html')) return false;
    this.html = await reply.text();
    this.isAnew = false;
    return true;
  }

  /** Opens a page, as a screen of the app does. */
  async open(params: PublicWebParams): Promise<boolean> {
    passTime(2000);
    navigatorTool.setProps(this).push('PublicWeb', params);
    return this.load();
  }

  /** What stands beside a name. */
  read(name: string): string | undefined {
    const names = readTags(this.html, 'dt').map(({ content }) => content);
    return readTags(this.html, 'dd')[names.indexOf(name)]?.content.replace(/<.*?>/g, '');
  }

  /** What a field holds before anybody types. */
  field(name: string): string {
    const inputs = [...this.html.matchAll(/<input\b([^>]*)>/g)].map(([, source]) => readAttributes(source));
    return inputs.find((input) => input.name === name)?.value ?? '';
  }

  /** Presses a button, in a form with what was entered. Tells whether the page has done it; else it says why not. */
  async press(title: string, entered: object = {}): Promise<boolean> {
    const pressed = [...readTags(this.html, 'form'), ...readTags(this.html, 'button')].find(
      ({ attributes, content }) => 'data-send' in attributes && content.includes(title),
    );
    if (!pressed && this.isAnew) return false;
    if (!pressed) throw new Error(`No button ${title} on ${topPage()?.name}`);
    const {
      'data-act': act,
      'data-marks': marks = '{}',
      'data-send': name,
      'data-with': data,
    } = pressed.attributes;
    const isSameLogin = takeLoginTicket();
    const code = act === undefined ? 200 : await this.post({ ...JSON.parse(act || '{}'), ...entered });
    // Whoever has taken over the phone doesn't see the page any more.
    if (!isSameLogin()) return false;
    if (code === 200 || code === undefined)
      for (const [routeName, params] of Object.entries(JSON.parse(marks)))
        this.send('refreshAppPage', { routeName, params });
    // A page without a form then shows how things stand now.
    if (code && code !== 200 && readTags(this.html, 'form').length === 0) this.isAnew = await this.load();
    if (code !== 200) return false;
    this.send(name, data && JSON.parse(data));
    return true;
  }

  /** The code of the answer, if one has come. */
  private async post(body: object): Promise<number | undefined> {
    const reply = await fetch(this.address, { method: 'POST', body: JSON.stringify(body) })
      .then((response) => response.json())
      .catch(() => undefined);
    return reply?.code;
  }

  private send(name: string, data: unknown = {}): void {
    passTime(2000);
    const ignore = () => undefined;
    // The store is there for a logout alone.
    const host: Host = {
      navigation: this.navigation,
      dispatch: ignore as never,
      answer: ignore,
      showLoading: ignore,
      hideLoading: ignore,
      setRightBtn: ignore,
      cancelSettlement: ignore,
    };
    const own: Messages = topPage()?.name === 'PublicWeb' ? publicWebMessages : saleCountMessages;
    const react = ownMember<Messages[string]>(commonMessages, name) ?? ownMember(own, name);
    react?.(data, host);
  }
}
