const FILES: ReadonlySet<string> = new Set([
  'res/icon/big/equip.json',
  'res/ui/mainUI.json',
  'res/ui/common.json',
  'res/ui/sceneRes.json',
  'res/ui/itemRes.json',
  'res/ui/itemRes1.json',
  'res/bg/img_door1.png',
  'res/bg/img_door2.png',
  'res/icon/big/230102.png',
]);

const ATLASES: readonly string[] = [
  'equip',
  'common',
  'mainUI',
  'talk',
  'headTop',
  'item',
  'footDown',
  'shortcut',
  'bag',
  'victory',
  'lose',
  'clothPanel',
  'powerChange',
  'startFight',
  'res/icon/big/230102',
];

/** Whether a file stays for the whole run once it is loaded, by its plain url. */
export function isResidentFile(url: string): boolean {
  return FILES.has(url);
}

/** Whether a module's atlas does, by its name. */
export function isResidentAtlas(name: string): boolean {
  return ATLASES.some(kept => name.startsWith(kept));
}
