import { CommandMap } from '#core/net/CommandMap';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { lightGreen } from '#core/text/wording';
import { GameData } from '#data/GameData';
import { ShowType, SWEEP } from '#modules/fight/FightResultVO';
import { leadingUser } from '#modules/fight/fighters';
import { closeBesideCells } from './closeBesideCells';
import { showOutcome } from './showOutcome';
import { VictoryPanel2UI } from './ui/VictoryPanel2UI';

const Height = { win: 655, loss: 410 };

function rankingIn(bytes: Uint8Array | undefined): number | undefined {
  try {
    return bytes?.length ? CommandMap.getProtoClass('QxhResultVO')?.decode(bytes).ranking : undefined;
  } catch {
    return undefined;
  }
}

/** The result of a fight on the heroes' ladder: both heads, and the new place. */
export class VictoryPanel2 extends VictoryPanel2UI {
  constructor() {
    super();
    closeBesideCells(this, this.itemgrid);
    this.on('enter', this, () => this.effFight.play());
  }

  protected override onData(): void {
    const { showType, type, reward } = this.dataSource;
    const isWin = showType === ShowType.win;
    this.height = isWin ? Height.win : Height.loss;
    showOutcome(this, isWin);
    this.boxVictory.visible = isWin;
    this.itemgrid.dataSource = reward;
    if (type === SWEEP) this.#showSweep();
    else this.#showFight();
  }

  #showSweep(): void {
    const { targetRank, resultDes = '' } = this.dataSource;
    const { name, head, frame, stage } = GameData.roleVO;
    this.headLeft.show({ head, frame });
    this.headLeft.imgGround.skin = `res/head/_${stage}.png`;
    this.headRight.show(targetRank?.head);
    this.nameLeft.text = name;
    this.nameRight.text = targetRank?.name ?? '';
    this.htmlRankUp.text = resultDes;
  }

  #showFight(): void {
    const { attackersData, targetData, result } = this.dataSource;
    const [left, right] = [leadingUser(attackersData), leadingUser(targetData)];
    const ranking = rankingIn(result?.attackerResData);
    const place = lightGreen(ranking ?? '') + HtmlUtil.img('common/img_jt3.png', 26, 22);
    this.headLeft.show(left?.head);
    this.headRight.show(right?.head);
    this.nameLeft.text = left?.nickName ?? '';
    this.nameRight.text = right?.nickName ?? '';
    this.htmlRankUp.text = ranking ? `聚义堂排名上升至：${place}` : '';
  }
}
