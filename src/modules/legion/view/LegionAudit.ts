import { catalogText } from '#core/globals';
import { LegionConfig } from '#data/guild/LegionConfig';
import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';
import type { ExamineVO } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { SingleAlert } from '#ui/messages/SingleAlert';
import { ComboListItem } from '#ui/rows/ComboListItem';
import { GuildText } from '../guildRules';
import type { LegionAuditModule } from '../LegionAuditModule';
import { LegionAuditRender } from './LegionAuditRender';
import { LegionAuditUI } from './ui/LegionAuditUI';

/** The applicants, and the guild's rules for joining. */
export class LegionAudit extends LegionAuditUI {
  readonly _param = FunctionUIConst.UI_LEGION_AUDIT;
  readonly #question = new SingleAlert();
  readonly #ticks = [
    [this.chkLimit, 'selectStage'],
    [this.chkPower, 'sortPower'],
    [this.btnAuToPass, 'canRandom'],
  ] as const;
  /** Nothing can be changed before the server has told them. */
  #rules: ExamineVO | undefined;

  constructor(private readonly module: LegionAuditModule) {
    super();
    this.list.cell = LegionAuditRender;
    this.list.hold(({ id }) => id);
    this.list.onButton(
      row => row.btnAgree,
      ({ id }) => module.judge(id, true),
    );
    this.list.onButton(
      row => row.btnRefuse,
      ({ id }) => module.judge(id, false),
    );
    this.btnRefuse.clickHandler = () => this.#askToRefuseAll();
    this.cmb.cell = ComboListItem;
    this.cmb.labels = RoleGradeConfig.getInstance().stageList.map(({ gradeName }) => gradeName);
    this.cmb.selectHandler = index => this.#change('stage', index + 1);
    for (const [tick, rule] of this.#ticks) tick.clickHandler = () => this.#change(rule, Number(tick.selected));
    this.on('leave', this, this.#end);
  }

  protected override onData(): void {
    const { list, vo, todayNum } = this.dataSource;
    const config = LegionConfig.getInstance();
    const cap = config.getUpgradeVo(config.mainMesg?.guild?.level ?? 0)?.legionMember ?? 0;
    this.#rules = vo ?? { selectStage: 0, stage: 0, canRandom: 0, sortPower: 0 };
    for (const [tick, rule] of this.#ticks) tick.selected = this.#rules[rule] === 1;
    this.cmb.intSelectIndex = this.#rules.stage - 1;
    this.lblNum.text = `${list.length}/${cap}`;
    this.lblToday.text = `*今日入盟人数：${todayNum}/${cap}*`;
    this.imgKong.visible = !list.length;
    this.#showApplicants();
  }

  #end(): void {
    this.#rules = undefined;
    this.#question.close();
  }

  #showApplicants(): void {
    const { list } = this.dataSource;
    this.list.array = this.#rules?.sortPower === 1 ? [...list].sort((a, b) => Number(b.power) - Number(a.power)) : list;
  }

  #change(rule: keyof ExamineVO, value: number): void {
    if (!this.#rules) return;
    this.#rules[rule] = value;
    // He asks for another order: it counts at once, and so does his next tap.
    if (rule === 'sortPower') this.list.array = [];
    this.#showApplicants();
    this.module.onGuildPutInChange_S(this.#rules);
  }

  #askToRefuseAll(): void {
    const yesHandler = () => this.list.array.length && this.module.refuseAll();
    if (this.list.array.length) this.#question.show(catalogText(GuildText.ASK_REFUSE_ALL), { yesHandler });
  }
}
