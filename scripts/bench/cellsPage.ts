// Runs in the page that cells.ts opens.
import { ConfigManager } from '#core/resources/ConfigManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { ItemConfig } from '#data/items/ItemConfig';
import { ItemGridVO } from '#data/items/ItemGridVO';
import { startGameData } from '#data/startGameData';
import { frames, Handler, loader, stage, startEngine } from '#engine';
import { ItemGrid } from '#ui/items/ItemGrid';
import { ItemList } from '#ui/items/ItemList';

const CELLS = 200;
const TURNS = 10;
const STEP = 40;
const FIRST_STEPS = 3;

let made = 0;

class CountedGrid extends ItemGrid {
  constructor() {
    super();
    made++;
  }
}

async function readItems(): Promise<void> {
  startGameData();
  ConfigManager.openLibrary((await loader.request('library.bin', 'binary'))!);
  await new Promise<void>(read => {
    const items = ItemConfig.getInstance();
    items.callBack = new Handler(null, read);
    items.init();
  });
}

function records(): ItemGridVO[] {
  const { equip } = ItemConfig.getInstance();
  return Array.from({ length: CELLS }, (_, index) => {
    const itemVO = equip[index % equip.length];
    return Object.assign(new ItemGridVO(), { type: 2, fromType: 1, gridID: index, itemVO });
  });
}

/** Ms from making the list to the end of its first frame. */
function open(): { list: ItemList; time: number } {
  const array = records();
  const start = performance.now();
  const list = stage.addChild(new ItemList());
  Object.assign(list, { cell: CountedGrid, type: 2, repeatX: 7, width: 620, height: 900, array });
  frames.step();
  return { list, time: performance.now() - start };
}

export async function measure(): Promise<{ time: number; made: number }> {
  await startEngine({ parent: document.body });
  await loader.request('res/ui/itemRes.json', 'atlas');
  FrameManager.getInstance().startFrameLoop();
  await readItems();
  const times = Array.from({ length: TURNS }, () => {
    const { list, time } = open();
    list.destroy();
    return time;
  });
  const { scrollBar } = open().list;
  // While rows stand half in sight there is one row more.
  for (let step = 0; step < FIRST_STEPS; step++) {
    scrollBar.value += STEP;
    frames.step();
  }
  made = 0;
  for (; scrollBar.value < scrollBar.max; scrollBar.value += STEP) frames.step();
  return { time: Math.min(...times), made };
}
