/*
 * Guesses what to paint for a requested picture, and which words to put on it, from little more
 * than its name and size. Explicit facts in the request come first, then a hint from the file
 * name, then the proportions. The hints are an ordered list in which the first match wins, so
 * moving a line can change the kind of many pictures. Words come from a separate lookup that does
 * not depend on the kind.
 */
import type { KindName } from './kinds';
import type { FrameRequest } from './request';

/** What a picture is, as its name lets one guess; the first line that fits decides. */
const HINTS: readonly [name: RegExp, kind: KindName][] = [
  [/\$progress/, 'barFill'],
  [/\$bar/, 'bead'],
  [/redPoint/i, 'redPoint'],
  [/title.*(bg|di)|bgTitle|name_?(Di|Bg)|(Di|Bg)Name/i, 'head'],
  [/title|biaoti|^name\d|img_?name\d*\./i, 'title'],
  [/(close|guanbi)\d*\./i, 'close'],
  [/^btn.*(back|fanhui|return)/i, 'back'],
  [/notice|help|wenhao|tips?\.|btn_?wen/i, 'help'],
  [/^btn_?(add|jia)\d*\./i, 'add'],
  [/^btn_?(rec|jian|del)\d*\./i, 'less'],
  [/^btn_?max\d*\./i, 'most'],
  [/^btn_?min\d*\./i, 'least'],
  [/^btn_?(page|left|right|next|pre|yuan)\d*\./i, 'next'],
  [/^btn_?(xiang|detail|look|find)\d*\./i, 'detail'],
  [/^btn_?(refresh|reset|shuaxin)\d*\./i, 'refresh'],
  [/^btn_?(change|swap|switch)\d*\./i, 'swap'],
  [/^btn_?(fight|tz|tiaozhan|atk|start)/i, 'fightButton'],
  [/^btn_?(buy|recharge|pay|price)/i, 'priceButton'],
  [/^(btn|bnt|button)/i, 'mainButton'],
  [/tab_?plus/i, 'tab'],
  [/^(txt|input).*bg|input|numBg\d?\./i, 'input'],
  [/^(lbl|lab|lb|txt|word|wz|img_tab|tab)/i, 'caption'],
  [/check/i, 'checkBox'],
  [/combo/i, 'combo'],
  [/font|digit|^num\d*\.|img_?num\d*\./i, 'digits'],
  [/select|xuan(zhong)?/i, 'selection'],
  [/(prog|bar|jd|jindu).*(bg|di)|(bg|di)_?(prog|bar|jd)|probg/i, 'bar'],
  [/proc|prog?bar|prog|(^|_)bar|(^|_)jd\d*\./i, 'barFill'],
  [/line|fenge|(^|_)xian\d*\./i, 'rule'],
  [/(lock|suo)\d*\./i, 'lock'],
  [/gou\d?\./i, 'tick'],
  [/(^|_)(new|xin)\./i, 'fresh'],
  [/(^|_)(has[A-Z]|hasbuy|buyed|sold|y(lq|wc|gm|sz|jh|qd|cd)\d*\.|wcrw|wjf|wwj)/, 'seal'],
  [/(^|_)jt\d*\.|arrow/i, 'arrow'],
  [/star|xing/i, 'star'],
  [/rank(N|\d)/, 'medal'],
  [/quality|pin(zhi)?\d|(^|_)(q|pz?|colors?|job|state|type)\d*\./i, 'badge'],
  [/headframe|headkuang/i, 'portraitFrame'],
  [/head|touxiang/i, 'portrait'],
  [/girl|role|person|hero|(^|_)char|renwu/i, 'person'],
  [/dizuo|(^|_)(dz|tz)\d*\./i, 'pedestal'],
  [/quan|circle|ring|fazhen|light/i, 'ring'],
  [/power/i, 'title'],
  [/(^|_)xin\d\./, 'letter'],
  [/(^|_)(bx|box|baoxiang)\d*\./, 'chest'],
  [/(^|_)hd\d*\./, 'veil'],
  [/panel/i, 'dialog'],
  [/(bg|di|ground|kuang|grid|slot|item|_d|_k)\d*\.|^bg|black|alpha/i, 'card'],
  [/(^|_)(tag|bq|tj|zs|max|free|k?jh|auto|miss|victory|lose|tiaozhan|fangshou)\d*\./i, 'ribbon'],
  [/(^|_)(hw)\d*\./i, 'lotus'],
];

