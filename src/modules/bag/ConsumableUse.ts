import { DebugLog } from '#core/DebugLog';
import { catalogText, log, notice1 } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { BagData } from '#data/bag/BagData';
import { GameData } from '#data/GameData';
import type { ConsumablesVO } from '#data/items/ConsumablesVO';
import { ItemConfig } from '#data/items/ItemConfig';
import { openById } from '#data/openById';
import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';
import { CoolDownManager } from '#data/skills/CoolDownManager';
import { Cmd } from '#tables/Cmd';
import { PkStatus } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SingleAlert } from '#ui/messages/SingleAlert';
import type { BagModule } from './BagModule';
import { ItemUseCount } from './view/ItemUseCount';

/** Decides whether an item is used up. Some types open something instead, others tell why they cannot be used. */
type Rule = (item: ConsumablesVO, use: ConsumableUse) => boolean;

/** The types of consumables that have a way of their own. */
const Type = {
  forRealm: 1,
  equipmentBox: 5,
  choice: 11,
  changeOfSex: 13,
  pardon: 22,
  callFriends: 25,
  experience: 32,
  elixir: 37,
  guildWare: 43,
  randomPlace: 50,
  tipsOnly: 55,
  passive: 62,
  redPacket: 65,
  once: 80,
};
const LOOKS = [8, 9, 14, 16, 19, 20, 21, 41, 66, 67];
const MOST_EXPERIENCE = 30;
const SECOND_MS = 1000;
const RANDOM_MAP_MS = 1200;
/** The slot of the clothes, which are made for one sex. */
const CLOTHES = 8;

/** How items are used from the bag, their `batch`. */
const Batch = { ask: 1, all: 2, one: 3 };

function refuse(text: string): false {
  notice1(text);
  return false;
}

const chooseLooks: Rule = item => {
  if (item.level && GameData.roleVO.level < item.level) return refuse(`使用等级为${item.level}级`);
  DispatchManager.dispatchEventN(ModuleCommand.CLOTH_CHOOSE_EVENT, item);
  return false;
};

function arriveAnywhere(): void {
  Object.assign(GlobalFlags, { hasUseRandomMap: 0, isHangWhenRandom: false });
}

const goAnywhere: Rule = () => {
  const { mapMode, leadRole } = GameData;
  if (mapMode?.random !== 1) return refuse(catalogText(8000013));
  GlobalFlags.hasUseRandomMap = mapMode.id;
  GlobalFlags.isHangWhenRandom ||= !!leadRole?.isFight;
  log(DebugLog.stopTag, 'stopAllToStand100');
  leadRole?.stopAllToStand();
  TimerManager.setTimeout(arriveAnywhere, GlobalFlags, RANDOM_MAP_MS);
  return true;
};

const RULES: Readonly<Record<number, Rule | undefined>> = {
  ...Object.fromEntries(LOOKS.map(type => [type, chooseLooks])),
  [Type.forRealm]: ({ turn, turnUp }) => {
    const { stage } = GameData.roleVO;
    const fits = !turn || (stage >= turn && (!turnUp || stage <= turnUp));
    return fits || refuse(catalogText(8010216));
  },
  [Type.equipmentBox]: () => {
    GameData.leadRole?.stopAll();
    return true;
  },
  [Type.choice]: item => {
    DispatchManager.dispatchEventN(ModuleCommand.ON_OPEN_OPTIONAL_GIFT_EVENT, item);
    return false;
  },
  [Type.changeOfSex]: (item, use) => use.askToChange(item),
  [Type.pardon]: () => GameData.roleVO.pkStatus === PkStatus.PK_STATUS_RED || refuse(catalogText(8001059)),
  [Type.callFriends]: item => {
    if (!GameData.mapMode?.convene) return refuse(catalogText(8001022));
    DispatchManager.dispatchEventN(ModuleCommand.OPEN_CONVENE_USE, item);
    return false;
  },
  [Type.elixir]: (item, use) => {
    const isTooFar = item.parameter.length > 1 && GameData.roleVO.stage >= Number(item.parameter[1]);
    return !isTooFar || use.leadToRealm();
  },
  [Type.guildWare]: () => !!GameData.roleVO.corpsId || refuse(catalogText(8040261)),
  [Type.randomPlace]: goAnywhere,
  [Type.passive]: () => false,
  [Type.redPacket]: () => !!GameData.roleVO.corpsId || refuse('加入军团方可发送红包'),
  [Type.once]: ({ propsStatus }) => propsStatus !== 1 || refuse(catalogText(8000035)),
};

