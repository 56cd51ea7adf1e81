import type { Texture } from 'pixi.js';
import { catalogText } from '#core/globals';
import { refuseSecond, single } from '#core/Singleton';
import { clock, DisplayNode, Picture, type PointerInfo, stage } from '#engine';
import { MovieBitmap } from '#ui/animation/MovieBitmap';
import { SharedTextures } from '#ui/animation/SharedTextures';
import { ControlMotions } from './ControlMotions';

/** An effect of a scene, as the scene's frames drive it. */
export interface SceneEffect {
  readonly onlyKey: string;
  playFrame(now: number): void;
  dispose(): void;
}

export interface EffectPlace {
  x?: number;
  y?: number;
  /** Among the parent's children; on top without one. */
  index?: number;
}

export interface EffectOptions extends EffectPlace {
  scale?: number;
  /** By which it is found on its parent. Without one it goes by its address. */
  name?: string;
  /** Its middle stands at its place, and not its corner. */
  centred?: boolean;
  /** Between two frames, in ms. */
  gap?: number;
}

export interface CircleOptions {
  scale?: number;
  x?: number;
  y?: number;
}

const BUTTON_EFFECT = 'btnEff';
const CLICK = 'res/animation/clickEff1.json';
/** A ripple that has to load so long would lie over what the press has opened. */
const LATE_MS = 400;
const CIRCLE_GAP = 80;
const VICTORY = 'res/bg/img_fight_victoryBg.png';
const BANNER = { behind: 'res/animation/panSuccess0.json', front: 'res/animation/panSuccess1.json', x: 362, y: 52 };

/** A movie that lies over controls without taking their clicks. */
function overlay(): MovieBitmap {
  return Object.assign(new MovieBitmap(), { alignCenter: true, mouseEnabled: false });
}

/** An overlay that leaves its parent when it has played. */
function passing(): MovieBitmap {
  const movie = overlay();
  movie.completeCallBack = movie.removeSelf;
  movie.completeCaller = movie;
  return movie;
}

function movieOn(parent: DisplayNode, name: string): MovieBitmap | undefined {
  return parent.children.find(child => child instanceof MovieBitmap && child.name === name) as MovieBitmap | undefined;
}

/** Small animations on controls: frame movies by the class, motions by its one object. It also drives scene effects. */
export class UIEffectManager extends ControlMotions {
  static getInstance(): UIEffectManager {
    return single(UIEffectManager);
  }

  /**
   * Plays an atlas, or a list of frames, on a control: so many times, 0 without end. A control has one effect of each
   * name, which begins anew when it is added again. It hides at its end, and when the control leaves the stage.
   */
  static addUIEff(
    effect: string | readonly Texture[] | null | undefined,
    parent: DisplayNode,
    count = 0,
    options: EffectOptions = {},
  ): MovieBitmap | null {
    if (!effect) return null;
    const isUrl = typeof effect === 'string';
    const { x = 0, y = 0, scale = 1, name = isUrl ? effect : '', centred = true, gap = 120 } = options;
    const movie = movieOn(parent, name) ?? overlay();
    parent.addChildAt(movie, options.index ?? parent.numChildren);
    Object.assign(movie, { name, visible: true, alignCenter: centred, rateGapTime: gap });
    movie.completeCallBack = UIEffectManager.stopUIEff;
    movie.completeParams = [name, parent];
    movie.move(x, y).scale(scale);
    if (isUrl) movie.loadAtlas(effect);
    else movie.dataProvider = effect;
    movie.play(count);
    return movie;
  }

  /** Hides an effect, which is found by its name or its address. */
  static stopUIEff(name: string, parent: DisplayNode): MovieBitmap | undefined {
    const movie = movieOn(parent, name);
    movie?.stop();
    if (movie) movie.visible = false;
    return movie;
  }

  static removeUIEff(name: string, parent: DisplayNode): MovieBitmap | undefined {
    const movie = UIEffectManager.stopUIEff(name, parent);
    movie?.removeSelf();
    return movie;
  }

  /** Plays an effect for buttons in the middle of one, without end. */
  static addBtnEff(name: string, button: DisplayNode, index = 0): MovieBitmap | null {
    const place = { x: button.width >> 1, y: button.height >> 1 };
    return UIEffectManager.addUIEff(`res/animation/btn/${name}.json`, button, 0, {
      ...place,
      name: BUTTON_EFFECT,
      index,
    });
  }

  static stopBtnEff(button: DisplayNode): void {
    UIEffectManager.stopUIEff(BUTTON_EFFECT, button);
  }

