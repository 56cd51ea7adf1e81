/*
 * Sets up moving controls, flying items and five bodies to look at. The constructor hooks the
 * effects to the frame loop; the controls start when the gallery first enters the stage, the
 * bodies when the XML library has been loaded. These two starts do not depend on each other. Once
 * started, a timer presses one control and sends off items again and again.
 */
import { ConfigManager } from '#core/resources/ConfigManager';
import { ResPath } from '#core/resources/ResPath';
import { FrameManager } from '#core/schedule/FrameManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { type DisplayNode, loader, Picture, raisePointer, stage } from '#engine';
import { SharedTextures } from '#ui/animation/SharedTextures';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { AvatarEffectVO } from '#ui/effects/AvatarEffectVO';
import { FlyItemLayer } from '#ui/effects/FlyItemLayer';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { EffectGalleryUI } from './EffectGalleryUI';

const { HORSE, CLOTH, ATTACK } = BodyAnimator;
const MAN = 1_021_000;
const WOMAN = 2_022_000;
const HERO = 2_201_001;
const BEAST = 3002;

const MOTIONS: readonly [icon: string, start: (effects: UIEffectManager, node: DisplayNode) => void][] = [
  ['pill1', (effects, node) => effects.startMoveUpDown(node)],
  ['chest2', (effects, node) => effects.startScale(node)],
  ['lantern3', (effects, node) => effects.startRotationLeftRight(node, 30)],
  ['pearl4', (effects, node) => effects.startAlpha(node)],
  ['jadeDisc5', (effects, node) => effects.startRotation(node, 0.8)],
  ['gourd6', (effects, node) => effects.startShake(node, 600_000)],
];

/** Shows effects on controls, flying items and bodies in windows, for looking at them and trying them by hand. */
export class EffectGallery extends EffectGalleryUI {
  readonly #effects = UIEffectManager.getInstance();
  readonly #flying = new FlyItemLayer();

  constructor() {
    super();
    const frames = FrameManager.getInstance();
    frames.startFrameLoop();
    // The effects need a call per frame; the second argument is the object the handler belongs to.
    frames.addFrameHandler(this.#effects.onEnterFrame, this.#effects);
    // Only the first entry counts, as a second start would add the pictures and the timer again.
    this.once('enter', this, this.#start);
    loader.load(ResPath.XML_LIB_URL, 'binary', { complete: () => this.#showBodies() });
  }

  #start(): void {
    for (const button of [this.btn_main, this.btn_second]) UIEffectManager.addCommonBtnEff(button);
    UIEffectManager.addSuccessEff(this.panel_success);
    SharedTextures.initFuncIconCircleEff('res/ui/mainUI.json');
    this.#effects.showCircleTo(this.img_ring, true);
    this.#effects.addClickEffect(this.img_press);
    stage.addChild(this.#flying);
    // The place in the list sets the place in the row: x 110, 210 and so on up to 610. The anchor
    // in the middle lets pictures turn and scale about their centre.
    MOTIONS.forEach(([icon, start], i) => {
      const picture = Object.assign(new Picture(), { skin: `res/icon/big/${icon}.png`, anchorX: 0.5, anchorY: 0.5 });
      start(this.#effects, this.motions.addChild(picture.size(80, 80)).move(110 + i * 100, 60));
    });
    // Plays one round at once, before the timer's first call after 900 ms.
    this.#repeat();
    TimerManager.setInterval(this.#repeat, this, 900);
  }

  #repeat(): void {
    // The pointer event carries stage positions, so the point 40,40 of the control is converted
    // first.
    const { x: stageX, y: stageY } = this.img_press.toStage({ x: 40, y: 40 });
    raisePointer('press', this.img_press, { stageX, stageY });
    const urls = ['lotus1', 'coin2', 'pill3'].map(icon => `res/icon/big/${icon}.png`);
    for (const [i, url] of urls.entries()) {
      // The items leave after 0, 300 and 600 ms and the next round comes at 900, so the gaps stay
      // even.
      this.#flying.showItems([url], { x: 80, y: 840 }, { x: 640, y: 840 }, { delay: i * 300 });
    }
  }

  /** The tables know how high one sits on a mount. */
  #showBodies(): void {
    // Has to come before the first body, because the rider's seat is taken from these tables.
    ConfigManager.parseJsonFile(ResPath.XML_LIB_URL);
    const rider = this.#show(0, { [CLOTH]: MAN, [HORSE]: 1001 });
    // Layer 0 plays action 1 and layer 1 plays action 0.
    for (const layer of [0, 1]) rider.addEffect(new AvatarEffectVO('fx_levelup', { layer, sk: 1, actId: 1 - layer }));
    const woman = this.#show(1, { [CLOTH]: WOMAN });
    woman.petMode = { res: HERO };
    woman._petPosX = -60;
    woman.setFootMovie('res/animation/footEff.json');
    const fighter = this.#show(2, { [CLOTH]: MAN + 2000 });
    // Each attack that stops starts the next one; the listener is in place before the first
    // attack.
    fighter.on('stopped', fighter, () => fighter.playAction(ATTACK, 0));
    fighter.playAction(ATTACK, 0);
    const beast = this.#show(3, { [CLOTH]: BEAST });
    beast.dir = 6;
    beast.addEffect(new AvatarEffectVO('1001', { offsetY: -80 }));
    // The rectangle reaches 130 to either side of the body's origin and from y -340 to -160.
    this.#show(4, { [CLOTH]: WOMAN + 2000 }).drawHalfBody({ x: -130, y: -340, width: 260, height: 180 });
  }

  #show(place: number, parts: Record<number, number>): RoleDisplay {
    // Bodies stand 126 apart: places 0 to 4 give x 112, 238, 364, 490 and 616.
    const display = this.displays.addChild(new RoleDisplay()).move(112 + place * 126, 0);
    // Part 0 gets id 1 unless parts names another. Object keys come as text, hence Number, and
    // whole-number keys come in rising order, however the caller wrote them.
    for (const [part, id] of Object.entries({ 0: 1, ...parts })) display.setEquipId(Number(part), id);
    display.startPlay();
    return display;
  }
}
