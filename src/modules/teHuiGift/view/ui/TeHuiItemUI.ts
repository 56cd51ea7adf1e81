import { data, layoutOf } from '#engine';
import type { SpecialOfferGiftVO } from '#proto';
import { PackRow } from '#ui/rewards/PackRow';

export class TeHuiItemUI extends layoutOf(PackRow)({ width: 590 }, data<SpecialOfferGiftVO>()) {}
