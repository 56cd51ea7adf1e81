import { HtmlUtil } from '#core/text/HtmlUtil';
import { AttrConfig } from '#data/roles/AttrConfig';
import { AttrUtil } from '#data/roles/AttrUtil';
import { SettingManager } from '#data/SettingManager';
import { BuffConfig } from '#data/skills/BuffConfig';
import { SkillConfig } from '#data/skills/SkillConfig';
import type { PassiveSkillAttrVO } from '#proto';
import type { Battlefield } from './Battlefield';
import { type Sense, Senses } from './view/PassiveTexts';

/** The type of an entry of a hit or an attack that names a passive skill. */
export const PASSIVE = 5;

/** What passive skills do, by their `effectType`. */
const Effect = { firstBuff: [1], attributes: [2], secondBuff: [3, 7, 8, 9, 10], gain: [11, 21, 100] };
const FIGHT_BUFF = 1;
const GOOD_BUFF = 1;
const FLOATING = { size: 18, stroke: 3 };

/** A gain, or a loss that goes to the other side; with the attributes that it changes, if it names them. */
type Outcome = readonly [sense: Sense, attributes?: string];

function buffOutcome(parameter: string): Outcome[] {
  const buff = BuffConfig.getInstance().getBuffById(Number(parameter.split(',')[0]));
  if (buff?.type !== FIGHT_BUFF) return [];
  return [[buff.buffType === GOOD_BUFF ? Senses.gain : Senses.loss]];
}

function outcomesOf(effectType: number, first: string, second: string): Outcome[] {
  if (Effect.firstBuff.includes(effectType)) return buffOutcome(first);
  if (Effect.secondBuff.includes(effectType)) return buffOutcome(second);
  if (Effect.gain.includes(effectType)) return [[Senses.gain]];
  const both: Outcome[] = [
    [Senses.gain, first],
    [Senses.loss, second],
  ];
  return Effect.attributes.includes(effectType) ? both.filter(([, attributes]) => attributes) : [];
}

function floatingText(name: string, { sign, color, strokeColor }: Sense, attributes: string): string {
  const changes = (AttrUtil.getAttrVOs(attributes) ?? []).map(
    entry => `${AttrConfig.getAttrName(entry.key)}${sign}${AttrConfig.getAttrFormat(entry)} `,
  );
  return HtmlUtil.fontStroke(`${name} ${changes.join('')}`, color, FLOATING.size, FLOATING.stroke, strokeColor);
}

/** Shows a passive skill, given as "id,level", over the fighter whom it concerns and on his side of the frame. */
export function resolvePassive(field: Battlefield, idAndLevel: string, isLeft: boolean): void {
  const [id = 0, level = 0] = idAndLevel.split(',').map(Number);
  const skill = SkillConfig.getInstance().getSkillMode(id);
  const row = skill?.levels[level - 1];
  if (!skill || !row) return;
  const name = skill.funName + skill.name;
  for (const [sense, attributes] of outcomesOf(skill.effectType, `${row.parameter ?? ''}`, `${row.parameter2 ?? ''}`)) {
    const isGain = sense === Senses.gain;
    const side = isGain === isLeft;
    const actor = field.leaderOf(side);
    const text = attributes ? floatingText(name, sense, attributes) : '';
    if (actor) field.scene.sceneBG.topLayer.onStringBlood(actor, text, isGain);
    field.frame.showPassiveSkill(isGain ? `获得[${name}]增益` : `受到[${name}]减益`, side, sense);
  }
}

/** Something that comes with a hit or an attack. */
interface Detail {
  readonly type: number;
  readonly targetId: string;
  readonly changeValue: string;
  readonly attrs: readonly PassiveSkillAttrVO[];
}

/** Shows its changes of attributes and its passive skill, to a player who wants the details. */
export function showDetail(field: Battlefield, { type, targetId, changeValue, attrs }: Detail): void {
  if (!SettingManager.fightDetail) return;
  for (const changes of attrs) field.frame.showAttributeVOs(changes.attrs, field.isLeft(changes.targetId));
  if (type === PASSIVE) resolvePassive(field, changeValue, field.isLeft(targetId));
}
