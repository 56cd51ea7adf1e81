import { CommandMap } from '#core/net/CommandMap';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { GameData } from '#data/GameData';
import type { PointerInfo } from '#engine';
import type { FightResultVO } from '#modules/fight/FightResultVO';
import { ShowType } from '#modules/fight/FightResultVO';
import { leadingUser } from '#modules/fight/fighters';
import { VictoryModule } from '#modules/victory/VictoryModule';
import type { Messages } from '#proto';
import { colorOfChange, signed } from '../scoreTexts';
import { ContestSummaryUI } from './ui/ContestSummaryUI';

type RecordName = 'DoufaResultVO' | 'RealmBattleResultVO' | 'LunDaoResultVO';

export interface SummaryRules<Name extends RecordName> {
  /** The contest's record of each side. */
  readonly record: Name;
  /** Rich text. */
  scoreText(record: Messages[Name]): string;
  readonly showsRewards: boolean;
  /** Where it stands in the result's window. */
  readonly top?: readonly [win: number, loss: number];
}

const SCORE_ICON = HtmlUtil.img('common/img_honor.png', 28, 28);

/** A score, and behind it what the fight has changed, if anything. */
export function scoreWithChange({ score, change }: { score: number; change: number }): string {
  return `${score}${change ? HtmlUtil.font(`(${signed(change)})`, colorOfChange(change, true), 22) : ''}`;
}

/** Both sides of a contest's fight with their scores. It lies in the window of the result, and goes with it. */
export class ContestSummary<Name extends RecordName> extends ContestSummaryUI {
  constructor(private readonly rules: SummaryRules<Name>) {
    super();
    this.on('enter', this, () => this._eff.play()).on('leave', this, this.#end);
    this._list.on('click', this, this.#closeBesideCells);
  }

  /** Returns the player's own record, when the result has one. */
  showInfo({ showType, result, attackersData, targetData }: FightResultVO): Messages[Name] | undefined {
    const { scoreText, showsRewards, top = [105, 112] } = this.rules;
    const isWin = showType === ShowType.win;
    const rival = leadingUser(targetData);
    const [own, other] = [this.#decode(result?.attackerResData), this.#decode(result?.targetResData)];
    this.y = top[isWin ? 0 : 1];
    this.head1.show(leadingUser(attackersData)?.head);
    this.head2.show(rival?.head);
    this.txt_name1.text = GameData.roleVO.name;
    this.txt_name2.text = rival?.nickName ?? '';
    this.txt_fen1.text = own && other ? SCORE_ICON + scoreText(own) : '';
    this.txt_fen2.text = own && other ? SCORE_ICON + scoreText(other) : '';
    this.boxGift.visible = isWin && showsRewards;
    this._list.dataSource = result?.rewards;
    VictoryModule.getInstance().moduleUI?.addChild(this);
    return own;
  }

  #decode(bytes: Uint8Array | undefined): Messages[Name] | undefined {
    try {
      return bytes?.length ? CommandMap.getProtoClass(this.rules.record)?.decode(bytes) : undefined;
    } catch {
      return undefined;
    }
  }

  #closeBesideCells({ target }: PointerInfo): void {
    if (!this._list.cells.some(cell => cell.contains(target))) VictoryModule.getInstance().close();
  }

  #end(): void {
    this._eff.stop();
    this.removeSelf();
  }
}
