import { CommandMap } from '#core/net/CommandMap';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { lightGreen } from '#core/text/wording';
import { GameData } from '#data/GameData';
import type { Fighter } from '#modules/fight/fighters';
import type { LegionFightResultVO } from '#proto';
import { RoleType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { GoalBar } from '#ui/controls/GoalBar';
import { LegionFightConfig } from '../LegionFightConfig';
import { shareOf, signed } from '../warRules';
import { LegionFightEndPanelUI } from './ui/LegionFightEndPanelUI';

const lastUser = (side: readonly Fighter[] = []) =>
  side.flatMap(one => (one.type === RoleType.user ? one.data : [])).at(-1);

const decoded = (bytes: Uint8Array | undefined) =>
  bytes?.length ? CommandMap.getProtoClass('LegionFightResultVO')?.decode(bytes) : undefined;

function showLeft(bar: GoalBar, side: LegionFightResultVO | undefined): void {
  const share = side ? shareOf(side.jdNum, side.jdMax) : 0;
  bar.visible = !!side;
  bar.show(share, 1, `${Math.floor(100 * share)}%`);
}

/** Lies on the result of a war's fight: both sides and the points. When that closes, the war goes on. */
export class LegionFightEndPanel extends LegionFightEndPanelUI {
  #own: LegionFightResultVO | undefined;

  constructor() {
    super();
    this.on('leave', this, this.#goOn);
  }

  protected override onData(): void {
    const { attackersData, targetData, result } = this.dataSource;
    const own = (this.#own = decoded(result?.attackerResData));
    const opponent = lastUser(targetData);
    this.head1.show(lastUser(attackersData)?.head);
    this.head2.show(opponent?.head);
    this.txt_name1.text = GameData.roleVO.name;
    this.txt_name2.text = opponent?.nickName;
    this.txt_leiJi.text = own && `累计积分${lightGreen(`+${own.score}`)}`;
    this.txt_point.text = own && `积分${signed(own.change)}`;
    showLeft(this.jd1, own);
    showLeft(this.jd2, decoded(result?.targetResData));
  }

  #goOn(): void {
    const own = this.#own;
    const { msg } = LegionFightConfig.getInstance();
    this.#own = undefined;
    this.removeSelf();
    if (!own || !msg) return;
    msg.point = own.score;
    const goesOn = !own.end && msg.endTime > TimeUtil.getServerTime();
    DispatchManager.dispatchEventN(
      goesOn ? ModuleCommand.LEGION_FIGHT_REFRESH : ModuleCommand.LEGION_FIGHT_END_REFRESH,
    );
  }
}
