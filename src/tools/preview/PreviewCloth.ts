/*
 * Plays the skin selected in a list, as a body or as an effect, and offers its actions, a scale, a
 * speed and a ruler; a second tab shows a small fight. Choosing a tab fills the list, and
 * `#showEntry` stops what ran before, starts the new entry and lists its actions once the skeleton
 * is there. Bodies and effects share `#startedAt`, from which `#finished` works out how long they
 * played. Leaving the stage stops everything, and entering it shows the selected entry again.
 */
import { clock, Handler, pointer, Skeleton, timers } from '#engine';
import { UIFightScene } from '#modules/scene/UIFightScene';
import { PreviewClothUI } from '#tools/ui/PreviewClothUI';
import { TempletManager } from '#ui/animation/TempletManager';
import type { TempletVO } from '#ui/animation/TempletVO';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { AnimEffect } from '#ui/effects/AnimEffect';
import { SKIN_TABS, type SkinEntry, skinEntries } from './skinEntries';

const REPLAY_MS = 100;
const FOR_EVER = 9_999_999;
const SPARRING_PARTNER = 601001;
const BodyType = { mount: 0, role: 1 };

/** Plays bodies, mounts and effects from their skeletons, and the role's skills on a small scene. */
export class PreviewCloth extends PreviewClothUI {
  readonly body = this.dizuo.addChildAt(new RoleDisplay(), 0);
  #effect: AnimEffect | undefined;
  #startedAt = 0;

  constructor() {
    super();
    this.txtScale.text = '0.4';
    this.btnClose.clickHandler = () => this.removeSelf();
    this.list.renderHandler = (cell, index) => {
      cell.lblName.text = (cell.dataSource as SkinEntry).caption;
      // One marker serves all cells. A cell that holds it but now draws another index has to give
      // it up.
      if (index === this.list.selectedIndex) cell.addChild(this.imgSelect).visible = true;
      else if (this.imgSelect.parent === cell) this.imgSelect.removeSelf();
    };
    this.list.selectHandler = () => this.#showEntry();
    this.btnLeft.clickHandler = () => this.#step(-1);
    this.btnRight.clickHandler = () => this.#step(1);

    this.comboAct.selectHandler = this.chkLoop.clickHandler = () => this.#playAction();
    this.body.on('stopped', this, this.#finished);
    this.txtSpeed.on('enterKey', this, this.#takeSpeed).on('blur', this, this.#takeSpeed);
    this.txtScale.on('enterKey', this, this.#takeScale);
    this.chi.on('press', this, this.#holdRuler);

    this.tabView.selectHandler = index => this.#showScene(index === 1);
    this.btnAtk1.clickHandler = () => UIFightScene.getInst().attack();
    this.btnAtk2.clickHandler = () => UIFightScene.getInst().attackMuti();
    this.on('enter', this, this.#showEntry).on('leave', this, this.#rest);

    this.tab.selectHandler = () => this.#showTab();
    this.tab.labels = SKIN_TABS.map(({ label }) => label).join();
    // Setting the index is what first fills the list, so the handler and the labels have to be in
    // place before it.
    this.tab.selectedIndex = 0;
  }

  get #tab(): (typeof SKIN_TABS)[number] {
    return SKIN_TABS[this.tab.selectedIndex]!;
  }

  #showTab(): void {
    this.list.array = skinEntries(this.#tab.table);
    this.list.scrollTo(0);
    this.list.intSelectIndex = this.list.array.length ? 0 : -1;
    this.#showEntry();
  }

  #step(by: number): void {
    // Stops at both ends: in a list of 5, a step on from 4 stays at 4, and a step back from 0
    // stays at 0.
    this.list.selectedIndex = Math.max(0, Math.min(this.list.selectedIndex + by, this.list.array.length - 1));
  }

  #showEntry(): void {
    const entry = this.list.selectedItem as SkinEntry | undefined;
    // Comes before the checks, so that the old entry also stops when nothing new can be shown.
    this.#stop();
    this.list.refresh();
    // Entries of `spineRes` play as effects, and the hidden body is how `#playAction` knows to
    // leave them alone.
    this.body.visible = !!entry && this.#tab.table !== 'spineRes';
    if (!entry || !this.onStage) return;
    if (this.body.visible) this.#showBody(entry);
    else this.#showEffect(entry);

    const skeleton = TempletManager.instance.getTempletVO(this.#tab.folder + entry.res, entry.res)!;
    if (skeleton.templet) this.#listActions(entry, skeleton);
    else skeleton.addLoadedCall(new Handler(this, this.#listActions, [entry, skeleton]));
  }

  #showBody({ res }: SkinEntry): void {
    const isMount = this.#tab.table === 'mountSkin';
    this.body.init(isMount ? BodyType.mount : BodyType.role);
    this.#takeScale();
    this.body.setEquipId(isMount ? BodyAnimator.HORSE : BodyAnimator.CLOTH, res);
    this.body.startPlay();
  }

  #showEffect({ res }: SkinEntry): void {
    const effect = this.dizuo.addChildAt(new AnimEffect(), 0);
    effect.init(res, true, Number(this.txtScale.text));
    const timeOut = this.chkLoop.selected ? FOR_EVER : 0;
    this.#effect = Object.assign(effect, {
      timeOut,
      waitLoad: true,
      completeCallBack: this.#finished,
      completeCaller: this,
      playEndHandler: new Handler(this, this.#finished),
    });
    // Taken before `start`, so that an effect that ends at once is still timed.
    this.#startedAt = clock.steady();
    effect.start();
  }

  #listActions(entry: SkinEntry, { templet }: TempletVO): void {
    // The skeleton may arrive after another entry has been selected; its actions would then belong
    // to the wrong one.
    if (!templet || entry !== this.list.selectedItem) return;
    // Made only to read the names of the animations, and destroyed right after.
    const bone = new Skeleton(templet);
    this.comboAct.labels = bone.animations.map(({ name }) => name);
    bone.destroy();
  }

  #playAction(): void {
    // Drops a replay that is still waiting, so that it can't restart an action just chosen by
    // hand.
    timers.clear(this, this.#playAction);
    // Looks up the pose number by its name. Keys come as strings, so pose `0` still passes the
    // check below.
    const [pose] = Object.entries(BodyAnimator.num2pos).find(([, name]) => name === this.comboAct.selectedLabel) ?? [];
    if (!this.body.visible || !pose) return;
    this.#startedAt = clock.steady();
    this.body.playAction(Number(pose), 0, 0);
  }

  #finished(): void {
    // Zero means that the time has been taken. An effect can report its end in two ways, and the
    // second report leaves the shown time alone.
    if (this.#startedAt) this.timeAct.text = Math.round(clock.steady() - this.#startedAt);
    this.#startedAt = 0;
    if (this.chkLoop.selected) timers.once(REPLAY_MS, this, this.#playAction);
  }

  #takeSpeed(): void {
    // Empty text, zero or anything that is no number keeps the present speed; `#takeScale` treats
    // the scale alike.
    this.body.playSpeed = Number(this.txtSpeed.text) || this.body.playSpeed;
  }

  #takeScale(): void {
    this.body.bodyScale = Number(this.txtScale.text) || this.body.bodyScale;
  }

