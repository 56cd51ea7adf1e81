import { DaoLvConfig } from '../DaoLvConfig';
import { gainText, getDesc } from '../daoLvRules';
import { DaoLvTianFuItemUI } from './ui/DaoLvTianFuItemUI';

const connector = (isLit: boolean) => `daoLv/img_jd${isLit ? 1 : 2}.png`;

/** A talent on the track of a companion's favour. */
export class DaoLvTianFuItem extends DaoLvTianFuItemUI {
  protected override onData(): void {
    const config = DaoLvConfig.getInstance();
    const { vo, start, nowLv, hasShow, key } = this.dataSource;
    const isReached = nowLv >= vo.lv;
    const bonus = config.getAttrStr(vo.friendId, config.levelDic.get(vo.lv)?.talentAttribute);
    this.jd1.visible = start !== 1;
    this.jd1.skin = connector(isReached || hasShow);
    this.jd2.visible = vo.lv !== config.maxLv;
    this.jd2.skin = connector(isReached);
    this.jt.skin = `daoLv/img_jt${isReached ? 2 : 1}.png`;
    this.txt_lv.text = isReached ? '' : `${key}`;
    this.yjh.visible = isReached;
    this.txt_name.text = `${vo.opinionText}${vo.lv}级`;
    this.txt_desc.text = `1、${getDesc(vo)}<br/>2、${gainText(bonus)}`;
  }
}
