import { data, layoutOf } from '#engine';
import type { YinGuoDianPackVO } from '#proto';
import { PackRow } from '#ui/rewards/PackRow';

export class YgdItem2UI extends layoutOf(PackRow)({ width: 680 }, data<YinGuoDianPackVO>()) {}
