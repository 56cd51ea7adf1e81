import type { Feature } from '../Feature';

const NAMES = `
  skillUpgrade skillEso skillEsoUp skillUp skillList mapSkill godSkill
  iconClassify huntingStore buyPotions
  npc npcRefresh transfer followPosition flyShoes shadowConfigure actDirResLayer
`
  .trim()
  .split(/\s+/);

/** Tables that the client reads, and for which the local world has no rows. */
export const emptyTables: Feature = { tables: Object.fromEntries(NAMES.map(name => [name, []])) };
