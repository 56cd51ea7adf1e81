import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { LegionConfig } from '#data/guild/LegionConfig';
import { LiveThingType } from '#data/roles/LiveThingType';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { TurnbaseFightModule } from '#modules/fight/TurnbaseFightModule';
import { ModuleCommand } from '#tables/ModuleCommand';
import { GuildTrialBloodBar } from './view/trial/GuildTrialBloodBar';

const PLAIN_START = 'sceneRes/img_start.png';

/** What the trial adds to the window of its fight: the boss's name at the start, and its many bars of life. */
export class TrialFight {
  bloodBar: GuildTrialBloodBar | undefined;

  /** The server has agreed to it. */
  begin(): void {
    TurnbaseFightModule.getInstance().condition = LegionConfig.getInstance().legionTrialBase.fightRound;
    DispatchManager.addEventListener(ModuleCommand.AVATAR_ADD, this.#follow, this);
    DispatchManager.addEventListener(ModuleCommand.OTHER_BLOOD_CHANGE, this.#update, this);
  }

  end(): void {
    const frame = TurnbaseFightModule.getInstance().moduleUI;
    DispatchManager.removeEventListener(ModuleCommand.AVATAR_ADD, this.#follow, this);
    DispatchManager.removeEventListener(ModuleCommand.OTHER_BLOOD_CHANGE, this.#update, this);
    this.bloodBar?.removeSelf();
    if (frame) frame.imgStart.skin = PLAIN_START;
  }

  #follow(record: LiveThingVO): void {
    const frame = TurnbaseFightModule.getInstance().moduleUI;
    const isBoss =
      record.mType === LiveThingType.MONTYPE && GameData.fightSceneVO.playerDic.get(record.UUID) === record;
    if (!frame || !isBoss) return;
    frame.addChild((this.bloodBar ??= new GuildTrialBloodBar())).dataSource = record;
    frame.imgStart.skin = `res/ui/legion/monsterName/${record.templateId}.png`;
  }

  #update(): void {
    if (this.bloodBar?.onStage) this.bloodBar.updateBar(true);
  }
}
