import type { EquipVO } from '#data/items/EquipVO';
import { AttrConfig } from '#data/roles/AttrConfig';
import type { AttributeEntry } from '#data/roles/AttrUtil';
import { attributeRows } from '#ui/compare/attributeRows';
import type { PieceLook } from '#ui/compare/PieceColumn';
import { BaoJiaConfig } from '../BaoJiaConfig';
import { BaoJiaSuitRow } from './BaoJiaSuitRow';

/** The types of attributes that stand in a group of their own. */
const SPECIAL = [4, 5];
export const NAME_SIZE = 20;

const isSpecial = ({ key }: AttributeEntry) => SPECIAL.includes(AttrConfig.typeOf(key));

interface Options {
  /** The tiers that work at its quality are lit. */
  readonly isWorn?: boolean;
  /** What its attributes are compared with. */
  readonly before?: readonly AttributeEntry[];
}

/** A piece as the comparison and the tooltip show it. */
export function pieceLook(piece: EquipVO, { isWorn = false, before }: Options): PieceLook {
  const config = BaoJiaConfig.getInstance();
  const { quality, suit, power } = piece;
  const attributes = piece.baseAttrs ?? [];
  const tiers = (config.suitDic.get(suit) ?? []).map(tier => {
    const isInForce = isWorn && config.getTierQuality(tier) === quality;
    return new BaoJiaSuitRow().showInfo(config.getSkilDesc(tier, quality), tier.num, isInForce);
  });
  const groups = [attributes.filter(isSpecial), attributes.filter(entry => !isSpecial(entry))];
  return {
    item: piece,
    power,
    name: `${config.getQualityName(quality)}${config.suitNameDic.get(suit) ?? ''}·${piece.name}`,
    groups: [...groups.map(group => attributeRows(group, before)), tiers],
  };
}
