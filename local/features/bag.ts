/*
 * Answers what the player does with items: using, choosing, selling, splitting, moving, wearing
 * and casting. Requests about a stack mostly go through withStack, which finds it in the bag by id
 * or refuses. The bag itself does the moving and counting, while the handlers here check the
 * request, work out prices and contents, and send replies. Checks come before anything is taken,
 * since nothing here puts items back.
 */
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { ClientConst } from '#tables/ClientConst';
import { bagOf, type Stack } from '../Bag';
import type { Feature } from '../Feature';
import { type Given, money } from '../goods';
import { type ItemRow, itemRow, stacksOf } from '../itemRows';
import type { Player } from '../Player';
import { payForPieces } from './godStone/breakDown';

/**
 * Rows with the same packageId together make up one gift. An occupation of 0 suits every job.
 */
interface GiftRow {
  readonly packageId: number;
  readonly id: number;
  readonly number: number;
  readonly occupation: number;
}

/**
 * The chance and the share lost on failure are both in parts of 10,000.
 */
interface Recipe {
  readonly id: number;
  readonly targetId: number;
  readonly compoundProps: string;
  readonly probability: number;
  readonly failCos: number;
}

/** Consumables that hold a piece of equipment. */
const EQUIPMENT_BOX = 5;
const BEST_FOUND = 5;
const WHOLE = 10_000;

const NO_ITEM = '背包中没有该物品';
const TOO_FEW = '物品数量不足';

/**
 * Picks one piece by lot among equipment rows that have attributes, are of quality 5 at most, and
 * suit the role's job or any job.
 */
function pieceFor({ server, role, chance }: Player): Given {
  const fits = ({ occupation, quality, attrs }: ItemRow) =>
    attrs && quality <= BEST_FOUND && (!occupation || occupation === role.job);
  return { templateId: chance.pick(server.rows<ItemRow>('equip').filter(fits)).id, count: 1 };
}

/** What is in one box or gift bag. Other items hold nothing. */
function contentOf(player: Player, tempId: number): Given[] {
  const { table, type, random } = itemRow(player.server, tempId);
  if (table === 'gift') {
    const isFor = ({ packageId, occupation }: GiftRow) =>
      packageId === tempId && (!occupation || occupation === player.role.job);
    const rows = player.server.rows<GiftRow>('giftData').filter(isFor);
    // A random gift yields one of its fitting rows, any other gift all of them.
    return (random ? [player.chance.pick(rows)] : rows).map(({ id, number }) => ({ templateId: id, count: number }));
  }
  return table === 'consumables' && type === EQUIPMENT_BOX ? [pieceFor(player)] : [];
}

/** Uses some of a stack up, and gives what it held. */
function use(player: Player, stack: Stack, count: number): void {
  const bag = bagOf(player);
  const { tempId } = stack;
  // Also turns away zero and negative counts, which would otherwise get past the comparison with
  // the stack.
  if (count < 1 || count > stack.num) player.refuse(TOO_FEW);
  const row = itemRow(player.server, tempId);
  // The price is per piece, and rows without one pay 0. It is settled before the stack shrinks, so
  // a refused payment uses nothing up.
  player.pay(money(MoneyUtil.giftMoneyToCom[row.money ?? 0] ?? 0, row.moneyNumber ?? 0), count);
  bag.takeFrom(stack, count);
  // Effects are registered by item type, and a type without one is simply used up. The effect runs
  // once for each piece.
  const effect = player.server.kinds('uses').get(row.type);
  for (let used = 0; used < count; used++) effect?.(player);
  // Contents are worked out anew for each piece, so three random gifts make three separate draws.
  const list = Array.from({ length: count }, () => contentOf(player, tempId)).flat();
  player.grant(list);
  // Items that held something are answered with the list, all others with a message.
  if (list.length) player.send('PropsGiftData_C', { tid: tempId, num: count, list });
  else player.send('UseProps_C', { templateId: [tempId], msg: `使用了${row.name}×${count}` });
}

