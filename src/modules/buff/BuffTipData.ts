import { StringUtil } from '#core/text/StringUtil';
import { GameData } from '#data/GameData';
import type { BuffInstance } from '#data/skills/BuffInstance';
import { colourOf, describe, timeLeftOf } from './buffTexts';

/** The type of the buffs whose description names the world level. */
const BY_WORLD_LEVEL = 4;

/** What an icon shows: a buff, which may stand for a privilege with a picture and a text of its own. */
export type IconBuff = BuffInstance & { readonly iconId?: number | string; readonly tipStr?: string };

/** What the tooltip of a buff's icon says. */
export class BuffTipData {
  readonly bgWidth = 230;
  readonly bgSkin = 'mainUI_mobile/buffTipsBg.png';

  constructor(readonly stateVO: IconBuff) {}

  get buffId(): number {
    return this.stateVO.buffMode.id;
  }

  /** Markup, with the time that is left now. */
  get contentStr(): string {
    const buff = this.stateVO;
    const { name = '', type } = buff.buffMode;
    const text = buff.tipStr || `<span style='color:${colourOf(buff)}'>${name}</span><br/>${describe(buff)}`;
    const filled = type === BY_WORLD_LEVEL ? StringUtil.replace(text, GameData.roleVO.worldLevel) : text;
    if (!buff.buffVO) return filled;
    return `${filled}<br/>${buff.isForever ? '(永久)' : `(剩余：${timeLeftOf(buff)})`}`;
  }
}
