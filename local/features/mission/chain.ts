/*
 * Defines the main missions in the order they are played, together with the talk and guide steps
 * that teach them. A mission is done when its count reaches its need; the count is either a
 * function that reads the player's present state or a string naming a tally kept elsewhere. Ids
 * are not written down but follow from the position in the list. From the resulting chain the
 * neighbouring modules build the task list and the client's tables.
 */
import { bagOf } from '#local/Bag';
import { EXP } from '#local/goods';
import type { Player } from '#local/Player';
import type { Task } from '#local/TaskList';
import { GuideStepType } from '#modules/guide/GuideStepVO';
import { ClientConst } from '#tables/ClientConst';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { FORGE_ITEM } from '../baoJia/armourRows';
import { IRON } from '../equipStrengthen/quenchRows';
import { TOKEN as SUMMONS, treasures } from '../faBao/treasures';
import { FIRST_DIGS } from '../godStone/firstDigs';
import { stoneOf } from '../godStone/stone';
import { SPEED_UP_ITEM } from '../godStone/stoneRows';
import { Side, type Step } from '../guide/steps';
import { SADDLE } from '../horse/mountRows';
import { INSIGHT } from '../miFa/arts';
import { callCost } from '../pets/heroes';
import { squadOf } from '../pets/roster';
import { talentsOf } from '../tianFu/tianFu';

/** A main mission, with all that leads a new player through it. */
export interface MainMission extends Pick<Task, 'counts' | 'need'> {
  /**
   * Shown to the player and also used as the text of the mission's guides. Where the name contains
   * a number it has to agree with `need`; two missions take both from FIRST_DIGS, the others
   * repeat the figure by hand.
   */
  readonly name: string;
  /** An item list. The task box shows one of them. */
  readonly reward: string;
  /** What a tap on the task box opens. Without one the tap points at the stone. */
  readonly window?: number;
  /** The pages of the talk with which it begins, and the steps that follow the talk. */
  readonly talk?: readonly string[];
  /**
   * A step is a place, a text and, if needed, options. A mission with a talk needs a way too:
   * tables.ts ties the talk to the guide made from the way, and without a way it makes only the
   * hand-in guide, so the pages would never be called up.
   */
  readonly way?: readonly Step[];
  /** The steps once it is done. Default: a silent arrow at the task box. */
  readonly handIn?: readonly Step[];
}

/**
 * The first mission gets this id and the others count up from it: the fifth is 1005.
 */
const FIRST_ID = 1001;
/**
 * Item ids under the short names used in the reward strings. The treasures' own TOKEN is imported
 * as SUMMONS because the name is taken here by `digProps`.
 */
const { COIN, DIAMOND_BIND: JADE, QI_BLOOD, digProps: TOKEN, douFaProp: TICKET } = ClientConst;
const REPLACE_PANEL = 7010202;

/** Its shards are a reward, so that there is a treasure to carry before the second place opens. */
const firstTreasure = treasures[0]!;

/**
 * Used only by the first mission. Steps that need more options spread it into a new object, so
 * this shared one stays unchanged.
 */
const forced = { type: GuideStepType.FORCED, extraClose: `${REPLACE_PANEL}` };
/**
 * The sides that several missions point from. Rarer ones are written out at the step.
 */
const toLeft = { direction: Side.aboveLeft };
const toRight = { direction: Side.aboveRight };
const below = { direction: Side.below };

/**
 * This and the counts below read the present state, not what has happened since the mission began.
 * A player who is already at level 8 when `level8` comes up has fulfilled it.
 */
const level = ({ role }: Player) => role.level;
const stage = ({ role }: Player) => role.stage;
const stagesWon = ({ role }: Player) => role.xChapter;
const stoneLevel = (player: Player) => stoneOf(player).level;
/**
 * Pieces worn right now, so taking one off lowers the count. The first two missions share it, and
 * the piece put on for the first counts towards the second.
 */
const worn = (player: Player) => bagOf(player).wornPieces.length;
const talentsIn = (line: number) => (player: Player) => talentsOf(player).reached.get(line) ?? 0;

