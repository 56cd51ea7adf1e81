/** The keys under which things share the nodes of a map's layers. */
export const DrawKey = {
  LiveShadow: 'LiveShadow',
  HeadTopLayer: 'HeadTopLayer',
  LiveNameUI: 'LiveNameUI',
  Drop: 'DropItem',
  Anim: 'Anim',
  Ring: 'ring',
  Fire: 'fire',
  ShoesPrint: 'ShoesPrint',
  FaBao: 'FaBao',
} as const;