/** Uses consumables from the bag, each type in its own way. */
export class ConsumableUse {
  readonly #changeQuestion = new SingleAlert();
  readonly #realmQuestion = new SingleAlert();

  constructor(private readonly module: BagModule) {}

  use(item: ConsumablesVO): void {
    if (RoleGradeConfig.getInstance().expDrugNumber.includes(item.type)) this.#useLimited(item);
    else if (RULES[item.type]?.(item, this) ?? true) this.#useUp(item);
  }

  /** Asks before the role or its hero changes. What it wears must fit into the bag when it is made for one sex. */
  askToChange(item: ConsumablesVO): false {
    const isRole = Number(item.propsParam) === 1;
    const roleType = isRole ? BagData.ROLE_EQUIP_TYPE : BagData.HERO_EQUIP_TYPE;
    const target = isRole ? '角色' : '英雄';
    const clothes = BagData.getInstance().getRoleGridData(roleType, BagData.ROLE_EQUIP, CLOTHES);
    const color = ItemConfig.getQualityColor(clothes?.quality ?? 0);
    const question = clothes
      ? catalogText(8054004, target, color, clothes.tempId, clothes.name)
      : catalogText(8054005, target);
    const yesHandler = () => {
      const lines = BagData.getInstance().getRoleTypeEquipDic(roleType)?.values() ?? [];
      const taken = [...lines].flatMap(pieces => [...pieces.values()]).filter(({ sex }) => sex >= 0).length;
      if (BagData.surplusNum <= 0 || BagData.surplusNum < taken) notice1(catalogText(8110510));
      else this.#useUp(item);
    };
    this.#changeQuestion.show(question, { yesHandler, twoButtons: false });
    return false;
  }

  leadToRealm(): false {
    const yesHandler = () => openById(FunctionUIConst.UI_MERGE);
    this.#realmQuestion.show(catalogText(8063316), { yesHandler, twoButtons: false, okLabel: '前 往' });
    return false;
  }

  /** Of these one may take only so many in all. The server counts them, or their window does. */
  #useLimited({ type, id, tempId, num, propsParam }: ConsumablesVO): void {
    if (type === Type.experience) {
      const fields = { id, templateId: tempId, num: Math.min(num, MOST_EXPERIENCE) };
      this.module.sendSocketMessage(fields, Cmd.UseExpItem_S);
    } else if (Number(propsParam)) openById(Number(propsParam));
  }

  #useUp(item: ConsumablesVO): void {
    if (item.batch === Batch.all) this.#send(item, item.num);
    else if (item.batch === Batch.one) this.#useOne(item);
    else if (item.batch !== Batch.ask) return;
    else if (item.type === Type.tipsOnly) this.module.askFor({ id: item.tempId }, Cmd.PropsTips_S);
    else if (item.num === 1) this.#useOne(item);
    else ItemUseCount.instance.showUse(item, count => this.#send(item, count), '使 用');
  }

  #useOne(item: ConsumablesVO): void {
    const isHeld = !!BagData.getInstance().getBagItemVOByID(item.id);
    const wait = isHeld ? CoolDownManager.getInstance().getItemRemainTime(item) : 0;
    if (wait > 0) notice1(catalogText(8001016, Math.ceil(wait / SECOND_MS)));
    else this.#send(item, 1);
  }

  #send({ id }: ConsumablesVO, num: number): void {
    this.module.sendSocketMessage({ id, num, des: '' }, Cmd.UseProps_S);
  }
}
