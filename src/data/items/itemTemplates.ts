/*
 * Turns a raw row of an item table into a template object, with one function for each of the five
 * kinds. Each function makes an instance and lays the shared columns over it, then the usage
 * columns where the kind has them, then its own, so a later value replaces an earlier one of the
 * same name. ItemKind calls them when a template is first asked for and keeps the result. The kind
 * code and the looks by sex are not set here; ItemTables adds them right afterwards.
 */
import { type Cell, numberOf, type TableRow, textOf } from '#core/resources/rows';
import { NumberUtil } from '#core/text/NumberUtil';
import { AttrUtil } from '#data/roles/AttrUtil';
import { ConsumablesVO } from './ConsumablesVO';
import { EquipVO } from './EquipVO';
import { FunctionalItemVO } from './FunctionalItemVO';
import { GiftBagVo } from './GiftBagVo';
import type { ItemVO } from './ItemVO';
import { VirtualItemVO } from './VirtualItemVO';

/** Consumables whose parameters are parted by another mark than ",". */
const PARAMETER_MARKS: Readonly<Record<number, string>> = { 80: '|', 81: ':' };

/**
 * Only 1 counts as set; a cell with 2 gives false.
 */
const flag = (cell: Cell) => Number(cell) === 1;

/** What all item tables say in the same way. */
function common(row: TableRow): Partial<ItemVO> {
  // Each field listed here overwrites the default of the class, even with 0. Fields left out, such
  // as levUp, keep theirs.
  return {
    tempId: numberOf(row.id),
    type: numberOf(row.type),
    name: textOf(row.name),
    describe: textOf(row.describe),
    typeDescribe: textOf(row.typeDescribe),
    icon: textOf(row.icon),
    iconDisplay: numberOf(row.iconDisplay),
    quality: numberOf(row.quality),
    frame: numberOf(row.frame),
    effect: numberOf(row.effect),
    order: numberOf(row.order),
    price: numberOf(row.price),
    level: numberOf(row.level),
    dropEffect: numberOf(row.dropEffect),
  };
}

/** How an item is used from the bag, and how long it lasts. */
function usage(row: TableRow): Partial<ItemVO> {
  return {
    batch: numberOf(row.batch),
    turn: numberOf(row.turn),
    mode: numberOf(row.mode),
    time: textOf(row.time),
    redDot: flag(row.redDot),
  };
}

function consumable(row: TableRow): ConsumablesVO {
  const propsParam = textOf(row.parameter);
  // Since assigning replaces the class default, levUp has to fall back to 99999 again, or a 0
  // would become the upper level limit. The parameter is split by type: "3|4" gives two entries
  // for type 80, but a single one for a type that is split at commas.
  return Object.assign(new ConsumablesVO(), common(row), usage(row), {
    levUp: numberOf(row.levUp) || 99999,
    turnUp: numberOf(row.turnUp),
    cd: numberOf(row.cd),
    cdId: numberOf(row.cdId),
    tssybs: numberOf(row.tssybs),
    autoUse: flag(row.autoUse),
    parameter: propsParam.split(PARAMETER_MARKS[numberOf(row.type)] ?? ','),
    propsParam,
  });
}

/**
 * Maps 1 to 1, any other number to 0 and a cell without a value to -1, so 2 becomes 0 and "not
 * stated" stays distinct from it.
 */
function sexOf(cell: Cell): number {
  const sex = numberOf(cell);
  if (!sex) return -1;
  return sex === 1 ? 1 : 0;
}

function equipment(row: TableRow): EquipVO {
  // The level here must follow the common columns to win over theirs: lv 50 with level 30 gives
  // 50, lv 0 gives 30. Of the combat and resistance attributes only the first is kept, or
  // undefined if there is none.
  return Object.assign(new EquipVO(), common(row), {
    level: numberOf(row.lv) || numberOf(row.level),
    level1: numberOf(row.level1),
    subType: numberOf(row.subType),
    subType1: numberOf(row.subType1),
    type1: numberOf(row.type1),
    occupation: numberOf(row.occupation),
    sex: sexOf(row.sex),
    hero: numberOf(row.hero),
    power: numberOf(row.power),
    score: numberOf(row.score),
    stage: numberOf(row.stage),
    class: numberOf(row.class),
    schools: numberOf(row.schools),
    consume: numberOf(row.consume),
    superEquipLevel: numberOf(row.superEquipLevel),
    closeDressId: numberOf(row.closeDressId),
    closeDressId1: numberOf(row.closeDressId1),
    dropEffectType: numberOf(row.dropEffectType),
    baseAttrs: AttrUtil.getAttrVOs(textOf(row.attrs)),
    combatAttrs: AttrUtil.getAttrVOs(textOf(row.combatAttrs))?.[0],
    resAttrs: AttrUtil.getAttrVOs(textOf(row.combatResAttrs))?.[0],
  });
}

function functional(row: TableRow): FunctionalItemVO {
  const parameter = textOf(row.parameter);
  // The text decides the element type: "3|4" stays a list of strings, while text without a bar
  // goes through the conversion to numbers.
  return Object.assign(new FunctionalItemVO(), common(row), usage(row), {
    parameter: parameter.includes('|') ? parameter.split('|') : NumberUtil.stringToNumArr(parameter),
    link: textOf(row.link),
  });
}

function gift(row: TableRow): GiftBagVo {
  return Object.assign(new GiftBagVo(), common(row), usage(row), {
    moneyType: numberOf(row.money),
    moneyNumber: numberOf(row.moneyNumber),
    parameter: textOf(row.parameter),
  });
}

function virtual(row: TableRow): VirtualItemVO {
  // Takes no usage columns, so batch, mode and time keep their class defaults. The parameter stays
  // text, and getPetItem converts it when it looks for a pet.
  return Object.assign(new VirtualItemVO(), common(row), { parameter: textOf(row.parameter) });
}

/** Makes a template item of each kind from its row. */
export const itemTemplates = { consumable, equipment, functional, gift, virtual };
