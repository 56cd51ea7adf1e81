// Runs in the page that controls.ts opens.
import {
  box,
  button,
  checkBox,
  data,
  frames,
  htmlText,
  image,
  label,
  layout,
  list,
  loader,
  loadFonts,
  pageFonts,
  stage,
  startEngine,
} from '#engine';

const TURNS = 60;
const ROWS = 10_000;
const STEP = 97;
const STEPS = 2000;

/** Ten controls, as in the window of some feature. */
const card = (_: unknown, i: number) =>
  box(
    '',
    { x: 20 + (i % 3) * 225, y: 100 + Math.floor(i / 3) * 220, width: 215, height: 210 },
    image('', { skin: 'common/img_hdzbBg.png', sizeGrid: '8,8,8,8', left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { skin: 'common/img_select.png', sizeGrid: '10,10,10,10', centerX: 0, y: 10, width: 80, height: 80 }),
    image('', { skin: 'common/img_iconGold.png', x: 10, y: 120, width: 28, height: 28 }),
    label('', { text: `修炼 ${i + 1}重`, centerX: 0, y: 92, stroke: 2, color: '#ffffff' }),
    label('', { text: `${i}75/1200`, x: 44, y: 122, fontSize: 20 }),
    label('', { text: '今日可领', right: 10, y: 122, fontSize: 18 }),
    htmlText('', { text: `攻击<span color='#1f7a5c'>+${i * 120}</span>`, x: 10, y: 146, fontSize: 18 }),
    checkBox('', { skin: 'common/checkbox.png', stateNum: 2, right: 6, top: 6 }),
    button('', { skin: 'common/btn_1.png', label: '领 取', labelColors: '#fffbe8', centerX: 0, bottom: 6 }),
  );

class Panel extends layout({ width: 720, height: 1280 }, ...Array.from({ length: 15 }, card)) {}

class Row extends layout({ width: 300, height: 100 }, data<{ title: string }>(), label('txt')) {
  protected override onData(): void {
    this.txt.text = this.dataSource.title;
  }
}

/** Ms from making the window to the end of its first frame, drawing included. */
function open(): number {
  const start = performance.now();
  const panel = stage.addChild(new Panel());
  frames.step();
  const time = performance.now() - start;
  panel.destroy();
  frames.step();
  return time;
}

function countCells(): number {
  const { _list } = stage.addChild(new (layout({}, list('_list', { cell: Row, width: 300, height: 800 })))());
  _list.array = Array.from({ length: ROWS }, (_, i) => ({ title: `${i}` }));
  let most = 0;
  for (let step = 0; step < STEPS; step++) {
    _list.scrollBar.value += STEP;
    frames.step();
    most = Math.max(most, _list.numChildren);
  }
  return most;
}

export async function measure(): Promise<{ window: number; cells: number }> {
  await loadFonts(pageFonts());
  await startEngine({ parent: document.body });
  await loader.request('res/ui/common.json', 'atlas');
  // The best turn counts, in which no other program held up the frame.
  const window = Math.min(...Array.from({ length: TURNS }, open));
  return { window, cells: countCells() };
}
