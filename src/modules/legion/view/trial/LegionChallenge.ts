import { catalogText, notice1 } from '#core/globals';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { NumberUtil } from '#core/text/NumberUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { green } from '#core/text/wording';
import { LegionConfig } from '#data/guild/LegionConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { GuideID } from '#data/progress/GuideID';
import { MonsterConfig } from '#data/scene/MonsterConfig';
import type { GuildTrialZfVO } from '#proto';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { SingleAlert } from '#ui/messages/SingleAlert';
import type { GuildTrialModule } from '../../GuildTrialModule';
import { explainTrial, TrialText } from './trialTexts';
import { LegionChallengeUI } from './ui/LegionChallengeUI';

const FIGHT_GUIDE = 4;
const SMALL_CELL = 6;
const NO_FORMATION: GuildTrialZfVO = { zfNum: 0, zfMaxNum: 0, zfPer: 0, bzNum: 0, bzTime: 0 };

/** The boss of the trial, and the formation that makes the members stronger against it. */
export class LegionChallenge extends LegionChallengeUI {
  readonly #question = new SingleAlert(this);

  constructor(private readonly module: GuildTrialModule) {
    super();
    this.htmlTime.format = seconds => `${green(TimeUtil.getTime0(seconds))}后挑战结束，无法再进行挑战`;
    this.lblParams.format = seconds => this.#formationText(seconds);
    this.btnTip.clickHandler = explainTrial;
    this.btnFight.clickHandler = () => this.dataSource && this.#challenge();
    this.btnJiezhen.clickHandler = () => this.dataSource && this.#joinFormation();
    this.btnDetail.clickHandler = () => module.openFormation();
    this.btnReward.clickHandler = () => module.openAchievements();
    this.btnRank.clickHandler = () => module.openRanking();
    GuideID.regiestUI(FIGHT_GUIDE, this.btnFight);
    RedPointUtil.regUI(RedID.v130009, this.btnFight);
    RedPointUtil.regUI(RedID.v130010, this.btnReward);
    RedPointUtil.regUI(RedID.v130011, this.btnJiezhen);
    this.on('enter', this, this.#countDown);
  }

  protected override onData(): void {
    const hasBoss = this.dataSource.tid !== 0;
    this.boxMon.visible = this.btnFight.visible = this.htmlFightNum.visible = hasBoss;
    this.lblAllComplete.visible = !hasBoss;
    this.htmlJiezhenNum.text = `次数：${green(this.#formation.bzNum)}`;
    this.lblParams.countDown(this.#formation.bzTime);
    if (hasBoss) this.#showBoss();
    else this.sp.updateLogo({});
  }

  get #formation(): GuildTrialZfVO {
    return this.dataSource.zf ?? NO_FORMATION;
  }

  #countDown(): void {
    const { trialEndTime } = LegionConfig.getInstance();
    this.htmlTime.visible = trialEndTime > TimeUtil.getMilliseconds();
    this.htmlTime.countTo(trialEndTime / 1000);
  }

  #formationText(seconds: number): string {
    const { zfPer, zfNum, zfMaxNum } = this.#formation;
    return [
      `加成属性：${green(`基础属性+${NumberUtil.performat(zfPer)}`)}`,
      `叠加层数：${green(`${zfNum}/${zfMaxNum}`)}`,
      `剩余时间：${green(TimeUtil.getTime0(seconds))}`,
    ].join('<br/>');
  }

  #showBoss(): void {
    const { tid, name, num, hp, dmgNum, items, challengeNum } = this.dataSource;
    const config = ItemConfig.getInstance();
    this.lblMonName.text = name;
    this.lblDmgReward.text = `每打掉怪物${dmgNum}管血，可为盟友带回挑战奖励x1`;
    this.itemList.array = config.getItemVoByPropsVOs(items)?.map(item => config.getItemGridVO(item, SMALL_CELL));
    this.htmlFightNum.text = `挑战次数：${green(challengeNum)}`;
    this.btnFight.disabled = challengeNum <= 0;

    const monster = MonsterConfig.getInstance().getMonsterMode(tid);
    if (!monster?.hpMax) return;
    this.sp.updateLogo({ clothesId: monster.resourceId });
    this.sp.startPlay();
    this.lblRewardNum.text = `${num}/${Math.ceil(monster.bloodNum / (dmgNum || 1))}`;
    this.bar.show(
      Number(hp),
      monster.hpMax,
      [Number(hp), monster.hpMax].map(one => ConvertUtil.tranWan(one)).join('/'),
    );
  }

  #joinFormation(): void {
    const { zfNum, zfMaxNum, bzNum } = this.#formation;
    if (zfNum >= zfMaxNum) notice1('结阵人数已达上限');
    else if (bzNum > 0) this.module.onGuildTrialBuzhen_S();
    else notice1('结阵次数不足');
  }

  /** With a formation that is not full, waiting would pay. */
  #challenge(): void {
    const { zfNum, zfMaxNum } = this.#formation;
    const yesHandler = () => this.module.onGuildTrialChallenge_S();
    if (zfNum >= zfMaxNum) yesHandler();
    else this.#question.show(catalogText(TrialText.ASK_FIGHT), { yesHandler });
  }
}
