import type { Feature } from '../Feature';

const NAMES = `
  skillUpgrade skillEso skillEsoUp skillUp skillList mapSkill godSkill equipSuit
  functionIconBase openFunction functionIcon iconClassify
  buyNum huntingStore huntingStoreBase mallPage
  npc npcRefresh monsterRefresh transfer followPosition flyShoes shadowConfigure actDirResLayer
`
  .trim()
  .split(/\s+/);

/** Tables that the client reads early, and that may well be empty. Any feature may add rows to them. */
export const emptyTables: Feature = { tables: Object.fromEntries(NAMES.map(name => [name, []])) };
