import { ObjectPool, type Poolable } from '#core/objects/ObjectPool';
import { numbersOf } from '#core/resources/rows';
import { SoundPlayer } from '#core/resources/SoundPlayer';
import { RunScope, type Stop } from '#core/schedule/RunScope';
import { ColorFilter, DisplayNode, eases, isOpaque, Picture, trimOf } from '#engine';
import { FilterUtil } from '#ui/animation/FilterUtil';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import type { PreyRow, SpawnPoint } from '../../HuntConfig';
import { FlowingLight } from './FlowingLight';

/** The types of `HuntingDie_S`. */
export const Fate = { KILLED: 1, ESCAPED: 2 } as const;

const GROW_MS = 120;
const WOUND = { delay: 100, ms: 200 };
const FLASH = { brightness: 170, ms: 100 };
const SHAKE = { ms: 200, pixels: 8, step: 50 };
const PLAIN = [1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0];
/** Where a colour matrix has what it adds to red, green and blue. */
const OFFSETS = [4, 9, 14];

/** Prey that stands in the scene for some seconds. Each hit turns more of it red, from the top down. */
export class HuntAnimal extends DisplayNode {
  static readonly classType = 'modules.hunt.view.game.HuntAnimal';

  kind!: PreyRow;
  place!: SpawnPoint;
  hp = 0;
  /** Owns what it has started since it appeared, and tells this life from the next. None while it is pooled. */
  life: RunScope | undefined;

  readonly #body = this.addChild(new Picture());
  readonly #red = this.addChild(new Picture());
  readonly #flash = new ColorFilter(PLAIN);
  #grayHeight = 0;
  #brightness = 0;
  #stopWound: Stop | undefined;
  #tell: ((fate: number) => void) | undefined;

  constructor() {
    super();
    this.#red.filters = FilterUtil.redColorFilterArr;
  }

  get pictureHeight(): number {
    return this.#body.height;
  }

  /** How many rows of the picture are red. */
  get grayHeight(): number {
    return this.#grayHeight;
  }
  set grayHeight(rows: number) {
    this.#grayHeight = rows;
    this.#red.visible = rows > 0;
    this.#red.clip = { x: 0, y: 0, width: this.#body.width, height: rows };
  }

  get brightness(): number {
    return this.#brightness;
  }
  set brightness(value: number) {
    if (value > 0 !== this.#brightness > 0) this.filters = value > 0 ? [this.#flash] : [];
    this.#brightness = value;
    for (const offset of OFFSETS) this.#flash.effect.matrix[offset] = value / 255;
  }

  /** Its fate is told once, unless the game ends first. */
  appear(kind: PreyRow, place: SpawnPoint, game: RunScope, tell: (fate: number) => void): void {
    const life = new RunScope();
    const [least = 0, most = least] = numbersOf(kind.time);
    Object.assign(this, { kind, place, life, hp: kind.attackNum, grayHeight: 0 });
    this.#tell = tell;
    this.move(place.x, place.y).scale(0);
    life.onEnd(game.onEnd(() => life.end()));
    life.onEnd(() => this.#leave());
    life.after(1000 * Math.round(least + (most - least) * Math.random()), () => this.#escape(), 'escape');
    this.#body.skin = this.#red.skin = `huntAnim/img_${kind.animalResId}.png`;
    if (this.#body.loaded) this.#grow();
    else this.#body.once('loaded', this, this.#grow);
  }

  /** Whether its picture shows anything at a point of the stage. */
  isUnder(point: { x: number; y: number }): boolean {
    const { texture } = this.#body;
    const { x, y } = this.#body.fromStage(point);
    return this.hp > 0 && !!texture && isOpaque(texture, x, y);
  }

  onHit(): void {
    const life = this.life!;
    const ease = eases.Linear.easeNone;
    const grayHeight = this.pictureHeight * (1 - --this.hp / this.kind.attackNum);
    this.#stopWound?.();
    this.#stopWound = life.tween<HuntAnimal>(this, { grayHeight }, WOUND.ms, {
      ease,
      delay: WOUND.delay,
      complete: () => this.hp || life.end(),
    });
    if (!this.brightness) {
      this.brightness = FLASH.brightness;
      life.tween<HuntAnimal>(this, { brightness: 0 }, FLASH.ms, { ease });
    }
    SoundPlayer.playSound('SJ_quanTouDaRou');
    if (this.hp) return;
    life.stop('escape');
    this.#tell?.(Fate.KILLED);
  }

  dodge(): void {
    UIEffectManager.getInstance().startShake(this, SHAKE.ms, SHAKE.pixels, SHAKE.step);
  }

  /** It faces either way. */
  #grow(): void {
    const { life, place } = this;
    const { x, y, width, height } = trimOf(this.#body.texture!);
    for (const picture of [this.#body, this.#red]) picture.move(x - Math.floor(width / 2), y - Math.floor(height / 2));
    const scales = { scaleX: Math.random() < 0.5 ? place.scale : -place.scale, scaleY: place.scale };
    life?.tween<HuntAnimal>(this, scales, GROW_MS, {
      ease: eases.Linear.easeNone,
      complete: () => FlowingLight.flow(life, this.#body),
    });
  }

  #escape(): void {
    this.#tell?.(Fate.ESCAPED);
    this.life?.end();
  }

  #leave(): void {
    UIEffectManager.getInstance().breakShake(this);
    this.#body.offCaller(this);
    this.#body.skin = this.#red.skin = '';
    this.life = this.#tell = this.#stopWound = undefined;
    this.brightness = 0;
    this.removeSelf();
    ObjectPool.disposeObject(this as Poolable);
  }
}
