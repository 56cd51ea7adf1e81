import { data, image, label, layout } from '#engine';
import type { HeadVO, Part, RealmBattleVO } from '#proto';
import { look } from '#ui/controls/look';
import { placeMark, portrait } from '#ui/players/parts';

/** A player of the supreme list, or the role when it is not on it. */
export type SupremeEntry = Pick<RealmBattleVO, 'name' | 'serverName' | 'power'> & {
  readonly ranking?: number;
  readonly userId?: string;
  readonly head?: Part<HeadVO>;
  readonly score?: number;
  /** He is among the first ten. */
  readonly zhiba?: boolean;
};

export class RealmBattleSupremeRankItemUI extends layout(
  { width: 660, height: 104 },
  data<SupremeEntry>(),
  image('bg', look.row),
  placeMark('place', { x: 26, centerY: 0 }),
  label('lblUnranked', { text: '未上榜', x: 20, centerY: 0 }),
  portrait('head', { x: 110, y: 10 }),
  label('lblName', { x: 206, y: 10 }),
  label('lblServer', { x: 200, y: 42, fontSize: 19, color: '#74848e' }),
  label('lblPower', { x: 206, y: 70, fontSize: 20, color: '#b5541c' }),
  image('imgZhiba', { skin: 'common/img_zhiba.png', x: 404, centerY: 0, width: 84, height: 64 }),
  label('lblScore', { right: 22, centerY: 0 }),
) {}
