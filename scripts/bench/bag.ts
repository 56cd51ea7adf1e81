// Measures how long an update of the bag holds up a frame: from the decoded message to the events that tell of it.
import '#engine/headless/navigator';
import { startCore } from '#core/headless';
import { Connection } from '#core/net/Connection';
import { ConfigManager } from '#core/resources/ConfigManager';
import { SeparateFrame } from '#core/schedule/SeparateFrame';
import { ItemConfig } from '#data/items/ItemConfig';
import { startGameData } from '#data/startGameData';
import { Handler, later } from '#engine';
import { library } from '#local/content/library';
import { consumables } from '#local/features/items/consumables';
import { equip } from '#local/features/items/equipment';
import { BagModule } from '#modules/bag/BagModule';
import type { BackpackVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import type { BenchRow } from './BenchRow';

const ITEMS = 1000;
const CHANGED = 50;
/** The best turn counts, in which no other program held up the frame. */
const TURNS = 200;

const templates = [...consumables, ...equip].map(({ id }) => id);

function stack(gridId: number, turn: number): BackpackVO {
  const tempId = templates[(gridId * 7 + turn) % templates.length]!;
  const plain = { remainTime: 0, isBind: 0, isNew: false, status: 0, args: '', canUseNum: -1 };
  return { id: turn * ITEMS + gridId, gridId, tempId, num: 1 + (gridId % 99), ...plain };
}

function readItems(): void {
  ConfigManager.openLibrary(library({ consumables, equip }));
  const items = ItemConfig.getInstance();
  let isRead = false;
  items.callBack = new Handler(null, () => {
    isRead = true;
  });
  items.init();
  while (!isRead) SeparateFrame.execute();
}

/** A third of the changed grids is emptied, a third gets another item, a third another count. */
function changes(turn: number): BackpackVO[] {
  return Array.from({ length: CHANGED }, (_, index) => {
    const gridId = 1 + ((index * 19 + turn) % ITEMS);
    const changed = stack(gridId, index % 3 === 1 ? turn : 0);
    return index % 3 ? changed : { ...changed, num: 0 };
  });
}

export async function run(): Promise<BenchRow[]> {
  startCore();
  startGameData();
  readItems();
  BagModule.getInstance();
  const connection = Connection.getInstance();
  const list = Array.from({ length: ITEMS }, (_, index) => stack(index + 1, 0));
  const times = Array.from({ length: TURNS }, (_, turn) => {
    connection.dispatchEvent(Cmd.BackpackList_C, { list, openNum: ITEMS, storageOpenNum: 30 });
    later.flush();
    const gridVO = changes(turn);
    const start = performance.now();
    connection.dispatchEvent(Cmd.BackpackUpdate_C, { gridVO, status: 0 });
    later.flush();
    return performance.now() - start;
  });
  startCore();
  const name = 'bag: 50 changes in a bag of 1,000 items';
  return [{ name, value: Math.min(...times), limit: 1, unit: 'ms' }];
}
