/*
 * Offers a set of named cases that put buffs on actors of a staged scene or show their icons, tips
 * and list. The scene is opened by #open, and a case may run only after ready has resolved, since
 * all of them use #staged. Most cases act on the staged role; the one for effects opens a fight
 * and spreads its buffs over players and monsters.
 */
import { Box, type DisplayNode, loader, pointer, raisePointer, stage, View } from '#engine';
import { BuffIconUtil } from '#modules/buff/BuffIconUtil';
import { BuffModule } from '#modules/buff/BuffModule';
import type { BattleBuffVO } from '#proto';
import { StagedScene } from '../../StagedScene';

const MONSTER = 1001;
const Buff = { invisible: 14, poisoned: 112, stone: 118 };
const WITH_EFFECTS = [17, 101, 102, 103, 201, 111, 112, 113, 114, 115, 117];

/**
 * The time becomes a string, and what is left out gets a default: record(17, -1) has expireTime
 * '-1', num 1 and an empty exts.
 */
const record = (id: number, ms: number, num = 1, ...exts: string[]): BattleBuffVO => ({
  id,
  expireTime: `${ms}`,
  num,
  exts,
});

const SEVEN = [
  record(201, -1, 1, '10'),
  record(115, 95_000, 3, '30'),
  record(103, 3_700_000),
  record(102, 45_000, 12),
  record(112, 20_000, 2),
  record(17, -1),
  record(114, 30_000),
];
/**
 * Kept apart from SEVEN because #showIcons recognises this very object.
 */
const STAR = record(101, 30_000, 1, '230102');

/** Shows what buffs do to bodies, and their icons, tips and list. */
export class BuffGallery extends View {
  /**
   * #open starts while the fields are still being set up. It assigns #staged only after an await,
   * by which time that private field exists.
   */
  readonly ready = this.#open();
  /**
   * The arrow functions read #icons and #stars when called, so they may stand before those fields.
   */
  readonly cases = {
    effects: () => this.#showEffects(),
    tint: () => this.#showOnRole(Buff.poisoned),
    stone: () => this.#showOnRole(Buff.stone),
    invisible: () => this.#showOnRole(Buff.invisible),
    list: () => this.#showList(SEVEN),
    emptyList: () => this.#showList([]),
    icons: () => this.#showIcons(),
    iconTip: () => this.#pointAt(this.#icons, 1),
    starTip: () => this.#pointAt(this.#stars, 0),
  };

  readonly #icons = this.addChild(new Box()).move(440, 250);
  readonly #stars = this.addChild(new Box()).move(260, 160).size(420, 70);
  #staged!: StagedScene;

  constructor() {
    super();
    this.size(stage.width, stage.height).mouseThrough = true;
  }

  async #open(): Promise<void> {
    this.#staged = await StagedScene.open();
    BuffModule.getInstance().initClientBuff();
    await Promise.all(['mainUI', 'mainUI_mobile'].map(name => loader.request(`res/ui/${name}.json`, 'atlas')));
  }

  async #showEffects(): Promise<void> {
    await this.#staged.openFight();
    for (const [index, id] of [...WITH_EFFECTS, Buff.stone].entries()) {
      // Four to a row around the centre, at x -255, -85, 85 and 255. Index 5 gives x -85, y 960
      // and a monster, as odd indexes do; even ones give players.
      const at = { x: 170 * (index % 4) - 255, y: 760 + 200 * Math.floor(index / 4) };
      const actor = index % 2 ? this.#staged.addMonster(MONSTER, at) : this.#staged.addPlayer(at);
      BuffModule.getInstance().addClientBuff(id, -1, { actorId: actor.mParam });
    }
  }

  /** Beside somebody without it. */
  #showOnRole(id: number): void {
    this.#staged.addPlayer(this.#staged.beside(2, 0));
    BuffModule.getInstance().addClientBuff(id);
  }

  #showList(buffs: readonly BattleBuffVO[]): void {
    Object.assign(pointer, { x: 360, y: 420 });
    BuffModule.getInstance().addPlayerBuffs(this.#staged.role.mParam, buffs);
    BuffModule.getInstance().showBuffPanel(this.#staged.role.mParam);
  }

  #showIcons(): void {
    BuffModule.getInstance().addPlayerBuffs(this.#staged.role.mParam, [...SEVEN, STAR]);
    for (const buff of BuffModule.getInstance().getLeadRoleBuffList()) {
      // Compared by identity, not by id: a copy of the record would end up among the ordinary
      // icons.
      if (buff.buffVO === STAR) BuffIconUtil.addStarBuff(this.#stars, buff);
      else BuffIconUtil.addBuff(this.#icons, buff);
    }
  }

  #pointAt(box: DisplayNode, index: number): void {
    // The icons have to be there first, as the index counts the children of the box. 'over' is
    // then raised on the icon as if the mouse had moved onto it.
    this.#showIcons();
    raisePointer('over', box.children[index]!);
  }
}
