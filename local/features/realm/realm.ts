/*
 * Leads the role from one stage to the next. The missions of the current stage, the level and the
 * experience are checked in one place, and both the red point and the break-through itself go by
 * that answer. Raising the stage also switches to the next list of missions, since that list is
 * chosen by stage. The prepared situations set the role and its missions to the different outcomes
 * of this check.
 */
import { bagOf } from '#local/Bag';
import type { Feature, Situation } from '#local/Feature';
import { attributesOf } from '#local/itemRows';
import { changeExp, expLimitOf, levelCapOf } from '#local/levels';
import type { Player } from '#local/Player';
import { amountsOf } from '#local/power';
import { missionVO, type TaskState } from '#local/TaskList';
import { MissionType } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { roleGrade } from '../items/realms';
import { artwork } from './pictures';
import { stageMissionsOf, taskKu } from './stageMissions';

/** Pieces that anybody may wear: two lie in the bag, the boots are put on for him. */
const FIRST_GEAR = '10801,1|10401,1';
const BOOTS = 10701;

const missionsOf = (player: Player) =>
  stageMissionsOf(player)
    .of(player)
    .map(task => missionVO(task, MissionType.STAGE));
const stateOf = (player: Player) => ({ lev: player.role.stage, mvos: missionsOf(player) });
/**
 * While the tip has not been shown, its function is reported as open; setting the mark closes it.
 */
const changeTipOf = (player: Player) => player.store.part('changeTip', () => ({ isShown: false }));

/** Why the role cannot break through now. */
function obstacle(player: Player): string | undefined {
  // The first reason found is the one given. Missions must be claimed, not merely done. Level
  // comes before experience, so a role short of both hears about the level.
  const { stage, level, exp } = player.role;
  // Must stand before the missions: the highest stage has an empty list, which would count as
  // finished.
  if (stage >= roleGrade.length) return '已达最高境界';
  if (
    stageMissionsOf(player)
      .of(player)
      .some(({ state }) => state !== 'claimed')
  )
    return '请先完成境界任务';
  if (level < levelCapOf(player)) return '等级不足';
  return exp < expLimitOf(player) ? '修为不足' : undefined;
}

function standing(about: string, missions: TaskState, arrange?: (player: Player) => void): Situation {
  return {
    about,
    window: FunctionUIConst.UI_STAGE,
    // The role is arranged before the missions are set, because the stage decides which list is
    // meant. In realmTop the other order would mark the list of the old stage.
    arrange(player) {
      arrange?.(player);
      stageMissionsOf(player).setAll(player, missions);
    },
  };
}

/**
 * The level is set first, so that the limit is asked for at the new level. A call with the player
 * alone keeps the level and just fills the experience, as realmLevelShort needs.
 */
function fillExperience(player: Player, level = player.role.level): void {
  player.role.level = level;
  player.role.exp = expLimitOf(player);
}

function wearBoots(player: Player): void {
  const bag = bagOf(player);
  bag.add(BOOTS);
  // The boots were added just before, so there is a stack to take.
  bag.wear(bag.stacksOf(BOOTS)[0]!);
}

/** The stages of the role, and the tip of its new equipment. */
export const realm: Feature = {
  ...artwork,
  tables: { taskKu },
  texts: { 7020201: '等级达到{0}级方可突破' },
  // Stages count from 1 and rows from 0: stage 1 reads the first row.
  attributes: ({ role }) => amountsOf(attributesOf(roleGrade[role.stage - 1]?.gradeAttribute)),
  functions: player => ({ [FunctionConst.FUNCTION_ROLE_EQUIP_CHANGE]: !changeTipOf(player).isShown }),

  redPoints: {
    nodes: [
      { id: RedID.v360101, parent: RedID.v3601 },
      { id: RedID.v20001, parent: RedID.v360101 },
    ],
    // Lights for a mission reward to claim, and also when nothing stands in the way of the
    // break-through.
    lit: player => [(stageMissionsOf(player).canClaim(player) || !obstacle(player)) && RedID.v20001],
  },

  // Missions are keyed by id and handed to player.news, and what it returns is sent. An empty
  // result sends no message.
  refresh(player) {
    const byId = Object.fromEntries(missionsOf(player).map(mission => [mission.missionId, mission]));
    const vo = player.news('stage missions', byId).map(([, mission]) => mission);
    if (vo.length) player.send('MissionRefresh_C', { vo });
  },

  missionTypes: { [MissionType.STAGE]: player => stageMissionsOf(player).claimAll(player) },

  answers: {
    RoleLevelMain_S: player => player.send('RoleLevelMain_C', stateOf(player)),

    RoleLevelUp_S(player) {
      const reason = obstacle(player);
      if (reason) player.refuse(reason);
      // The stage must rise before changeExp runs, as the waiting experience is to count under the
      // new stage. The reply is built last and so carries the new stage with its missions.
      player.role.stage++;
      // The experience that has waited at the cap counts now.
      changeExp(player, 0);
      player.send('RoleLevelUp_C', stateOf(player));
    },
  },

  situations: {
    realmReady: standing('Three missions to claim, then the break-through', 'done', player =>
      fillExperience(player, levelCapOf(player)),
    ),
    realmUnfinished: standing('No mission is done', 'open'),
    realmExpShort: standing('The missions are claimed, the experience is short', 'claimed'),
    realmLevelShort: standing('The experience is full, the level too low', 'claimed', fillExperience),
    realmTop: standing('The highest stage', 'claimed', ({ role }) => void (role.stage = roleGrade.length)),
    realmChangeTip: {
      about: 'A new role that puts on pieces and is shown the tip',
      role: 'new',
      arrange(player) {
        changeTipOf(player).isShown = true;
        player.grant(FIRST_GEAR);
      },
      // The boots go on after the push and a delay, so the equipment changes while the game is
      // already running.
      push: player => void player.clock.after(1000, () => wearBoots(player)),
    },
  },
};
