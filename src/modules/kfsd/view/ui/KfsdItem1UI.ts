import { data, layoutOf } from '#engine';
import type { OpenCeremonyPackVO } from '#proto';
import { PackRow } from '#ui/rewards/PackRow';

export class KfsdItem1UI extends layoutOf(PackRow)({ width: 590 }, data<OpenCeremonyPackVO>()) {}