  /** The effect that belongs to the button's skin. */
  static addCommonBtnEff(button: DisplayNode & { readonly skin: string }, index = 0): MovieBitmap | null {
    const name = button.skin.replace('common/', '').replace('.png', '');
    return name ? UIEffectManager.addBtnEff(name, button, index) : null;
  }

  static stopCommonBtnEff(button: DisplayNode): void {
    UIEffectManager.stopBtnEff(button);
  }

  /** Plays an atlas once. There is one such effect at a time: the next one takes its place. */
  static playEff(parent: DisplayNode, url: string, { x = 0, y = 0, index }: EffectPlace = {}): void {
    const movie = UIEffectManager.getInstance().#oneShot;
    parent.addChildAt(movie, index ?? parent.numChildren);
    movie.move(x, y).loadAtlas(url);
    movie.play(1);
  }

  /** Ends the effect of `playEff`. */
  static complete(): void {
    const movie = UIEffectManager.getInstance().#oneShot;
    movie.stop();
    movie.removeSelf();
  }

  static unDisplay(): void {
    UIEffectManager.complete();
  }

  /** Celebrates on a window that shows a success. */
  static addSuccessEff(panel: DisplayNode & { readonly bg?: unknown; readonly imgBg?: unknown }): void {
    const victory = panel.children.find(child => child instanceof Picture && child.skin === VICTORY);
    const ground = (victory ?? panel.bg ?? panel.imgBg) as DisplayNode | undefined;
    if (!ground) return;
    const { behind, front, x, y } = BANNER;
    UIEffectManager.addUIEff(behind, panel, 0, { x, y: ground.y + y, index: 0 });
    UIEffectManager.addUIEff(front, ground, 0, { x, y });
  }

  /** For a window that shows a failure the next time. */
  static removeSuccessEff(panel: DisplayNode & { readonly bg: DisplayNode }): void {
    UIEffectManager.removeUIEff(BANNER.behind, panel);
    UIEffectManager.removeUIEff(BANNER.front, panel.bg);
  }

  readonly #oneShot = passing();
  readonly #ripple = passing();
  readonly #circles = new WeakMap<DisplayNode, MovieBitmap>();
  readonly #sceneEffects = new Map<string, SceneEffect>();

  constructor() {
    super();
    refuseSecond(UIEffectManager, catalogText(3023));
  }

  /** Shows a ripple wherever the control is pressed. */
  addClickEffect(node: DisplayNode): void {
    node.on('press', this, this.#showRipple);
  }

  /** Begins or ends the ring round an icon that asks for attention. Its place is counted from the icon's middle. */
  showCircleTo(
    node: DisplayNode | null | undefined,
    show: boolean,
    { scale = 1, x = 0, y = -1 }: CircleOptions = {},
  ): MovieBitmap | undefined {
    const circle = node && (this.#circles.get(node) ?? (show ? overlay() : undefined));
    if (!circle || show === !!circle.parent) return circle ?? undefined;
    if (!show) {
      circle.stop();
      circle.removeSelf();
      return circle;
    }
    this.#circles.set(node, circle);
    circle.rateGapTime = CIRCLE_GAP;
    circle.dataProvider = SharedTextures.funcIconCircle;
    circle.move((node.width >> 1) + x, (node.height >> 1) + y).scale(scale);
    node.addChild(circle);
    circle.play();
    return circle;
  }

  /** From now on the scene's frames drive it. */
  addEffect(effect: SceneEffect): void {
    this.#sceneEffects.set(effect.onlyKey, effect);
  }

  onComplete(effect: SceneEffect): void {
    this.#sceneEffects.delete(effect.onlyKey);
  }

  /** One frame of the scene. Effects may end or begin others meanwhile. */
  onEnterFrame(now: number): void {
    for (const effect of [...this.#sceneEffects.values()]) {
      if (this.#sceneEffects.has(effect.onlyKey)) effect.playFrame(now);
    }
  }

  /** A map is cleared, or all of them. The effects on the others go on. */
  dispose(map?: DisplayNode): void {
    const isMeant = (effect: SceneEffect) => !map || (effect instanceof DisplayNode && map.contains(effect));
    for (const effect of [...this.#sceneEffects.values()].filter(isMeant)) {
      if (this.#sceneEffects.delete(effect.onlyKey)) effect.dispose();
    }
  }

  #showRipple({ stageX, stageY }: PointerInfo): void {
    const ripple = this.#ripple;
    const pressTime = clock.steady();
    ripple.loadedCallBack = () => clock.steady() - pressTime > LATE_MS && ripple.removeSelf();
    stage.addChild(ripple).move(stageX, stageY);
    ripple.loadAtlas(CLICK);
    ripple.play(1);
  }
}
