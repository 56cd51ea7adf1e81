import { notice1 } from '#core/globals';
import { numbersOf } from '#core/resources/rows';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { inUnits } from '#core/text/wording';
import { ClientConst } from '#tables/ClientConst';
import { FunctionConst } from '#tables/FunctionConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { SingleAlert } from '#ui/messages/SingleAlert';
import { LegionFightConfig } from '../LegionFightConfig';
import type { LegionFightModule } from '../LegionFightModule';
import { flagOf, shareOf } from '../warRules';
import { LegionFightRoleItem } from './LegionFightRoleItem';
import { showOwnFigure } from './showOwnFigure';
import { LegionFightAttackUI } from './ui/LegionFightAttackUI';

/** Where the opponents stand: above, on the left, on the right. */
const PLACES = [
  [230, 10],
  [100, 420],
  [370, 420],
] as const;

const ONE_KEY_STEPS = ['◆随机选择未挑战的对手', '◆挑战过程依旧减少精力', '◆我方战败，精力为0或者击败所有对手才会结束'];

function oneKeyText(): string {
  const steps = ONE_KEY_STEPS.map(step => HtmlUtil.font(step, '#2d3f48', 22));
  const lines = [HtmlUtil.font('一键挑战，将会进行下列操作', ClientConst.RED, 24), ...steps];
  return lines.map(line => `&nbsp;&nbsp;${line}`).join('<br/>');
}

/** An attack: the other guild, three of its members, and what the player has left to fight them with. */
export class LegionFightAttack extends LegionFightAttackUI {
  readonly opponents = PLACES.map(([x, y], place) =>
    this.field.addChild(new LegionFightRoleItem(place === 2)).move(x, y),
  );
  readonly #question = new SingleAlert(this);

  constructor(private readonly module: LegionFightModule) {
    super();
    const [energy = 0, loss = 0] = numbersOf(LegionFightConfig.getInstance().baseObj.attdDrop);
    this.txt_tip.text = `（每减少${energy}点精力所有属性衰减${loss / 100}%）`;
    for (const opponent of this.opponents)
      opponent.btn_fight.clickHandler = () => module.challenge(opponent.dataSource.userId);
    this.btn_tip.clickHandler = () => module.onLegionFightLookAttr_S();
    this.btn_check.clickHandler = () => this.#toggleSkip();
    this.btn_oneKey.clickHandler = () => this.#askOneKey();
  }

  protected override onData(): void {
    const { flag, legionName, serverName, legionNum, legionMax, num, list } = this.dataSource;
    this.imgFlag.skin = flagOf(flag);
    this.txt_legionName.text = legionName;
    this.txt_serverName.text = serverName;
    this.guildBar.show(shareOf(legionNum, legionMax), 1, `${legionNum}/${legionMax}`);
    this.lianBox.visible = num > 0;
    this.txt_lianSheng.text = num;
    for (const [place, opponent] of this.opponents.entries()) {
      const role = list[place];
      opponent.visible = !!role;
      if (role) opponent.dataSource = role;
    }
    this.#showOwn();
  }

  #showOwn(): void {
    const { power, jingLiNum, jingLiMax, bloodNum, bloodMax } = this.dataSource;
    showOwnFigure(this.myRole);
    this.power.text = inUnits(power);
    this.energyBar.show(shareOf(jingLiNum, jingLiMax), 1, `${jingLiNum}/${jingLiMax}`);
    this.lifeBar.show(shareOf(bloodNum, bloodMax), 1, `${inUnits(bloodNum)}/${inUnits(bloodMax)}`);
  }

  #toggleSkip(): void {
    const missing = LegionFightConfig.getInstance().baseObj.skipFight - this.dataSource.val;
    if (missing > 0) {
      this.btn_check.selected = false;
      notice1(`还需要战胜${missing}个玩家解锁`);
    }
    GlobalFlags.skipFight[FunctionConst.FUNCTION_LEGION_FIGHT] = this.btn_check.selected ? 1 : 0;
  }

  #askOneKey(): void {
    const { msg, baseObj } = LegionFightConfig.getInstance();
    if ((msg?.point ?? 0) < baseObj.autoFight) return void notice1(`个人积分达到${baseObj.autoFight}解锁`);
    const yesHandler = () => this.module.challenge();
    this.#question.show(oneKeyText(), { twoButtons: false, okLabel: '开始挑战', align: 'left', yesHandler });
  }
}
