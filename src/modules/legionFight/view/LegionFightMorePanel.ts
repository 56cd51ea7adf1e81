/*
 * Shows the war's time, map and participants, all read from the shared LegionFightConfig. The map
 * name is set once at construction, while showInfo fills in the rest and then puts the panel on
 * its layer.
 */
import { HtmlUtil } from '#core/text/HtmlUtil';
import { MapManager } from '#data/map/MapManager';
import { LayerManager } from '#ui/layers/LayerManager';
import { LegionFightConfig } from '../LegionFightConfig';
import { LegionFightLine } from './LegionFightLine';
import { LegionFightMorePanelUI } from './ui/LegionFightMorePanelUI';

/** Where and when the war is fought, and who of the guild takes part. */
export class LegionFightMorePanel extends LegionFightMorePanelUI {
  constructor() {
    super();
    const map = MapManager.getInstance().getMapMode(LegionFightConfig.getInstance().baseObj.mapId);
    if (map) this.txt_title.text = map.name;
    this._list2.cell = LegionFightLine;
  }

  showInfo(): void {
    const { msg } = LegionFightConfig.getInstance();
    // Until the config holds a msg, nothing is filled in and the panel does not open.
    if (!msg) return;
    this.txt_time.text = msg.time;
    this.txt_cymd.text = `参与名单:(${msg.num1}/${msg.num2})`;
    // LegionFightLine shows its string as markup, so a name containing < must be escaped to appear
    // as typed.
    this._list2.array = msg.roleList.map(name => HtmlUtil.escape(name));
    LayerManager.subPanel.addChild(this);
  }
}
