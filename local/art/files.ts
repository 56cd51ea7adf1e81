/*
 * Turns the address of a picture file into the request that tells how to draw it, all but the
 * name. Addresses are tested against a fixed list of patterns, from the narrow ones to the broad,
 * and the first hit supplies kind, size, text or shape. For addresses under res/icon/, the file
 * name may then add a shape and a material of its own. An address that fits no pattern gives
 * undefined, so a caller has to be ready for that.
 */
import type { KindName } from './kinds';
import { isMaterial } from './materials';
import type { FrameRequest } from './request';

/**
 * The name is left out because one entry serves a whole group of files.
 */
type Entry = Omit<FrameRequest, 'name'>;

/**
 * Height comes first since most pages keep the width of 720: page('arena', 504, 940) is 940 wide
 * and 504 high.
 */
const page = (kind: KindName, height: number, width = 720): Entry => ({ kind, width, height });
const news = (text: string): Entry => ({ kind: 'title', text, height: 84 });

/** What the pictures outside the atlases show; the first line that fits an address decides. */
const FILES: readonly [address: RegExp, entry: Entry][] = [
  [/^res\/icon\/big\//, { kind: 'icon', width: 84, height: 84 }],
  [/^res\/icon\/attr\//, { kind: 'gradedIcon' }],
  [/^res\/icon\/(funcIcon|smallMessage)\/numBg/, { kind: 'dark', width: 40, height: 24 }],
  [/^res\/icon\/(funcIcon|smallMessage)\//, { kind: 'charm' }],
  [/^res\/icon\/realm\/bgLv/, { kind: 'plaque' }],
  [/^res\/icon\/realm\//, { kind: 'badge' }],
  [/^res\/icon\/(pet\/head|yaoWang)\//, { kind: 'portrait' }],
  [/^res\/icon\/monHead\//, { kind: 'beast' }],
  [/^res\/icon\/horse\//, { kind: 'mount' }],
  [/^res\/icon\/skill/, { kind: 'tile' }],
  [/^res\/icon\/buff\//, { kind: 'tile', width: 32, height: 32 }],
  [/^res\/icon\/activity\/title\//, { kind: 'title' }],
  [/^res\/icon\//, { kind: 'icon' }],

  [/^res\/head\/circle_/, { kind: 'medallion' }],
  [/^res\/head\/card/, { kind: 'card', width: 360, height: 110 }],
  [/^res\/head\/112\d{4}\./, { kind: 'bubble', width: 147 }],
  [/^res\/head\/111\d{4}\./, { kind: 'portraitFrame' }],
  [/^res\/head\/_?\d{1,2}\./, { kind: 'portraitGround' }],
  [/^res\/head\//, { kind: 'portrait' }],

  [/^res\/map\//, { kind: 'arena' }],

  [/\/img_door1\./, { kind: 'leftDoor' }],
  [/\/img_door2\./, { kind: 'rightDoor' }],
  [/\/img_door3\./, { kind: 'jadeDisc', width: 394, height: 394 }],
  [/\/img_(fight_(victory|lose)|ewhd)Bg\./, { kind: 'fanfare' }],
  [/\/img_fight_Circle\./, { kind: 'ring', width: 492, height: 488 }],
  [/\/img_fight_success\./, news('战斗胜利')],
  [/\/img_fight_fail\./, news('战斗失败')],
  [/\/img_gxhd\./, news('恭喜获得')],
  [/\/img_ygdGx\./, news('恭喜完成')],
  [/\/img_(sjcg|up_success)\./, news('升级成功')],
  [/\/img_jjcg\d?\./, news('进阶成功')],
  [/\/img_xxcg\./, news('学习成功')],
  [/\/img_jhcg\./, news('激活成功')],
  [/\/img_zdcg\./, news('证道成功')],
  [/\/img_tun_success\./, news('吞噬成功')],
  [/\/img_ewhd\./, news('额外获得')],
  [/\/img_kong\./, { kind: 'nothing', text: '空空如也', width: 260, height: 240 }],
  [/\/img_kkry\./, { kind: 'nothing', text: '空空如也', width: 260, height: 240 }],
  [/\/img_(dz|cgBg)\./, { kind: 'pedestal' }],
  [/\/img_djSwords\./, { kind: 'icon', shape: 'crossed-swords', material: 'gold' }],
  [/\/img_dj\./, { kind: 'halo', width: 226, height: 198 }],
  [/\/(shopBg|img_clothPopBg|img_ygdGetBg|img_offLineGetBg)\./, { kind: 'window' }],
  [/\/img_publicBg1?\./, page('inkWash', 974, 614)],
  [/\/welcomebg\./, page('arena', 504, 940)],
  [/\/addHurtGiftbg\./, page('landscape', 540, 1024)],
  [/\/img_dongTianBg\./, page('inkWash', 960, 604)],
  [/^res\/bg\/.*\.jpg$/, page('landscape', 1560)],
  [/^res\/bg(_qq)?\.jpg$/, page('landscape', 1560)],
  [/(createRoleBg\d*|loginBg|img_saiLongZhouBg)\./i, page('landscape', 1560)],
  [/^res\/bg\//, page('inkWash', 1100)],
  [/^res\/logo/, { kind: 'title', height: 150 }],

  [/^res\/ui\/legion\/flag\//, { kind: 'banner', width: 96, height: 96 }],
  [/^res\/ui\/(legion\/monsterName|miFa\/skill|miFa\/img_name|fightUI\/rank)/, { kind: 'title' }],
  [/^res\/ui\/daolv\/h/, { kind: 'portrait' }],
  [/^res\/ui\/daolv\/s/, { kind: 'person' }],
  [/^res\/ui\/(pet\/cardBg|daolv\/img_daoLvItem|miFa\/img_itemBg)/, { kind: 'heroCard' }],
  [/^res\/ui\/(daolv|miFa)\/img_type/, { kind: 'plaque' }],
  [/^res\/ui\/huntGame\/bg\//, page('arena', 1280)],
  [/\.jpg$/, page('landscape', 1280)],
];

/** How to draw a picture file, or nothing when only its name can tell. An icon may be called "shape_material". */
export function fileEntry(address: string): Entry | undefined {
  // Order matters: res/icon/realm/bgLv1.png also fits the realm and the general icon lines, and is
  // a plaque only because that line stands above them. The patterns carry no g flag, so test()
  // keeps no position from one address to the next.
  const entry = FILES.find(([pattern]) => pattern.test(address))?.[1];
  // Only the last part of the path counts, and it may hold just one underscore:
  // crossed-swords_gold.png gives "crossed-swords" and "gold", while a_b_gold.png gives neither.
  const [, shape, material = ''] = /\/([a-zA-Z\d-]+)_([a-z]+)\.png$/.exec(address) ?? [];
  // The icon list ends in a line for the whole folder, so the spread has a kind here. Thus
  // res/icon/buff/crossed-swords_gold.png stays a tile of 32 by 32 and gains shape and material.
  // Otherwise the table's own object is returned, and changing it would change later answers too.
  return address.startsWith('res/icon/') && isMaterial(material) ? { ...entry, shape, material } : entry;
}
