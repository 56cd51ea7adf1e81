/*
 * Leads the role up a ladder of five tasks, then lets it choose one of two paths and switch
 * between its bodies. The steps have to be claimed in order, and a path can be chosen only after
 * the last one. The first choice is free and awakens the other bodies; a change of path is a
 * rebirth, which costs diamonds and is limited per day. The role itself holds the path and the
 * active body, and the passive attributes follow from the path.
 */
import { MoneyType } from '#data/bag/MoneyType';
import type { Feature, Situation } from '#local/Feature';
import { money } from '#local/goods';
import { BODIES } from '#local/Person';
import type { Player } from '#local/Player';
import { missionVO, type Task, TaskList } from '#local/TaskList';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { activate, awaken, bodyOf } from './bodies';
import { artwork } from './pictures';

const RULES = { resetNum: 2, xianYuCsm: 200, xSkillId: 20001, mSkillId: 20003 };
/** What the passive skill of each path gives. */
const PATHS: Readonly<Record<number, Record<string, number>>> = { 1: { baoJi: 200 }, 2: { xiXue: 100 } };

/**
 * The ids come from the position, 229001 to 229005, so moving or inserting a step changes the ids
 * of those after it. A step counts either by a function of the player or by the name of a deed.
 */
const steps: (Task & { name: string })[] = [
  { name: '等级达到28级', counts: ({ role }: Player) => role.level, need: 28 },
  { name: '境界达到筑基初期', counts: ({ role }: Player) => role.stage, need: 4 },
  { name: '战力达到4万', counts: ({ role }: Player) => role.power, need: 40_000 },
  { name: '境界达到金丹初期', counts: ({ role }: Player) => role.stage, need: 7 },
  { name: '激活一个天赋', counts: 'UserTalentActivate_S' as const, need: 1 },
].map((step, index) => ({ ...step, id: 229_001 + index, reward: '' }));

const ladder = new TaskList('ascension', steps);
const rebirthsOf = ({ today }: Player) => today.part('rebirths', () => ({ count: 0 }));
/**
 * The first step not yet claimed, whether done or not. It is undefined once the ladder is
 * finished.
 */
const nextStepOf = (player: Player) => ladder.of(player).find(({ state }) => state !== 'claimed');

function choose(player: Player, zdType: number): void {
  // This has to look at the old value before it is replaced: only a role without a path gets its
  // bodies awakened, and a rebirth leaves them as they are.
  if (!player.role.zdType) awaken(player);
  player.role.zdType = zdType;
}

/**
 * The limit is checked before the payment, and the rebirth is counted after it.
 */
function payRebirth(player: Player): void {
  const rebirths = rebirthsOf(player);
  if (rebirths.count >= RULES.resetNum) player.refuse('今日轮回次数已用完');
  player.pay(money(MoneyType.diamonds, RULES.xianYuCsm));
  rebirths.count++;
}

const situation = (about: string, arrange: (player: Player) => void): Situation => ({
  about,
  window: FunctionUIConst.UI_ZDFS,
  arrange,
});

function ascend(player: Player): void {
  ladder.setAll(player, 'claimed');
  choose(player, 1);
}

/** The ascension, the choice of a path, and the three bodies. */
export const zdfs: Feature = {
  ...artwork,
  tables: { zeDaoFeiShengBase: [RULES], taskKu: steps.map(({ id, name }) => ({ id, type: 2, name, text: name })) },
  texts: {
    7021201:
      '1.修仙与修魔各有一项被动技能，三具化身共享。<br/>2.消耗仙玉可轮回重修，改走另一条大道，每日次数有限。<br/>3.轮回不影响化身的装备、侠客与坐骑。',
  },
  // A role without a path has no entry in PATHS and gains nothing.
  attributes: ({ role }) => PATHS[role.zdType] ?? {},

  greet(player) {
    const { fsId: type, zdType } = player.role;
    if (zdType) player.send('ZdfsIcon_C', { type, zdType });
  },

  answers: {
    ZdfsMain_S(player) {
      const { fsId: type, zdType } = player.role;
      // Before the first choice there are no bodies to show, so the list stays empty.
      const roleList = zdType ? BODIES.map(body => bodyOf(player, body)) : [];
      player.send('ZdfsMain_C', { type, zdType, roleList, mvos: ladder.of(player).map(step => missionVO(step)) });
    },

    ZdfsFly_S(player, { missionId }) {
      // Only the next step may be claimed, which keeps the order even when later steps are done
      // already.
      if (nextStepOf(player)?.id !== missionId) player.refuse('请先完成任务');
      ladder.claim(player, missionId);
      player.send('ZdfsFly_C', { missionId });
    },

    ZdfsChoose_S(player, { zdType }) {
      // The lookup in PATHS also rejects unknown path numbers. Choosing the current path again is
      // refused before it could cost a rebirth.
      if (!PATHS[zdType] || zdType === player.role.zdType) player.refuse('无法选择该大道');
      if (nextStepOf(player)) player.refuse('请先完成任务');
      if (player.role.zdType) payRebirth(player);
      choose(player, zdType);
      player.send('ZdfsChoose_C', { zdType });
    },

    ZdfsPut_S(player, { type }) {
      const { role } = player;
      if (!role.zdType || !BODIES.includes(type)) player.refuse('该化身尚未觉醒');
      // The switch must come before bodyOf, which puts back the body it found active. In the other
      // order the reply would be right for the asked body only by a passing change.
      activate(player, type);
      const roleVO = bodyOf(player, type);
      player.send('ChangeUserLogo_C', { userId: role.userId, logo: roleVO.logo });
      player.send('ZdfsPut_C', { type, roleVO });
    },
  },

  situations: {
    zdfsAllDone: situation('Every step of the ladder can be flown', player => ladder.setAll(player, 'done')),
    zdfsEnd: situation('Every step is taken, no path chosen', player => ladder.setAll(player, 'claimed')),
    zdfsChosen: situation('The immortal path, with three bodies', ascend),
    zdfsNoRebirth: situation('No rebirth is left today', player => {
      ascend(player);
      rebirthsOf(player).count = RULES.resetNum;
    }),
  },
};
