import { TimerManager } from '#core/schedule/TimerManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { XiangMoTaData } from '#data/contests/XiangMoTaData';
import { GameParams } from '#launch/GameParams';
import { ShowType } from '#modules/fight/FightResultVO';
import { FunctionConst } from '#tables/FunctionConst';
import { FailLinkConfig } from '../FailLinkConfig';
import type { FailLinkVO } from '../FailLinkVO';
import type { VictoryModule } from '../VictoryModule';
import { closeBesideCells } from './closeBesideCells';
import { FailLinkIcon } from './FailLinkIcon';
import { showOutcome } from './showOutcome';
import { ResultPanelUI } from './ui/ResultPanelUI';

type Heights = readonly [win: number, loss: number];

const USUAL: Heights = [316, 340];
const TOWER_HEIGHT = 590;
/** Contests lay a summary of their own on the window, in place of rewards and advice. */
const CONTESTS: Readonly<Record<number, Heights | undefined>> = {
  [FunctionConst.FUNCTION_DOU_FA]: [530, 340],
  [FunctionConst.FUNCTION_LUN_DAO]: [625, 445],
  [FunctionConst.FUNCTION_LEGION_FIGHT]: [420, 365],
  [FunctionConst.FUNCTION_REALM_BATTLE]: [420, 365],
};
const COUNTDOWN = { key: 'autoNextFight', seconds: 3 };

/** The result of most fights: the rewards of a win, or after a loss the ways to grow stronger. */
export class ResultPanel extends ResultPanelUI {
  constructor(private readonly module: VictoryModule) {
    super();
    this.btnReplay.visible = !!GameParams.debug;
    this.btnReplay.on('click', module, module.replay);
    this.btnExit.on('click', module, module.close);
    this.btnAttr.on('click', module, module.chooseTowerBonus);
    this.btnNext.on('click', module, module.fightNextFloor);
    closeBesideCells(this, this.rewardList);
    this.on('leave', this, () => TimerManager.stopCoundDown(COUNTDOWN.key));
  }

  protected override onData(): void {
    const { showType, functionId, reward, resultDes } = this.dataSource;
    const isWin = showType !== ShowType.loss;
    const contest = CONTESTS[functionId];
    const advises = !isWin && !contest;
    const tower = XiangMoTaData.getInstance().msg;
    const climbs = isWin && functionId === FunctionConst.FUNCTION_XIANG_MO_TA && !!tower && !tower.passAll;
    this.height = climbs ? TOWER_HEIGHT : (contest ?? USUAL)[isWin ? 0 : 1];
    showOutcome(this, isWin);
    this.txtResult0.text = advises && !resultDes ? HtmlUtil.fontColor('挑战失败，请再接再厉', '#74848e') : '';
    this.txtResult.text = resultDes || (advises ? HtmlUtil.fontColor('你可以通过以下方式增强实力！', '#21d85d') : '');
    this.rewardList.dataSource = contest ? [] : reward;
    this.#showLinks(advises ? this.#links : []);
    this.tipBottom.visible = !climbs;
    this.boxAutoNext.visible = climbs;
    if (climbs) this.#offerNextFloor(tower.addCount > 0);
  }

  get #links(): FailLinkVO[] {
    const config = FailLinkConfig.getInstance();
    const ids = this.dataSource.failLink;
    return ids ? ids.split(',').flatMap(id => config.getLoseVo(Number(id)) ?? []) : config.getPathDatas();
  }

  #showLinks(links: readonly FailLinkVO[]): void {
    for (const icon of [...this.boxLose.children]) icon.destroy();
    for (const link of links)
      this.boxLose.addChild(new FailLinkIcon(link)).on('click', this, () => this.module.follow(link));
  }

  #offerNextFloor(hasBonus: boolean): void {
    const count = (seconds: number) => (this.tipCount.text = `${seconds}秒后进入下一关`);
    this.btnAttr.visible = hasBonus;
    this.btnExit.visible = this.btnNext.visible = !hasBonus;
    if (hasBonus) {
      this.tipCount.text = this.tipBottom.text;
      return;
    }
    count(COUNTDOWN.seconds);
    TimerManager.startCountDown(COUNTDOWN.key, COUNTDOWN.seconds, this, count, () => this.module.fightNextFloor());
  }
}
