/*
 * Shows portraits, place marks, seats, cards and name plates with sample data that covers both
 * full and missing values. The layout creates the named containers, and #fill puts the children
 * and data into them. Reading the tables begins in a field initialiser, before startGameData is
 * called, but #fill runs from a promise callback and so never before the constructor has finished.
 */
import { FrameManager } from '#core/schedule/FrameManager';
import { startGameData } from '#data/startGameData';
import { hbox, layout } from '#engine';
import { NamePlate } from '#ui/players/NamePlate';
import { PlaceMark } from '#ui/players/PlaceMark';
import { Portrait } from '#ui/players/Portrait';
import { nameCard, seat } from '#ui/players/parts';
import { readTables } from './readTables';
import { sheet } from './sheet';

const NAMES = ['阿牛', '柳如烟', '独孤求败', '九天玄女', '太乙混元真君'];

/** Players and heroes as windows show them: heads, places, seats and name cards. */
export class PlayerGallery extends layout(
  { width: 720, height: 1280 },
  ...sheet('人物'),
  hbox('portraits', { x: 70, y: 110, space: 14, align: 'middle' }),
  hbox('places', { x: 70, y: 226, space: 26 }),
  seat('second', { x: 56, y: 340, place: 2 }),
  seat('third', { x: 464, y: 340, place: 3 }),
  seat('first', { x: 260, y: 320, place: 1, figureScale: 0.45 }),
  nameCard('hero', { x: 50, y: 680, scaleX: 0.85, scaleY: 0.85 }),
  nameCard('weapon', { x: 350, y: 680, scaleX: 0.85, scaleY: 0.85 }),
  hbox('plates', { x: 110, y: 996, space: 46 }),
) {
  /**
   * Settles once everything is filled in, and rejects if reading the tables or filling fails.
   */
  readonly ready = readTables().then(() => this.#fill());

  constructor() {
    super();
    startGameData();
    FrameManager.getInstance().startFrameLoop();
  }

  #fill(): void {
    // From nothing at all to a complete head; the third has no frame. The last one is used again
    // below at the sizes 108 and 56.
    const heads = [undefined, {}, { head: 102, grade: 3 }, { head: 103, grade: 5, frame: 1_110_002 }];
    for (const head of heads) this.portraits.addChild(new Portrait()).show(head);
    for (const side of [108, 56]) this.portraits.addChild(new Portrait()).size(side, side).show(heads[3]);
    for (const place of [1, 2, 3, 27, 128, '4,10', '51,100']) this.places.addChild(new PlaceMark()).show(place);

    const logo = { clothesId: 1_021_000, horseId: 1001 };
    this.first.show({ name: '云中客', logo, petId: 101, stage: { stage: 7, title: 0 }, value: '积分:1280' });
    this.second.show({ name: '青云门', emblem: 'res/ui/legion/flag/img_flag1.png', value: '积分:960\n【一区】' });
    // Called without data, unlike the other two seats.
    this.third.show();

    this.hero.show({ name: '柳如烟', quality: 4, body: 2_022_000 });
    this.weapon.show({ name: '五火七禽扇', quality: 5, skeleton: 'res/animation/gallery/fan.skel' });
    // Indexes count from 0, so the first name is shown with 1 and the longest, the last, with 5.
    for (const [index, name] of NAMES.entries()) this.plates.addChild(new NamePlate()).show(name, index + 1);
  }
}
