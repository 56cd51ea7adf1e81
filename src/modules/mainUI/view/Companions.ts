import { DispatchManager } from '#core/schedule/DispatchManager';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { GameData } from '#data/GameData';
import { HorseConfig } from '#data/growth/HorseConfig';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { AttrUtil } from '#data/roles/AttrUtil';
import { PetDataManager } from '#data/roles/PetDataManager';
import type { DisplayNode } from '#engine';
import { FunctionConst } from '#tables/FunctionConst';
import { SceneEvent } from '#tables/SceneEvent';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import type { MainUIViewUI } from './ui/MainUIViewUI';

/** How far the mount has grown. */
export interface MountLevel {
  readonly stage: number;
  readonly level: number;
}

const PRESSED = 0.95;
const ATTRIBUTE_COLOR = '#fbf9fa';
const LINE = { separator: '', nameSize: 23, valueSize: 23 };

function figure(holder: DisplayNode, bodyScale: number): RoleDisplay {
  return holder.addChild(Object.assign(new RoleDisplay(), { bodyScale, mouseEnabled: false }));
}

function specialAttributeOf(growth: MountLevel | null | undefined): string {
  const config = HorseConfig.getInstance();
  const key = config.dic.get(GameData.roleVO.horseTid)?.additionalAttKey;
  const row = growth && config.mountAttrDic.get(growth.stage)?.get(growth.level);
  if (!key || !row) return '无特殊属性';
  const plain = AttrUtil.getAttrVOs(row.att)?.find(entry => entry.key === key);
  const value = Number(row.additionalAtt) + Number(plain?.value ?? 0);
  return AttrUtil.getAttrDes([{ key, value }], ATTRIBUTE_COLOR, ATTRIBUTE_COLOR, true, LINE);
}

/** The mount and the fighting hero on the main screen. What the role does not have yet is grey. */
export class Companions {
  readonly #horse: RoleDisplay;
  readonly #hero: RoleDisplay;
  #hasHero = false;

  constructor(private readonly view: MainUIViewUI) {
    MoneyUtil.horseUI = this.#horse = figure(view.horseBody, 0.2).move(80, 65);
    this.#hero = figure(view.xiakeBody, 0.23).move(65, 85);
    for (const box of [view.horseBox, view.xiakeBox]) {
      box.on('press', box, box.scale, [PRESSED]);
      for (const end of ['release', 'releaseOutside', 'out']) box.on(end, box, box.scale, [1]);
    }
    DispatchManager.addEventListener(SceneEvent.RIDE_HORSE_STATE_CHANGE_EVENT, this.#showRiding, this);
  }

  showHorse(): void {
    this.#horse.setEquipId(BodyAnimator.HORSE, GameData.roleVO.horseId || HorseConfig.getInstance().getHorseRes());
    this.#horse.startPlay();
  }

  showHorseAttribute(growth: MountLevel | null | undefined): void {
    this.view.txt_horseAttr.text = specialAttributeOf(growth);
  }

  showHero(hero: { readonly tid: number } | null | undefined): void {
    const heroes = PetDataManager.getInstance();
    this.#hasHero = !!hero;
    this.#hero.setEquipId(BodyAnimator.CLOTH, (hero && heroes.getPetMode(hero.tid)?.res) || heroes.baseSkinRes);
    this.#hero.startPlay();
    this.showOpen();
  }

  showOpen(): void {
    const functions = FuncOpenManager.getInstance();
    this.view.horseBody.gray = !functions.checkFuncOpen(FunctionConst.FUNCTION_HORSE);
    this.view.xiakeBody.gray = !this.#hasHero || !functions.checkFuncOpen(FunctionConst.FUNCTION_PET);
  }

  #showRiding(state: number): void {
    this.view.horseBody.visible = state === 0;
    this.view.imgTipHorseFight.visible = state === 1;
  }
}
