import { AttrConfig } from '#data/roles/AttrConfig';
import { type AttributeEntry, AttrUtil } from '#data/roles/AttrUtil';
import type { List } from '#engine';
import { FightAttributeItem } from './FightAttributeItem';
import type { AttributeChange, FightAttributeItemUI } from './ui/FightAttributeItemUI';

type ChangeList = List<FightAttributeItemUI>;

/** Changes that the list has shown before keep their order. */
function refill(list: ChangeList, changes: readonly AttributeChange[]): void {
  const byIcon = new Map(changes.map(change => [change.icon, change]));
  const icons = new Set([...list.array.map(shown => shown!.icon), ...byIcon.keys()]);
  for (const cell of list.cells.slice(byIcon.size)) (cell as FightAttributeItem).clear();
  list.array = [...icons].flatMap(icon => byIcon.get(icon) ?? []);
}

/** The gains and the losses of one side. */
export class AttributeChanges {
  constructor(
    private readonly gains: ChangeList,
    private readonly losses: ChangeList,
  ) {
    gains.cell = losses.cell = FightAttributeItem;
  }

  /** All that the side has now. Attributes without icons are not shown. */
  show(attributes: readonly AttributeEntry[]): void {
    const changes = AttrUtil.attributeAdd([...attributes]).flatMap(({ key, value }) => {
      const icon = AttrConfig.getAttrCfg(key)?.iconIds?.[Number(value) > 0 ? 0 : 1];
      return icon ? { key, value: Number(value), icon } : [];
    });
    const gains = changes.filter(({ value }) => value > 0);
    refill(this.gains, gains);
    const losses = changes.filter(({ value }) => value <= 0);
    refill(this.losses, losses);
  }
}
