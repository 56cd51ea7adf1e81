/*
 * Lists the pictures of the main screen's buttons and of the tips that announce a function, so
 * that both show the same drawing. Each line is written once; it becomes a button picture by its
 * name and, if it has a function, also a tip icon by that function's id. The group a line stands
 * in decides the kind of its button.
 */
import type { Material } from '#local/art/materials';
import type { FrameRequest } from '#local/art/request';
import { TIP_ICON } from '#local/content/mainScreen';
import { FunctionConst as F } from '#tables/FunctionConst';

/** With a function, the tip of its opening shows the same thing. */
type Line = [name: string, text: string, shape: string, material: Material, functionId?: number];

/**
 * The mail and level buttons have no function and so get no tip.
 */
const ROUND: readonly Line[] = [
  ['btn_xianFu', '仙府', 'pagoda', 'jade', F.FUNCTION_DONG_TIAN],
  ['btn_xiulian', '修炼', 'meditation', 'light', F.FUNCTION_STAGE],
  ['btn_legion', '帮派', 'banner', 'cinnabar', F.FUNCTION_LEGION],
  ['btn_jianghu', '挑战', 'oni', 'amethyst', F.FUNCTION_YAO_WANG],
  ['btn_fight', '论剑', 'crossed-swords', 'steel', F.FUNCTION_DOU_FA],
  ['btn_maoXian', '冒险', 'treasure-map', 'amber', F.FUNCTION_MAO_XIAN],
  ['btn_mail', '邮件', 'letter', 'cinnabar'],
  ['btn_dailyTask', '日常', 'scroll', 'jade', F.FUNCTION_DAILY_TASK],
  ['btn_ws', '武神', 'samurai-helmet', 'gold', F.FUNCTION_WUSHEN],
  ['btn_auto', '自动', 'clockwise-rotation', 'jade', F.FUNCTION_STONE_AUTO],
  ['btn_level', '', 'crystal', 'frost'],
];

const ON_A_CLOUD: readonly Line[] = [
  ['btn_feisheng', '飞升', 'angel-outfit', 'light', F.FUNCTION_ZDFS],
  ['btn_teHui', '特惠', 'chest', 'cinnabar'],
];

const IN_THE_STRIP: readonly Line[] = [
  ['btn_tianfu', '天赋', 'inner-self', 'flame', F.FUNCTION_TALENT],
  ['btn_cuiLian', '淬炼', 'anvil-impact', 'amber', F.FUNCTION_EQUIP_QUENCH],
  ['btn_shenbing', '神兵', 'gourd', 'amethyst', F.FUNCTION_FABAO],
  ['btn_gongFa', '功法', 'spell-book', 'water', F.FUNCTION_GONGFA],
  ['btn_wuji', '武技', 'high-kick', 'leaf', F.FUNCTION_MI_FA],
  ['btn_baoJia', '宝甲', 'lamellar', 'gold', F.FUNCTION_BAO_JIA],
  ['btn_anQi', '暗器', 'shuriken', 'steel', F.FUNCTION_AN_QI],
  ['btn_rune', '符文', 'rune-stone', 'thunder', F.FUNCTION_RUNE],
  ['btn_junXian', '军衔', 'rank-3', 'blood', F.FUNCTION_JUNXIAN],
  ['btn_junZhuang', '军装', 'cape-armor', 'bronze'],
  ['btn_lingshou', '灵兽', 'fox-head', 'blossom'],
  ['btn_juexue', '绝学', 'fire-punch', 'flame'],
  ['btn_wait', '敬请期待', 'cloud', 'stone'],
];

/**
 * These have no button name and serve the tips alone.
 */
const FIGURES: readonly Line[] = [
  ['', '藏兵阁', 'crystal', 'frost', F.FUNCTION_STONE],
  ['', '群侠会', 'laurels-trophy', 'gold', F.FUNCTION_QUNXIANHUI],
  ['', '同境争霸', 'crown', 'amber', F.FUNCTION_REALM_BATTLE],
  ['', '坐骑', 'horse-head', 'amber', F.FUNCTION_HORSE],
  ['', '侠客', 'swordman', 'jade', F.FUNCTION_PET],
];

/**
 * Leaves out the function id, which matters to the tips only.
 */
const drawn = (kind: FrameRequest['kind'], lines: readonly Line[]) =>
  lines.map(
    ([name, text, shape, material]): FrameRequest => ({ name: `mainUI/${name}.png`, kind, text, shape, material }),
  );

/**
 * A line without an id gives an empty list, which flatMap drops. The icon's file is named by the
 * id, so two lines with one function would ask for the same file.
 */
const tips = [...ROUND, ...ON_A_CLOUD, ...IN_THE_STRIP, ...FIGURES].flatMap(([, text, shape, material, id]) =>
  id ? [{ ...TIP_ICON, name: `res/icon/funcIcon/${id}.png`, text, shape, material }] : [],
);

/**
 * FIGURES must not be drawn here: with their empty names, all would become mainUI/.png.
 */
export const buttons = [
  ...drawn('emblem', ROUND),
  ...drawn('charm', ON_A_CLOUD),
  ...drawn('tile', IN_THE_STRIP),
  ...tips,
];