/** Words that stand behind the initials in many names. */
const WORDS: Record<string, string> = {
  ylq: '已领取',
  ywc: '已完成',
  ygm: '已购买',
  ysz: '已上阵',
  yjh: '已激活',
  yqd: '已签到',
  ycd: '已穿戴',
  hasbuy: '已购买',
  buyed: '已购买',
  wcrw: '未完成',
  wjf: '未激活',
  wwj: '未获得',
  hasCall: '已召唤',
  hasNot: '未拥有',
  tj: '推荐',
  zs: '专属',
  max: '已满级',
  free: '免费',
  auto: '自动',
  kjh: '可激活',
  victory: '胜利',
  lose: '失败',
  tiaozhan: '挑战',
  fangshou: '防守',
  btn_gl: '概率',
  btn_shop: '商店',
  btn_rank: '排行',
  btn_task: '任务',
  btn_gift: '礼包',
  btn_log: '记录',
  btn_reward: '奖励',
  btn_start: '开始游戏',
  btnCancel: '取消',
};

export function guessText(name: string): string {
  // Drops the folders, and the extension with any digits before it: 'ui/btn_gl2.png' becomes
  // 'btn_gl'. Without a slash, lastIndexOf gives -1 and the slice starts at 0.
  const stem = name.slice(name.lastIndexOf('/') + 1).replace(/\d*\.\w+$/, '');
  // The stem is tried as it stands and then without 'img_', so 'img_ylq' finds the entry for
  // 'ylq'. Case matters here, and an unknown stem gives an empty string.
  return WORDS[stem] ?? WORDS[stem.replace(/^img_/, '')] ?? '';
}

/** A large picture without another hint is a ground, a flat one a plate, any other an icon. */
function kindOfSize(width: number, height: number): KindName {
  if (width >= 500 && height >= 400) return 'inkWash';
  // The lower bound on the width also catches an unknown size: 0 by 0 passes the first test, fails
  // the second and ends as an icon.
  if (width >= height * 2 && width >= 60) return 'card';
  return width > 200 ? 'card' : 'icon';
}

function hintOf(name: string): KindName | undefined {
  // Only the file name is tested, so a folder cannot decide the kind and ^ in a pattern means the
  // start of the file name.
  const file = name.slice(name.lastIndexOf('/') + 1);
  // For 'btn_close.png' the close pattern is reached before the general one for buttons, so the
  // result is 'close'.
  return HINTS.find(([pattern]) => pattern.test(file))?.[1];
}

/** Whether its name tells what a picture is. */
export const isHinted = (name: string): boolean => !!hintOf(name);

/** The kind that a picture's name and size suggest; a picture with words and no other hint shows them. */
export function guessKind({ name, width = 0, height = 0, text, shape, place }: FrameRequest): KindName {
  if (place) return text ? 'headline' : 'backdrop';
  // This test sees the whole name, so a folder that starts with 'btn' counts as well, unlike in
  // the hints.
  if (shape) return /(^|\/)btn/.test(name) ? 'emblem' : 'icon';
  const hint = hintOf(name);
  if (!hint) return text ? 'title' : kindOfSize(width, height);
  // A missing size has defaulted to 0 and never counts as squat. A button of 80 by 60 does, since
  // 80 is below 90, and becomes an emblem; one of 180 by 60 stays a button.
  const squat = width > 0 && height > 0 && width < height * 1.5;
  if (hint === 'mainButton' && squat) return 'emblem';
  // The height limit is stricter than for pictures without a hint: a 'bg.png' of 500 by 450 stays
  // a card.
  if (hint === 'card' && width >= 500 && height >= 600) return 'inkWash';
  return hint;
}
