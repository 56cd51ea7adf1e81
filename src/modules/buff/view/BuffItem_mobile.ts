import { ObjectPool } from '#core/objects/ObjectPool';
import { StringUtil } from '#core/text/StringUtil';
import { GameData } from '#data/GameData';
import { colourOf, describe, iconOf, timeLeftOf } from '../buffTexts';
import { BuffItem_mobileUI } from './ui/BuffItem_mobileUI';

const GAP = 5;
/** The buffs whose description names the world level. */
const BY_WORLD_LEVEL = { from: 101, to: 106 };

/** A buff in the list. It is as high as its texts need, and its time stands still. */
export class BuffItem_mobile extends BuffItem_mobileUI {
  static readonly classType = 'modules.buff.mobileView.BuffItem_mobile';

  inPool = false;

  dispose(): void {
    this.removeSelf();
    ObjectPool.disposeObject(this);
  }

  protected override onData(): void {
    const buff = this.dataSource;
    const { id, name = '', desc } = buff.buffMode;
    const stacks = buff.buffVO?.num ?? 0;
    const namesLevel = id >= BY_WORLD_LEVEL.from && id <= BY_WORLD_LEVEL.to;
    this.icon.skin = iconOf(buff);
    this.nameTxt.text = name;
    this.nameTxt.color = colourOf(buff);
    this.numTxt.text = stacks > 1 ? `x${stacks}` : '';
    this.timeTxt.text = buff.isForever ? '(永久)' : `(剩余${timeLeftOf(buff)})`;
    this.descTxt.text = describe(buff, namesLevel ? StringUtil.replace(desc, GameData.roleVO.worldLevel) : desc);
    this.#arrange();
  }

  #arrange(): void {
    const { nameTxt, numTxt, timeTxt, descTxt } = this;
    numTxt.x = nameTxt.x + nameTxt.textWidth + 2;
    const isCrowded = numTxt.x + numTxt.textWidth > timeTxt.x;
    timeTxt.y = isCrowded ? nameTxt.y + nameTxt.textHeight + GAP : nameTxt.y;
    descTxt.y = Math.max(timeTxt.y + timeTxt.textHeight, nameTxt.y + nameTxt.textHeight) + GAP;
    this.height = descTxt.y + descTxt.textHeight + GAP;
    this.line.y = this.height - 2;
  }
}
