/*
 * Joins the hero modules into one feature: tables and art, the answers of training and recruiting,
 * the video reward and the attribute bonus. The roster and the recruiting table live in the
 * player's store, and the functions here look them up anew on each call. The squad of the active
 * body decides the training red point, the hero shown on entrance and the heroes in the player's
 * own fights. Situations write to that same stored state to bring about a particular view of a
 * window.
 */
import { bagOf } from '#local/Bag';
import type { Feature } from '#local/Feature';
import { madeUpCompany } from '#local/outfits';
import type { Player } from '#local/Player';
import { sizeOf } from '#local/samples/looks';
import { GuideTriggerType } from '#modules/guide/GuideTriggerType';
import { ADType } from '#tables/Enumerations';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { guideTables, Side } from '../guide/steps';
import { giveCard } from '../monthCard/cards';
import { ASSIST_TALENTS } from '../tianFu/talents';
import { artwork } from './artwork';
import { pet, tables, virtualItem } from './heroes';
import { LIFE_CARD, recruiting, refreshVideo, videosOf } from './recruiting';
import { addHero, bonusOf, recordOf, rosterOf, slotsOf, squadOf } from './roster';
import { drawExtras, nextCost, training } from './training';

/** The people bring a hero to their fights from this level on. */
const FIRST_LEVEL = 11;

/** For each assist slot, the guide that leads to the talent which opens it. */
const { guide, guideStep } = guideTables(
  (['firstAssistTalent', 'secondAssistTalent'] as const).map((talent, slot) => ({
    id: 602 + slot,
    text: '协战位',
    type: GuideTriggerType.HANDLE,
    steps: [
      ['talents', '前往天赋<br/>解锁协战位', { direction: Side.aboveRight, interfaceClose: UI.UI_PET }],
      [talent, '激活这个天赋', { direction: Side.aboveLeft, open: `${UI.UI_TALENT}_${ASSIST_TALENTS[slot]}` }],
    ],
  })),
);

/**
 * Normally false. Only the petOneSlot situation sets it, and functions() reads it to keep both
 * assist slots closed.
 */
const limitsOf = ({ store }: Player) => store.part('heroSlots', () => ({ hasOneSlot: false }));

/**
 * Slot 0 is the main hero. The result is undefined when that slot is empty or its id no longer
 * belongs to a hero.
 */
const leaderOf = (player: Player) => squadOf(player).find(({ slot }) => slot === 0)?.hero;

function canTrainLeader(player: Player): boolean {
  const leader = leaderOf(player);
  // A missing leader and a leader at the top level both end in undefined here, so neither lights
  // the red point.
  const cost = leader && nextCost(leader);
  return !!cost && player.canPay(cost);
}

/** Heroes who were granted as items join the role. */
function welcomeGranted(player: Player): void {
  // Takes one item at a time until none is left, so three copies of an item become three separate
  // heroes, each with his own id and rolled extra.
  for (const { id, parameter } of virtualItem) while (bagOf(player).take(id)) addHero(player, Number(parameter));
}

/** The heroes who join the player, and what it takes to win and to train them. */
export const pets: Feature = {
  ...artwork,
  tables: { ...tables, guide, guideStep, clothHeight: pet.map(({ resourceId }) => sizeOf(resourceId)) },
  texts: {
    7010501:
      '一、每次刷新出现三名侠客，消耗招贤帖即可结识。<br/>二、侠客无论是否上阵都提供属性加成，同名侠客只生效最强的一名。<br/>三、指定侠客后，同品质的侠客出现一定次数，必定遇到他。<br/>四、吞噬同名侠客可以升星，并获得或提升额外属性。',
    7010502: '该侠客已上锁，无法放生',
    7010503: '请先选择要吞噬的侠客',
  },
  answers: { ...training, ...recruiting },
  ads: { [ADType.PET_CALL_REF]: refreshVideo },
  attributes: bonusOf,
  refresh: welcomeGranted,

  functions(player) {
    const mayOpen = !limitsOf(player).hasOneSlot;
    return { [F.FUNCTION_PET_BIND]: false, [F.FUNCTION_PET_TOGETHER]: mayOpen, [F.FUNCTION_PET_TOGETHER2]: mayOpen };
  },

  redPoints: {
    nodes: [
      { id: RedID.v5001, parent: RedID.v5 },
      { id: RedID.v50001, parent: RedID.v5 },
    ],
    // Conditions that fail leave false in the list instead of an id.
    lit: player => [canTrainLeader(player) && RedID.v5001, videosOf(player).left > 0 && RedID.v50001],
  },

  entrance(player) {
    const leader = leaderOf(player);
    return leader ? { fightPet: recordOf(player, leader) } : {};
  },

  fightGear(player, person) {
    const { userId } = person;
    // Compared by identity: only the player's own role object brings the real squad. The slot
    // becomes fightType, so 0 marks the main hero and higher numbers the assistants.
    if (person === player.role) {
      const plist = squadOf(player).map(({ hero: { id, tid, level, star }, slot }) => {
        return { id, templateId: tid, userId, level, star, fightType: slot };
      });
      return { plist };
    }
    // Others get one made-up hero at their own level. Below level 11 the expression is false, and
    // without a petVO it is undefined; both lead to empty gear.
    const templateId = person.level >= FIRST_LEVEL && madeUpCompany(player, person, userId).petVO?.tid;
    return templateId
      ? { plist: [{ id: `hero${userId}`, templateId, userId, level: person.level, fightType: 0 }] }
      : {};
  },

  situations: {
    petNone: {
      about: 'No hero at all',
      window: UI.UI_PET,
      // Fills the existing roster object instead of replacing it, so nextId stays and later heroes
      // do not reuse an id. Each of the three bodies needs its own empty squad.
      arrange: player => void Object.assign(rosterOf(player), { heroes: [], had: new Set(), squads: [[], [], []] }),
    },
    petDrawPending: {
      about: 'A reroll of the battle hero waits to be saved',
      window: UI.UI_PET,
      arrange(player) {
        const [first] = squadOf(player);
        // The empty list locks nothing, so all extras are rerolled. Calling drawExtras directly
        // skips the star check and the payment of the regular request.
        if (first) drawExtras(player, first.hero, []);
      },
    },
    petOneSlot: {
      about: 'The assist slots are locked',
      window: UI.UI_PET,
      arrange(player) {
        limitsOf(player).hasOneSlot = true;
        // Cuts the assistants off and keeps the main hero. On an empty squad it leaves a hole,
        // which squadOf reads as undefined and passes over.
        slotsOf(player).length = 1;
      },
    },
    petNoVideos: {
      about: 'No free refresh is left',
      window: UI.UI_PET_CALL,
      arrange: player => void (videosOf(player).left = 0),
    },
    petLifeCard: {
      about: 'The life card guarantees a great hero',
      window: UI.UI_PET_CALL,
      arrange: player => giveCard(player, LIFE_CARD),
    },
  },
};
