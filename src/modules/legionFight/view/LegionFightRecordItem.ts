/*
 * Describes one attack and offers a button to answer it. The type of the record selects the mode:
 * a bulletin entry about a player's victory, or an attack on the player's own guild. linesOf
 * writes the three lines of text for that mode, and onData sets the colour, the button's label and
 * its visibility to match.
 */
import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { red } from '#core/text/wording';
import { GameData } from '#data/GameData';
import type { LegionFightInfoVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { showStageOrTitle } from '#ui/rows/showStageOrTitle';
import { Side } from '../warRules';
import { LegionFightRecordItemUI } from './ui/LegionFightRecordItemUI';

/**
 * Indexed by fightType; a value with no entry here falls back to 发起征战 in linesOf.
 */
const WAYS = ['通过匹配', '发起反击'];

function linesOf({ type, suitLegionName, killNum, time, fightType, point }: LegionFightInfoVO): string[] {
  const beaten = `击败了${killNum}个帮派成员`;
  if (type === Side.PERSON) {
    // The guild name goes into markup, so it is escaped before the colour is put around it.
    const target = red(`【${HtmlUtil.escape(suitLegionName)}】`);
    return [`匹配${target}`, beaten, HtmlUtil.fontColor(TimeUtil.toLocalTime(time), '#ed8907')];
  }
  // The sign is written separately from the absolute value: 12 reads +12 and -30 reads -30.
  return [WAYS[fightType] ?? '发起征战', beaten, `全帮派成员积分${red(`${point > 0 ? '+' : '-'}${Math.abs(point)}`)}`];
}

/** An attack that the bulletin announces, or that the player's guild has suffered. */
export class LegionFightRecordItem extends LegionFightRecordItemUI {
  protected override onData(): void {
    const { type, head, stage, name, legionName, legionId } = this.dataSource;
    const isBulletin = type === Side.PERSON;
    this.portrait.show(head);
    showStageOrTitle(this, stage);
    this.txt_name.text = `【${legionName}】${name}`;
    this.txt_name.color = isBulletin ? '#2d3f48' : ClientConst.RED;
    this.txt_info.text = linesOf(this.dataSource).join('<br/>');
    this.btn_fight.label = isBulletin ? '征 战' : '反 击';
    // The bulletin can name the player's own guild, which he may not attack, so the button goes
    // there. Answering an attack on his guild is offered regardless of legionId.
    this.btn_fight.visible = !isBulletin || legionId !== GameData.roleVO.corpsId;
  }
}
