/** The picture of a part of a control: "common/bar.png" has its fill in "common/bar$progress.png". */
export function companionSkin(skin: string, part: string): string {
  return skin === '' ? '' : skin.replace(/(\.\w+)?$/, `$$${part}$1`);
}
