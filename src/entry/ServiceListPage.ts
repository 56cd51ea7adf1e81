import type { ServerRecord } from '#launch/LoginServer';
import { CateItem } from './CateItem';
import { ServerItem } from './ServerItem';
import type { ServerCategory } from './ui/CateItemUI';
import { ServiceSelectPageUI } from './ui/ServiceSelectPageUI';

/** What the login server tells of the servers. */
export interface ServerList {
  readonly servers?: readonly ServerRecord[] | null;
  /** Those on which the account played last: their ids, or the servers. Anything but a list counts as none. */
  readonly lastService?: unknown;
  /** The recommended ones: the same, or a single server. */
  readonly hope?: unknown;
}

type Category = ServerCategory<ServerRecord>;

const cateServerNum = 20;

const getServerObj = (id: unknown, servers: readonly ServerRecord[]) =>
  servers.find(server => String(server.id) === String(id));

/** The servers behind a list of ids or servers. Those that are unknown or have no name are left out. */
function named(list: readonly unknown[], servers: readonly ServerRecord[]): ServerRecord[] {
  const found = typeof list[0] === 'number' ? list.map(id => getServerObj(id, servers)) : list;
  return (found as (ServerRecord | null | undefined)[]).filter(server => server?.name) as ServerRecord[];
}

/** Groups of neighbours, the newest group and the newest server of each group first. */
function groupsOf(servers: readonly ServerRecord[]): Category[] {
  const starts = Array.from({ length: Math.ceil(servers.length / cateServerNum) || 1 }, (_, i) => i * cateServerNum);
  return starts.reverse().map(start => ({
    text: `${start + 1}-${start + cateServerNum}区`,
    list: named(servers.slice(start, start + cateServerNum), servers).reverse(),
    selected: false,
  }));
}

const listed = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

/** Shows the game's servers by category. Raises "selectServer" with the one that is chosen, and "close". */
export class ServiceListPage extends ServiceSelectPageUI {
  cateArr: readonly Category[] = [];
  /** The category that the player has picked since the page was opened. A new list leaves it open. */
  #picked?: string;

  constructor() {
    super();
    this.listCategory.cell = CateItem;
    this.listService.cell = ServerItem;
    this.listCategory.pickHandler = (_, index) => this.#pick(index);
    this.on('leave', this, this.#forget);
    this.listService.pickHandler = server => this.#choose(server);
    this.btnClose.clickHandler = () => this.raise('close', this);
  }

  /** Says why there are no servers yet. Those that are there already stay. */
  tell(state: string): void {
    this.txtState.text = this.cateArr.length ? '' : state;
  }

  get dataProvider(): readonly Category[] {
    return this.cateArr;
  }
  set dataProvider({ servers, lastService, hope }: ServerList) {
    const sorted = [...(servers ?? [])].sort((a, b) => Number(a.sid) - Number(b.sid));
    const recent = listed(lastService);
    const recommended = Array.isArray(hope) || !hope ? listed(hope) : [hope];
    this.cateArr = [
      { text: '最近登录服', list: named(recent, sorted), selected: false },
      { text: '推荐服', list: named(recommended, sorted), selected: false },
      ...groupsOf(sorted),
    ];
    this.tell('');
    const picked = this.cateArr.findIndex(({ text }) => text === this.#picked);
    this.#select(picked >= 0 ? picked : recent.length ? 0 : 1);
  }

  #pick(index: number): void {
    this.#picked = this.cateArr[index]!.text;
    this.#select(index);
  }

  #forget(): void {
    this.#picked = undefined;
  }

  #select(index: number): void {
    this.cateArr.forEach((category, i) => {
      category.selected = i === index;
    });
    this.listCategory.array = this.cateArr;
    this.listService.array = this.cateArr[index]!.list;
    this.listService.scrollTo(0);
  }

  #choose(server: ServerRecord): void {
    this.raise('selectServer', server);
    this.raise('close', this);
  }
}
