/*
 * Packs the help articles into rows of text. Each small helper returns one element as fields
 * parted by semicolons, and an article joins its heading and elements with "=". Categories and
 * articles are then numbered by their place in the lists.
 */
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';

const WIDTH = 372;

const heading = (words: string) => `5;0;6;28;1;${WIDTH};40;0;${words}`;
const words = (y: number, text: string) => `5;0;${y};21;0;${WIDTH};0;0;${text}`;
/**
 * Same element as words, but the flag before the last field is 1 and an id from texts stands in
 * place of the text itself.
 */
const catalogued = (y: number, id: number) => `5;0;${y};21;0;${WIDTH};0;1;${id}`;
/**
 * The picture covers 56 to 226, which is why the words below it start at 244.
 */
const picture = (name: string) => `2;res/ui/help/${name}.jpg;0;56;0;${WIDTH};170`;
const items = (y: number, ids: readonly number[]) => `3;10;${y};4;8;8;${ids.join('|')}`;
/**
 * The 186 is half of WIDTH and puts the figure in the middle; it has to follow if WIDTH changes.
 */
const figure = (y: number, cloth: number, mount = 0) => `1;0;186;${y};0;${cloth}|0|${mount}|0|0`;

/** Markup with attributes cannot stand in a row, whose separators it holds. */
export const texts = {
  3305001: `玄铁令可由任务、签到与在线奖励获得，也可在<a href='event:2_${UI.UI_SHOP}'><u><span color='#7dff9b'>集市</span></u></a>购买。`,
};

const ATTRIBUTES = [
  '【攻击】出手时造成的伤害。',
  '【防御】抵消受到的伤害。',
  '【生命】耗尽则战败。',
  '【敏捷】高者先出手。',
  '【击晕】攻击时有几率使对手停手一回合，可被抗击晕抵消。',
  '【暴击】攻击时有几率造成双倍伤害，可被抗暴击抵消。',
  '【连击】攻击后有几率再次出手，可被抗连击抵消。',
  '【闪避】受到攻击时有几率完全躲开，可被抗闪避抵消。',
  '【反击】受到攻击后有几率立即还手，可被抗反击抵消。',
  '【吸血】将造成的部分伤害化为生命，可被抗吸血抵消。',
];

const CATEGORIES: Readonly<Record<string, readonly [title: string, elements: readonly string[], systemId?: number][]>> =
  {
    初入仙途: [
      [
        '砸石寻宝',
        [
          picture('dig'),
          words(244, '点击主界面的砸石按钮，消耗一枚玄铁令，即可得到一件装备。战力更高便穿上，否则分解为铜钱与修为。'),
          items(392, [230102, 240002, 240001]),
          catalogued(492, 3305001),
        ],
      ],
      [
        '神石升级',
        [picture('stone'), words(244, '神石等级越高，越容易砸出高品质的装备。升级需要铜钱与时间，其间照常可以砸石。')],
      ],
      [
        '自动砸石',
        [
          '4;86;50;0;res/animation/helpLight.json',
          words(260, '开启自动后，角色会不停砸石，只在遇到合乎条件的装备时停下等你定夺。'),
        ],
      ],
    ],
    修行之道: [
      [
        '侠客同行',
        [figure(270, 2201001), words(300, '招募侠客并令其上阵，侠客会随你出战，也会提升你的属性。')],
        F.FUNCTION_PET,
      ],
      [
        '驭兽而行',
        [figure(300, 1011000, 1001), words(330, '坐骑每升一级都会增加属性，升阶后更有特殊加成。')],
        F.FUNCTION_HORSE,
      ],
      ['平台活动', [words(60, '平台活动开启期间，可由主界面的图标前往。')], F.FUNCTION_DYNAMIC_ICON],
    ],
    比武心得: [
      ['属性详解', [words(60, ATTRIBUTES.join('<br/><br/>'))]],
      ['回合之争', [picture('fight'), words(244, '双方依敏捷高低轮流出手。回合用尽仍未取胜，则挑战者告负。')]],
    ],
  };

/**
 * The third article of the second category gets 10 * 2 + 2 = 22. A category can hold ten articles
 * at most, as an eleventh in the first would take 20, which belongs to the second. The help
 * feature keeps its readings under these ids, so moving an article also moves what counts as read.
 */
export const newHandContent = Object.entries(CATEGORIES).flatMap(([labelName, articles], category) =>
  articles.map(([listSecId, elements, systemId], index) => {
    const place = { label: category + 1, labelName, listId: 10 * (category + 1) + index, listSecId };
    return { ...place, systemId, itemMsg: [heading(listSecId), ...elements].join('='), rewardId: '240004,10' };
  }),
);
