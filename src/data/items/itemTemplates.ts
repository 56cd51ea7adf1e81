import { NumberUtil } from '#core/text/NumberUtil';
import { AttrUtil } from '#data/roles/AttrUtil';
import { ConsumablesVO } from './ConsumablesVO';
import { EquipVO } from './EquipVO';
import { FunctionalItemVO } from './FunctionalItemVO';
import { GiftBagVo } from './GiftBagVo';
import type { ItemVO } from './ItemVO';
import { VirtualItemVO } from './VirtualItemVO';

/** A row of an item table. Numbers may be written as texts, and empty columns stand for 0. */
export type ItemRow = Readonly<Record<string, string | number | undefined>>;

type Cell = string | number | undefined;

/** Consumables whose parameters are parted by another mark than ",". */
const PARAMETER_MARKS: Readonly<Record<number, string>> = { 80: '|', 81: ':' };

const text = (cell: Cell) => (cell === undefined || cell === null ? '' : `${cell}`);
const number = (cell: Cell) => Number(cell) || 0;
const flag = (cell: Cell) => Number(cell) === 1;

/** What all item tables say in the same way. */
function common(row: ItemRow): Partial<ItemVO> {
  return {
    tempId: number(row.id),
    type: number(row.type),
    name: text(row.name),
    describe: text(row.describe),
    typeDescribe: text(row.typeDescribe),
    icon: text(row.icon),
    iconDisplay: number(row.iconDisplay),
    quality: number(row.quality),
    frame: number(row.frame),
    effect: number(row.effect),
    order: number(row.order),
    price: number(row.price),
    level: number(row.level),
    dropEffect: number(row.dropEffect),
  };
}

/** How an item is used from the bag, and how long it lasts. */
function usage(row: ItemRow): Partial<ItemVO> {
  return {
    batch: number(row.batch),
    turn: number(row.turn),
    mode: number(row.mode),
    time: text(row.time),
    redDot: flag(row.redDot),
  };
}

function consumable(row: ItemRow): ConsumablesVO {
  const propsParam = text(row.parameter);
  return Object.assign(new ConsumablesVO(), common(row), usage(row), {
    levUp: number(row.levUp) || 99999,
    turnUp: number(row.turnUp),
    cd: number(row.cd),
    cdId: number(row.cdId),
    tssybs: number(row.tssybs),
    autoUse: flag(row.autoUse),
    parameter: propsParam.split(PARAMETER_MARKS[number(row.type)] ?? ','),
    propsParam,
  });
}

function sexOf(cell: Cell): number {
  const sex = number(cell);
  if (!sex) return -1;
  return sex === 1 ? 1 : 0;
}

function equipment(row: ItemRow): EquipVO {
  return Object.assign(new EquipVO(), common(row), {
    level: number(row.lv) || number(row.level),
    level1: number(row.level1),
    subType: number(row.subType),
    subType1: number(row.subType1),
    type1: number(row.type1),
    occupation: number(row.occupation),
    sex: sexOf(row.sex),
    hero: number(row.hero),
    power: number(row.power),
    score: number(row.score),
    stage: number(row.stage),
    class: number(row.class),
    schools: number(row.schools),
    consume: number(row.consume),
    superEquipLevel: number(row.superEquipLevel),
    closeDressId: number(row.closeDressId),
    closeDressId1: number(row.closeDressId1),
    dropEffectType: number(row.dropEffectType),
    baseAttrs: AttrUtil.getAttrVOs(text(row.attrs)),
    combatAttrs: AttrUtil.getAttrVOs(text(row.combatAttrs))?.[0],
    resAttrs: AttrUtil.getAttrVOs(text(row.combatResAttrs))?.[0],
  });
}

function functional(row: ItemRow): FunctionalItemVO {
  const parameter = text(row.parameter);
  return Object.assign(new FunctionalItemVO(), common(row), usage(row), {
    parameter: parameter.includes('|') ? parameter.split('|') : NumberUtil.stringToNumArr(parameter),
    link: text(row.link),
  });
}

function gift(row: ItemRow): GiftBagVo {
  return Object.assign(new GiftBagVo(), common(row), usage(row), {
    moneyType: number(row.money),
    moneyNumber: number(row.moneyNumber),
    parameter: text(row.parameter),
  });
}

function virtual(row: ItemRow): VirtualItemVO {
  return Object.assign(new VirtualItemVO(), common(row), { parameter: text(row.parameter) });
}

/** Makes a template item of each kind from its row. */
export const itemTemplates = { consumable, equipment, functional, gift, virtual };