/** In their order. What handing one in opens stands in `mainUI/openings.ts`. */
const MISSIONS = {
  firstPiece: {
    name: '砸石得一件装备',
    counts: worn,
    need: 1,
    reward: `${TOKEN},10|${EXP},400`,
    talk: ['山门已开，你既有仙缘，便随我来罢。', '修行之路漫漫，空着手可不行。神石里藏着兵甲，砸开一块看看。'],
    way: [
      ['dig', '砸开神石<br/>就能得到装备', { ...forced, focusing: 1 }],
      ['wear', '穿上它<br/>战力立刻提升', { ...forced, direction: Side.left }],
    ],
    handIn: [['task', '任务完成了<br/>点击领取奖励', forced]],
  },
  wear: {
    name: `穿戴${FIRST_DIGS.worn}件装备`,
    counts: worn,
    need: FIRST_DIGS.worn,
    reward: `${TOKEN},10|${EXP},600`,
    handIn: [['task', '任务又完成了<br/>别忘了领奖']],
  },
  takeApart: {
    name: `分解${FIRST_DIGS.spare}件装备`,
    counts: 'stone.decomposed',
    need: FIRST_DIGS.spare,
    // Enough for the next level: the digs that follow mostly fill slots, which brings no experience.
    reward: `${TOKEN},10|${EXP},700`,
    talk: ['不如身上的装备也别可惜：分解之后，便是你的修为与铜钱。'],
    way: [
      ['dig', '再砸一块看看'],
      ['takeApart', '不如身上的装备<br/>可分解换取修为', { direction: Side.belowLeft }],
    ],
  },
  level3: { name: '等级达到3级', counts: level, need: 3, reward: `${COIN},1000|${SPEED_UP_ITEM},3|${TOKEN},10` },
  stone: {
    name: '藏兵阁升至2级',
    counts: stoneLevel,
    need: 2,
    reward: `${TOKEN},20|${JADE},20`,
    window: UI.UI_STONE_LEVEL,
    talk: ['藏兵阁等级越高，砸出的装备越好。先点“升级”，再点“加速”，便不必等候。'],
    way: [['stone', '前往藏兵阁', toLeft]],
  },
  dig15: { name: '砸开神石15次', counts: 'dug', need: 15, reward: `${TOKEN},30` },
  dig30: {
    name: '砸开神石30次',
    counts: 'dug',
    need: 30,
    reward: `${TOKEN},30|${JADE},30`,
    window: UI.UI_STONE_AUTO,
    way: [
      ['autoDig', '可以自动砸石了'],
      ['stopAtStronger', '勾选后只留下<br/>更强的装备', { direction: Side.belowRight }],
      ['startAutoDig', '开始吧', { direction: Side.right }],
    ],
  },
  shop: {
    name: '领取集市免费商品',
    counts: 'MallBuy_S',
    need: 1,
    reward: `${TOKEN},30|${COIN},2000`,
    window: UI.UI_SHOP,
    talk: ['集市每日都有一份玄铁令相赠，不取白不取。'],
    way: [['task', '点击任务<br/>即可直接前往']],
  },
  level8: { name: '等级达到8级', counts: level, need: 8, reward: `${TOKEN},30|${JADE},50`, window: UI.UI_STONE_AUTO },
  adventure: {
    name: '通过1关冒险',
    counts: stagesWon,
    need: 1,
    reward: `${TOKEN},20|${EXP},1200`,
    window: UI.UI_MAO_XIAN,
    talk: ['兵甲已齐，该下山历练了。每过一关，都有厚赏。'],
    way: [
      ['adventure', '下山冒险', toLeft],
      ['fightStage', '挑战守关的妖兽'],
    ],
  },
  adventure3: {
    name: '通过3关冒险',
    counts: stagesWon,
    need: 3,
    reward: `${TOKEN},20|${EXP},1500`,
    window: UI.UI_MAO_XIAN,
  },
  level10: {
    name: '等级达到10级',
    counts: level,
    need: 10,
    reward: `${EXP},2000|${TOKEN},20`,
    window: UI.UI_STONE_AUTO,
  },
  realm: {
    name: '突破至炼气中期',
    counts: stage,
    need: 2,
    reward: `${QI_BLOOD},500|${TOKEN},30`,
    window: UI.UI_STAGE,
    talk: ['修为已到瓶颈。领取境界任务的奖励，再行突破，等级方能继续提升。'],
    way: [['realm', '前去突破境界']],
  },
  talent: {
    name: '激活1个天赋',
    counts: talentsIn(1),
    need: 1,
    reward: `${SADDLE},20|${COIN},1000`,
    window: UI.UI_TALENT,
    way: [
      ['talents', '气血可以<br/>点亮天赋', toRight],
      ['firstTalent', '选中它<br/>再点击激活'],
    ],
  },
  mount: {
    name: '培养坐骑1次',
    counts: 'UpgradeUp_S',
    need: 1,
    reward: `${callCost(5)}|${COIN},1000`,
    window: UI.UI_HORSE,
    way: [
      ['mount', '你有坐骑了', toRight],
      ['feedMount', '培养坐骑<br/>提升属性'],
    ],
  },
  recruit: {
    name: '结识1名侠客',
    counts: 'PetCallDraw_S',
    need: 1,
    reward: `${TOKEN},20|${EXP},2000`,
    window: UI.UI_PET_CALL,
    talk: ['独行不如结伴。拿上招贤帖，去结识一位侠客罢。'],
    way: [
      ['heroes', '去见见侠客', toLeft],
      ['recruitTab', '在这里召唤'],
      ['recruit', '点击结识'],
    ],
  },
  lead: {
    name: '让侠客上阵',
    // An empty squad gives 0, which leaves the mission open.
    counts: player => squadOf(player).length,
    need: 1,
    reward: `${IRON},10|${COIN},5000`,
    window: UI.UI_PET,
    way: [
      ['heroes', '让侠客<br/>与你并肩作战', toLeft],
      ['firstHero', '选择这位侠客', { direction: Side.right }],
      ['lead', '点击上阵', toLeft],
    ],
  },
  quench: {
    name: '淬炼装备1次',
    counts: 'EquipStrengthen_S',
    need: 1,
    reward: `${TOKEN},20|${COIN},1000`,
    window: UI.UI_EQUIP_QUENCH,
    way: [
      ['quenching', '淬炼让装备更强'],
      ['quench', '更换装备后<br/>效果依然保留', { direction: Side.right }],
    ],
  },
  demonKing: {
    name: '挑战群雄获胜1次',
    counts: `won.${F.FUNCTION_YAO_WANG}`,
    need: 1,
    reward: `${TICKET},3|${COIN},1000`,
    window: UI.UI_YAO_WANG,
    way: [
      ['challenges', '有群雄作乱'],
      ['demonKings', '前去平乱', below],
      ['fightKing', '先挑战这一位', toLeft],
    ],
  },
  duel: {
    name: '擂台比武1次',
    counts: `fought.${F.FUNCTION_DOU_FA}`,
    need: 1,
    reward: `${SUMMONS},5|${COIN},1000`,
    window: UI.UI_DOU_FA,
    way: [
      ['contests', '与道友切磋一番'],
      ['duels', '登上擂台', below],
      ['rivals', '寻找对手'],
      ['fightRival', '胜负都有收获', { direction: Side.belowLeft }],
    ],
  },
  summon: {
    name: '寻觅神兵1次',
    counts: 'FabaoCall_S',
    need: 1,
    reward: `${firstTreasure.upProp},${firstTreasure.consume}|${TOKEN},40|${COIN},5000`,
    window: UI.UI_FABAO_CALL,
    way: [
      ['treasures', '神兵能助你克敌'],
      ['summoning', '前去寻觅'],
      ['summon', '集齐碎片<br/>即可合成'],
    ],
  },
  fightTalent: {
    name: '激活1个战斗天赋',
    counts: talentsIn(2),
    need: 1,
    reward: `${TOKEN},20|${COIN},2000`,
    window: UI.UI_TALENT,
    talk: ['天赋右侧的一脉关乎战技。玄铁令攒够了，便把发光的那个点亮罢。'],
    way: [['talents', '前往天赋', toRight]],
  },
  treasurePlace: {
    name: '解锁第二神兵位',
    counts: talentsIn(2),
    need: 2,
    reward: `${TOKEN},60|${EXP},5000`,
    window: UI.UI_TALENT,
    way: [
      ['talents', '前往天赋', toRight],
      ['treasureTalent', '激活它<br/>可多带一件神兵', toLeft],
    ],
  },
  level15: {
    name: '等级达到15级',
    counts: level,
    need: 15,
    reward: `${EXP},3000|${TOKEN},40`,
    window: UI.UI_STONE_AUTO,
  },
  realm3: { name: '突破至炼气后期', counts: stage, need: 3, reward: `${EXP},5000|${TOKEN},60`, window: UI.UI_STAGE },
  art: {
    name: '推演武技1次',
    counts: 'ArcaneDraw_S',
    need: 1,
    reward: `${INSIGHT},20|${COIN},5000`,
    window: UI.UI_MI_FA_TUI_YAN,
    talk: ['根基已稳，该学几手真功夫了。推演得来的武技，点开装备，临敌时便会使出。'],
    way: [
      ['arts', '可以修习武技了'],
      ['artsTab', '你的武技<br/>都收在这里', toRight],
      ['drawing', '前去推演'],
      ['drawArt', '每日都有<br/>一次免费'],
    ],
  },
  level18: {
    name: '等级达到18级',
    counts: level,
    need: 18,
    reward: `${FORGE_ITEM},20|${TOKEN},40`,
    window: UI.UI_STONE_AUTO,
  },
  armour: {
    name: '穿戴1件宝甲部件',
    // Counts only the pieces that piecesOn(1) returns, whereas `worn` measures `wornPieces`.
    counts: player => bagOf(player).piecesOn(1).length,
    need: 1,
    reward: `${SPEED_UP_ITEM},10|${TOKEN},200|${COIN},6000`,
    window: UI.UI_BAO_JIA,
    way: [
      ['armour', '可以锻造宝甲了'],
      ['forge', '锻打一件部件'],
      ['wearArmour', '穿上它', { direction: Side.left }],
    ],
    handIn: [
      ['nextArmour', '往后翻<br/>还有别的宝甲', { direction: Side.belowLeft }],
      ['task', ''],
    ],
  },
  stone4: {
    name: '藏兵阁升至4级',
    counts: stoneLevel,
    need: 4,
    reward: `${JADE},100|${EXP},3000`,
    window: UI.UI_STONE_LEVEL,
    talk: ['藏兵阁到了4级，便可一次砸开两块神石，修为也来得更快。'],
    way: [['stone', '升级后<br/>用光阴符加速', toLeft]],
  },
  realm4: { name: '突破至筑基初期', counts: stage, need: 4, reward: `${EXP},4000|${TOKEN},40`, window: UI.UI_STAGE },
  nextLand: {
    name: '通过10关冒险',
    counts: `won.${F.FUNCTION_MAO_XIAN}`,
    need: 10,
    reward: `${EXP},4000|${TOKEN},40`,
    window: UI.UI_MAO_XIAN,
    talk: ['桃源虽好，终非久留之地。打通这一章，去看看外面的山水罢。'],
    way: [['adventure', '继续冒险', toLeft]],
  },
  realm5: { name: '突破至筑基中期', counts: stage, need: 5, reward: `${EXP},8000|${TOKEN},80`, window: UI.UI_STAGE },
  guild: {
    name: '加入一个帮派',
    // Turns membership into a number that can be held against `need`: 0 without a guild, 1 with
    // one.
    counts: ({ role }) => Number(!!role.guild),
    need: 1,
    reward: `${EXP},4000|${JADE},50`,
    window: UI.UI_LEGION_LIST,
  },
  tower: {
    name: '降魔塔获胜1次',
    counts: `won.${F.FUNCTION_XIANG_MO_TA}`,
    need: 1,
    reward: `${EXP},5000|${COIN},5000`,
    window: UI.UI_XIANG_MO_TA,
  },
  home: {
    name: '家园采集1次',
    counts: 'DongtianDispatch_S',
    need: 1,
    reward: `${EXP},5000|${TOKEN},40`,
    window: UI.UI_DONG_TIAN,
    talk: ['你的家园里长出了灵物。点选一样，派人去采，过些时候自会送回。'],
    way: [['task', '前往家园']],
  },
  realm6: { name: '突破至筑基后期', counts: stage, need: 6, reward: `${EXP},12000|${TOKEN},100`, window: UI.UI_STAGE },
  goldenCore: {
    name: '突破至金丹中期',
    counts: stage,
    need: 8,
    reward: `${JADE},1000|${TOKEN},500`,
    window: UI.UI_STAGE,
    talk: ['我能教的，都已教你了。此后山高水长，且看你何日结成金丹。'],
    way: [['realm', '境界任务<br/>会为你指路']],
  },
} satisfies Record<string, MainMission>;

/**
 * The exact keys survive because MISSIONS is checked with `satisfies`. Annotated as a Record of
 * strings, this type would be plain `string` and a misspelt key would compile.
 */
export type MissionKey = keyof typeof MISSIONS;

/**
 * Object.keys keeps the order of writing for names like these, so `stone`, at index 4, gives 1005.
 * Inserting or moving a mission shifts the ids of those behind it, which is why other code should
 * ask by key and not hold a number. Keys must not look like integers, since those would be sorted
 * to the front.
 */
export const missionId = (key: MissionKey) => FIRST_ID + Object.keys(MISSIONS).indexOf(key);

/**
 * Must count exactly as missionId does, or the two would disagree about an id. The type argument
 * makes the optional fields readable on every row. tables.ts numbers its guides by the same
 * positions, from 101 for the ways and from 201 for the hand-ins, so a way at index 100 would get
 * the id of the first hand-in.
 */
export const chain = Object.values<MainMission>(MISSIONS).map((row, index) => ({ ...row, id: FIRST_ID + index }));
