/*
 * Fills the animation screen in four parts: looping bone movies, one sprite sheet played in eight
 * directions, a dozen movies drawn through one pool layer, and ten posed bodies. The constructor
 * starts the frame loop and builds the first three at once. The bodies have to wait until the
 * table library is loaded and parsed, so they come last, from a callback. Each body is a Dummy,
 * which owns a BodyAnimator and hands itself to it as the owner.
 */
import { ConfigManager } from '#core/resources/ConfigManager';
import { ResPath } from '#core/resources/ResPath';
import { FrameManager } from '#core/schedule/FrameManager';
import { DisplayNode, Label, loader } from '#engine';
import { DrawPoolLayer } from '#ui/animation/DrawPoolLayer';
import { MovieAnim } from '#ui/animation/MovieAnim';
import { MovieCmd } from '#ui/animation/MovieCmd';
import { SheetData } from '#ui/animation/SheetData';
import { SpritesheetManager } from '#ui/animation/SpritesheetManager';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import type { BodyOwner } from '#ui/bodies/BodyOwner';
import { MovieGalleryUI } from './MovieGalleryUI';

interface Role {
  title: string;
  cloth: number;
  horse?: number;
  pose: number;
  dir: number;
  /**
   * Taken as 'p' when left out; the two beasts pass 'm'.
   */
  kind?: string;
  flies?: boolean;
  /**
   * Taken as 1 when left out. With 2, Dummy.play does not draw again, so the action is not
   * restarted.
   */
  endAct?: number;
}

const { STAND, RUN, ATTACK, HIT, DIE } = BodyAnimator;
const MAN = 1_021_000;
const WOMAN = 2_022_000;
const BEAST = 3001;
const ROLES: readonly Role[] = [
  { title: '站立', cloth: MAN, pose: STAND, dir: 2 },
  { title: '奔跑', cloth: MAN, pose: RUN, dir: 2 },
  { title: '向左攻击', cloth: WOMAN, pose: ATTACK, dir: 6, endAct: 0 },
  { title: '受击', cloth: WOMAN, pose: HIT, dir: 2, endAct: 0 },
  { title: '倒地', cloth: MAN + 2000, pose: DIE, dir: 2, endAct: 2 },
  { title: '骑乘', cloth: MAN, horse: 1001, pose: STAND, dir: 2 },
  { title: '向左骑行', cloth: WOMAN, horse: 1002, pose: RUN, dir: 6 },
  { title: '飞行', cloth: WOMAN + 2000, pose: BodyAnimator.FLY_STAND, dir: 2, flies: true },
  { title: '妖兽', cloth: BEAST, pose: STAND, dir: 6, kind: 'm' },
  { title: '妖兽倒地', cloth: BEAST + 1, pose: DIE, dir: 2, kind: 'm', endAct: 0 },
];

/** Stands in for an actor of a scene, and begins its action again whenever it has ended. */
class Dummy extends DisplayNode implements BodyOwner {
  readonly mType: string;
  readonly liveVO = null;
  readonly bg = null;
  readonly hasRideAct = false;
  readonly attackPlayEndHandler = null;
  readonly flyState: boolean;
  readonly endAct: number;
  /**
   * Field initialisers run straight after super(), so this layer already exists when the
   * constructor scales it and passes the dummy to the animator.
   */
  readonly bodyLayer = this.addChild(new DisplayNode());
  animUnLock = true;
  needCalHeight = false;
  rideChangeH = 0;
  readonly #animal = new BodyAnimator();

  constructor(readonly role: Role) {
    super();
    const { kind = 'p', flies = false, endAct = 1, cloth, horse = 0, pose, dir, title } = role;
    this.mType = kind;
    this.flyState = flies;
    this.endAct = endAct;
    this.bodyLayer.scale(0.35);
    const animal = this.#animal;
    animal.init(this);
    animal.setEquipId(BodyAnimator.SHADOW, 1);
    animal.setEquipId(BodyAnimator.HORSE, horse);
    animal.setEquipId(BodyAnimator.CLOTH, cloth);
    animal.refreshShadow();
    Object.assign(animal, { pose, dir });
    const label = Object.assign(new Label(), { text: title, fontSize: 18, y: 22 });
    // Centres the title on the dummy's origin: a text 72 wide starts at x -36. The width is read
    // only after the text and font size have been set.
    label.x = -label.textWidth / 2;
    this.addChild(label);
  }

  getVisible(): boolean {
    return this.visible;
  }
  invalidateDisplayList(): void {}
  play(): void {
    // Of the roles above, only 倒地 has endAct 2 and stays as it fell.
    if (this.endAct !== 2) this.#animal.draw();
  }
}

/** Shows all that moves by frames or by bones, for looking at it and trying it by hand. */
export class MovieGallery extends MovieGalleryUI {
  constructor() {
    super();
    FrameManager.getInstance().startFrameLoop();
    // The fourth bone movie, bone_still, is left out here: it is scaled below but not played.
    for (const bone of [this.bone_loop, this.bone_fast, this.bone_treasure]) {
      bone.play();
      bone.scale(0.6);
    }
    this.bone_still.scale(0.3);
    this.#showSheets();
    this.#fillPool();
    loader.load(ResPath.XML_LIB_URL, 'binary', { complete: () => this.#showBodies() });
  }

  /** The tables know how high one sits on a mount. */
  #showBodies(): void {
    ConfigManager.parseJsonFile(ResPath.XML_LIB_URL);
    ROLES.forEach((role, i) => {
      // Five to a row: the eighth role (i = 7) gets x 106 + 2 * 127 = 360 and the lower row at y
      // 1200.
      this.bodies.addChild(new Dummy(role)).move(106 + (i % 5) * 127, i < 5 ? 960 : 1200);
    });
  }

  /** Five directions are drawn; the last three are the first ones mirrored. */
  #showSheets(): void {
    // All eight movies share this one sheet and differ only in direction, mirroring and position.
    const sheet = SpritesheetManager.instance.getSpritesheet(
      new SheetData({ url: 'res/atlas/eff/1001_', resId: 1001 }),
    );
    for (let direction = 0; direction < 8; direction++) {
      const movie = this.sheets.addChild(new MovieAnim());
      movie.sheet = sheet;
      movie.scale(0.4);
      movie.x = 80 + direction * 80;
      // Direction 5 plays 8 - 5 = 3 with a scale of -1, 6 plays 2 and 7 plays 1. Directions 0 and
      // 4 have no mirrored twin.
      movie.startPlay(direction > 4 ? 8 - direction : direction, direction > 4 ? -1 : 1);
    }
  }

  #fillPool(): void {
    const layer = this.pool.addChild(new DrawPoolLayer());
    for (let i = 0; i < 12; i++) {
      // Each movie takes a command of its own from the shared layer. The atlases count from 1, so
      // i = 0 loads res/smile/1.json at x 70, and i = 11 loads 12.json at x 642.
      const movie = new MovieCmd(layer.getCmd('steps', 0, null, true));
      movie.loadAtlas(`res/smile/${i + 1}.json`);
      Object.assign(movie, { x: 70 + i * 52, alignCenter: true, rateGapTime: 160 });
      movie.play();
    }
  }
}
