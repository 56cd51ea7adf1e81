import { layoutOf } from '#engine';
import { DaoLvRoleGridUI } from '#ui/items/ui/DaoLvRoleGridUI';

/** A cell for a material. The window takes `DaoLvRoleGrid`, which looks the same. */
export class JianFaGridUI extends layoutOf(DaoLvRoleGridUI)({}) {}