/** Does something with a stack that the client names, if it is there. */
function withStack(player: Player, id: number, act: (stack: Stack) => void): void {
  // The client knows a stack by its id, which may be gone by the time the request arrives.
  const stack = bagOf(player).find(id);
  if (stack) act(stack);
  else player.refuse(NO_ITEM);
}

/** Items, and what the player does with them. */
export const bag: Feature = {
  // The client lights the casting's tab itself.
  redPoints: {
    nodes: [
      { id: 21000, parent: 9 },
      { id: 21, parent: 21000 },
      { id: 2101, parent: 21000 },
    ],
  },
  // Only worn pieces are told here; the other items wait until the client asks with
  // BackpackList_S.
  greet: player => bagOf(player).tellWorn(),

  pictures: [
    { name: 'bag/title1.png', kind: 'title', text: '乾坤袋' },
    { name: 'bag/title2.png', kind: 'title', text: '熔 铸' },
    { name: 'bag/tab1.png', kind: 'caption', text: '背包' },
    { name: 'bag/tab2.png', kind: 'caption', text: '熔铸' },
    { name: 'bag/title_chaifen.png', kind: 'title', text: '拆 分', height: 44 },
    { name: 'bag/title_quchu.png', kind: 'title', text: '取 出', height: 44 },
    { name: 'compose/img_propBg.png', kind: 'card', width: 118, height: 118 },
    { name: 'compose/img_breaks.png', kind: 'crystal', width: 72, height: 72 },
    { name: 'compose/img_propNameBg.png', kind: 'band', width: 180, height: 42 },
  ],

  answers: {
    BackpackList_S: player => bagOf(player).tellItems(),

    UseProps_S: (player, { id, num }) => withStack(player, id, stack => use(player, stack, num)),

    UseExpItem_S: (player, { id, num }) => withStack(player, id, stack => use(player, stack, num)),

    UseOptionalProps_S(player, { id, props }) {
      withStack(player, id, stack => {
        const options = stacksOf(itemRow(player.server, stack.tempId).parameter);
        // Choices count pieces of the stack, count what they yield: 2 choices of an option worth 5
        // give 10 items and use up 2. Something that is not among the options yields 0 and is
        // refused below.
        const chosen = props.map(({ templateId, count }) => {
          const option = options.find(one => one.templateId === templateId);
          return { templateId, count: count * (option?.count ?? 0), choices: count };
        });
        const choices = chosen.reduce((sum, one) => sum + one.choices, 0);
        // The order matters: takeFrom already takes the pieces, so it may run only after every
        // choice has proved valid.
        if (chosen.some(({ count }) => count < 1) || !bagOf(player).takeFrom(stack, choices)) {
          return player.refuse(TOO_FEW);
        }
        player.send('UseOptionalProps_C', { props: player.grant(chosen) });
      });
    },

    SellProps_S(player, { ids }) {
      // An id named twice is counted once, which leaves fewer stacks than ids and refuses the
      // whole sale, just as a missing stack does.
      const stacks = [...new Set(ids)].map(id => bagOf(player).find(id)).filter(stack => !!stack);
      // Priced by whole stacks before any is removed: 3 items at 20 and 2 at 5 bring 70. An item
      // without a price counts as 0, and one such item stops the sale.
      const prices = stacks.map(({ tempId, num }) => (itemRow(player.server, tempId).price ?? 0) * num);
      if (stacks.length < ids.length) return player.refuse(NO_ITEM);
      if (prices.includes(0)) return player.refuse('该物品不能出售');
      for (const stack of stacks) bagOf(player).takeFrom(stack);
      const income = prices.reduce((sum, price) => sum + price, 0);
      bagOf(player).add(ClientConst.COIN, income);
      player.send('SellProps_C', { ids });
    },

    SplitProps_S(player, { id, num }) {
      withStack(player, id, stack => {
        if (!bagOf(player).split(stack, num)) player.refuse('无法拆分');
      });
    },

    MoveProps_S(player, { id, targetGridId }) {
      withStack(player, id, stack => {
        if (!bagOf(player).move(stack, targetGridId)) player.refuse('无法移动到该格子');
      });
    },

    StorageGet_S: player => player.refuse('仓库中没有该物品'),

    /** The bag names pieces in a list, other features name a single one. */
    EquipInstall_S(player, { id, decompose, vos }) {
      // The list wins when it has entries; otherwise the single id is treated as a list of one.
      for (const one of vos.length ? vos : [{ id }]) {
        withStack(player, one.id, stack => {
          // Has to be read before wear, after which the slot holds the new piece.
          const before = bagOf(player).wornInSlotOf(stack);
          if (!bagOf(player).wear(stack, decompose)) player.refuse('该物品不能穿戴');
          // Only a piece that was replaced is paid for, and only if the client asked for it to be
          // broken down.
          if (before && decompose) payForPieces(player, [before]);
        });
      }
    },

    EquipUninstall_S(player, { id }) {
      if (!bagOf(player).takeOff(id)) player.refuse('无法卸下装备');
    },

    CastingDrop_S(player, { id, num }) {
      const recipe = player.server.rows<Recipe>('compose').find(row => row.id === id);
      // Only the first material of a recipe is asked for and taken.
      const material = stacksOf(recipe?.compoundProps)[0];
      if (!recipe || !material || num < 1) return player.refuse('没有该配方');
      const cost = material.count * num;
      // The full cost must be at hand, even though a failure may take less.
      if (bagOf(player).balanceOf(material.templateId) < cost) return player.refuse(TOO_FEW);
      // One draw decides the whole batch, so all of it succeeds or all of it fails.
      const isMade = player.chance.hits(recipe.probability / WHOLE);
      // The loss is rounded up: with a cost of 9 and a failCos of 5000, 4.5 becomes 5.
      const spent = isMade ? cost : Math.ceil((cost * recipe.failCos) / WHOLE);
      bagOf(player).take(material.templateId, spent);
      // On failure the reply carries the amount of material lost, on success what was granted.
      if (!isMade) return player.send('CastingDrop_C', { error: spent });
      player.send('CastingDrop_C', { success: player.grant({ templateId: recipe.targetId, count: num }) });
    },
  },

  texts: {
    8000001: '铜钱',
    8000002: '仙玉',
    8000013: '当前地图不能使用随机传送符',
    8000035: '该物品已经使用过了',
    8000097: '仙玉不足',
    8000098: '充值仙玉不足',
    8000099: '铜钱不足',
    8000166: '荣誉不足',
    8000167: '帮派贡献不足',
    8000169: '道具不足',
    8000192: '请先选择要领取的物品',
    8001016: '物品冷却中，请{0}秒后再试',
    8001022: '当前地图不能召集',
    8001050: '请先佩戴武器，再佩戴副手',
    8001053: '佩戴{1}需要先装备{0}',
    8001059: '您没有红名，无需使用',
    8010206: '性别不符，无法佩戴',
    8010207: '等级不足，无法佩戴',
    8010208: '职业不符，无法佩戴',
    8010213: '境界不足，无法佩戴',
    8010216: '当前境界无法使用该物品',
    8010240: '背包仅剩{0}个空格，请及时清理',
    8015202: '该装备不适合您的职业',
    8040261: '加入帮派后方可使用',
    8054004: "使用后{0}将改换性别，身上的<span color='{1}'>{3}</span>等装备会放回背包，是否使用？",
    8054005: '使用后{0}将改换性别，是否使用？',
    8063316: '您的境界已高于此丹药效，可前往合成更高阶的丹药',
    8110510: '背包空格不足，无法放回装备',
  },
};