  #holdRuler(): void {
    // It listens to the pointer and not to the ruler, so the drag goes on when the pointer leaves
    // it. Letting go removes both listeners.
    pointer.on('move', this, this.#pullRuler).on('release', this, () => pointer.offCaller(this));
  }

  #pullRuler(): void {
    // Upwards is negative here: a pointer at y -120 gives a height of 120 and a ruler from -120 to
    // 0. At least 2 px remain to take hold of.
    const height = Math.max(2, Math.round(-this.dizuo.fromStage(pointer).y));
    Object.assign(this.chi, { height, y: -height });
    this.txtHeight.text = height;
  }

  #showScene(on: boolean): void {
    const preview = UIFightScene.getInst();
    this.btnAtk1.visible = this.btnAtk2.visible = on;
    this.dizuo.visible = this.btnLeft.visible = this.btnRight.visible = !on;
    // The scene comes from a shared instance, so it is removed only if it stands in this box.
    if (preview.uiScene.parent === this.boxScene) preview.uiScene.removeSelf();
    if (!on) return;
    preview.init(this.boxScene.width, this.boxScene.height);
    preview.addMonster(SPARRING_PARTNER);
    preview.addSceneTo(this.boxScene);
    // At index 0 it lies behind whatever else the box holds.
    this.boxScene.setChildIndex(preview.uiScene, 0);
  }

  #stop(): void {
    timers.clear(this);
    this.body.stopPlay();
    // Only an effect that is still on the stand is disposed of; it may have left by itself.
    if (this.#effect?.parent === this.dizuo) this.#effect.dispose();
    this.#effect = undefined;
  }

  #rest(): void {
    // Going back to the first tab lets its handler take the fight scene away.
    this.tabView.selectedIndex = 0;
    pointer.offCaller(this);
    this.#stop();
  }
}
