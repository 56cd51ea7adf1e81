import { MathUtil, type Point } from '#core/objects/MathUtil';
import { single } from '#core/Singleton';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { RunScope } from '#core/schedule/RunScope';
import { GameData } from '#data/GameData';
import type { SkillDataVO } from '#data/skills/SkillDataVO';
import { SkillIdConst } from '#data/skills/SkillIdConst';
import { DisplayNode, type DrawCommand, type PointerInfo, pointer, stage, textures } from '#engine';
import { SceneConst } from '#tables/SceneConst';
import { SceneEvent } from '#tables/SceneEvent';
import { GraphicsCmdUtil } from '#ui/animation/GraphicsCmdUtil';
import { LayerManager } from '#ui/layers/LayerManager';
import type { Player } from '#world/actors/Player';
import { TileSceneMap } from '#world/map/TileSceneMap';

/** How a skill is aimed: its `skillPoint`. */
export const Aim = { area: 1, direction: 2 } as const;

/** A shorter drag aims nowhere. */
const DEAD_ZONE = 10;
const CANCEL = { fromRight: 250, y: 320 };

const textureOf = (name: string) => textures.find(`mobileSkillRocking/${name}.png`);

/** The stick with which a finger aims a skill. Whoever opens it has loaded the atlas "mobileSkillRocking". */
export class SkillRocker {
  static get instance(): SkillRocker {
    return single(SkillRocker);
  }

  currSkillMode?: SkillDataVO;
  show = false;
  /** The angle of the aim in radians, and how far out it lies, from 0 to 1. No number while it aims nowhere. */
  radi = Number.NaN;
  distancePer = 0;

  /** The knob, the cancel button, and the marker of an area or a direction. */
  readonly bar = new DisplayNode();
  readonly cancalSpr = new DisplayNode();
  readonly targetSpr = new DisplayNode();
  /** The reach of an area skill, round the role's feet. */
  rangeCmd?: DrawCommand;

  /** Undoes all that one opening has done. */
  #scope = new RunScope();
  #touchId = Number.NaN;
  /** Where the finger came down: on the stage, and in the stick. */
  #start: Point = { x: 0, y: 0 };
  #centre: Point = { x: 0, y: 0 };
  /** The drag of a full aim. */
  #radius = 0;

  /** Shows it under the finger. */
  open(stick: DisplayNode, owner: DisplayNode, touchId: number, skill: SkillDataVO): void {
    this.close();
    const ring = textureOf('rocking_frame');
    if (!ring) return;
    this.currSkillMode = skill;
    this.show = true;
    this.#touchId = touchId;
    this.#radius = ring.width >> 1;
    this.#start = { x: pointer.x, y: pointer.y };
    const { x, y } = (this.#centre = owner.addChild(stick).fromStage(pointer));
    this.#draw(stick, 'rocking_frame', x - this.#radius, y - (ring.height >> 1));
    const knob = textureOf('rocking_bar');
    if (knob) this.#draw(this.bar, 'rocking_bar', -knob.width / 2, -knob.height / 2);
    this.#put(this.bar.move(x, y), stick);
    pointer.on('move', this, this.#onMove).on('release', this, this.#onRelease);
  }

  /** Hides all of it and forgets the aim. */
  close(): void {
    this.#scope.end();
    this.#scope = new RunScope();
    pointer.offCaller(this);
    this.show = false;
    this.radi = this.#touchId = Number.NaN;
    this.distancePer = 0;
    this.rangeCmd = undefined;
  }

  get #isOverCancel(): boolean {
    const { onStage, width, height } = this.cancalSpr;
    const { x, y } = this.cancalSpr.fromStage(pointer);
    return onStage && x >= 0 && y >= 0 && x < width && y < height;
  }

  #onMove({ touchId, stageX, stageY }: PointerInfo): void {
    const [right, down] = [stageX - this.#start.x, stageY - this.#start.y];
    const drag = Math.hypot(right, down);
    const isFirst = Number.isNaN(this.radi);
    if (touchId !== this.#touchId || (isFirst && drag < DEAD_ZONE)) return;
    const length = Math.min(drag, this.#radius);
    this.distancePer = length / this.#radius;
    this.radi = Math.atan2(down, right);
    if (isFirst) this.#beginAiming(this.currSkillMode!);
    this.bar.move(this.#centre.x + length * Math.cos(this.radi), this.#centre.y + length * Math.sin(this.radi));
    this.targetSpr.rotation = this.currSkillMode!.skillPoint === Aim.direction ? MathUtil.getAngleII(down, right) : 0;
    this.targetSpr.visible = !this.#isOverCancel;
    if (this.rangeCmd) this.rangeCmd.alpha = Number(this.targetSpr.visible);
  }

  #onRelease({ touchId }: PointerInfo): void {
    if (touchId !== this.#touchId) return;
    if (!this.#isOverCancel) {
      DispatchManager.dispatchEventN(SceneEvent.SkillRockingEnd, this.currSkillMode!.id, this.radi, this.distancePer);
    }
    this.close();
  }

  #beginAiming(skill: SkillDataVO): void {
    const role = GameData.leadRole;
    if (role && skill.skillPoint === Aim.area) this.#showArea(role, skill);
    if (role && skill.skillPoint === Aim.direction) this.#showDirection(role);
    if (skill.id === SkillIdConst.LONGZUDAZHAO) return;
    const { width = 0, height = 0 } = this.#draw(this.cancalSpr, 'btnCancel', 0, 0) ?? {};
    this.#put(this.cancalSpr.size(width, height).move(stage.width - CANCEL.fromRight, CANCEL.y), LayerManager.fix);
  }

  /** Reach and area are ellipses half as high as wide. */
  #showArea(role: Player, { currLvVO }: SkillDataVO): void {
    const reach = (currLvVO?.distance ?? 0) * SceneConst.GridW;
    const area = Number(currLvVO?.parameter) * SceneConst.GridW || 0;
    this.rangeCmd = this.#draw(role, 'footRange', -reach, -(reach >> 1));
    if (!this.rangeCmd) return;
    this.rangeCmd.setSize(2 * reach, 2 * (reach >> 1));
    this.#draw(this.targetSpr, 'skillRange', -area, -area >> 1)?.setSize(2 * area, area);
    this.#put(this.targetSpr, TileSceneMap.instance.topLayer);
    const place = () => {
      const far = reach * this.distancePer;
      const { x, y } = MathUtil.getPointOnEllipse(role.pixx, role.pixy, far, far / 2, this.radi);
      this.targetSpr.move(x, y);
    };
    this.#scope.everyFrame(place);
    place();
  }

  #showDirection(role: Player): void {
    const arrow = textureOf('footAtkDir');
    if (!arrow) return;
    this.#draw(this.targetSpr, 'footAtkDir', 0, -arrow.height >> 1);
    this.#put(this.targetSpr.move(0, 0), role, 0);
  }

  /** Until it closes. A picture that is not there is left out. */
  #draw({ graphics }: DisplayNode, name: string, x: number, y: number): DrawCommand | undefined {
    const texture = textureOf(name);
    const command = texture && GraphicsCmdUtil.addTexture(graphics, texture, x, y);
    if (command) this.#scope.onEnd(() => GraphicsCmdUtil.removeCmd(graphics, command));
    return command;
  }

  #put(node: DisplayNode, parent: DisplayNode, index = parent.numChildren): void {
    parent.addChildAt(node, index);
    this.#scope.onEnd(() => node.removeSelf());
  }
}
