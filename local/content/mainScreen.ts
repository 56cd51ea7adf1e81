import type { FrameRequest } from '../art';
import type { Feature, FunctionIcon, RedKey, RedNode } from '../Feature';

/** After the icons that name their place. */
const LAST_PLACE = 100;
const IN_FOLDED_BAR = 2;

/** How an icon is drawn for the bar, and for the tip that tells of its opening. */
export const BAR_ICON = { kind: 'charm', width: 110, height: 92 } as const;
export const TIP_ICON = { kind: 'charm', width: 206, height: 190 } as const;

function rowsOf({ picture: _, folded, ...columns }: FunctionIcon): object[] {
  const row = { line: 0, number: LAST_PLACE, ...columns };
  return folded ? [row, { ...row, showState: IN_FOLDED_BAR }] : [row];
}

function picturesOf({ id, text, picture }: FunctionIcon): FrameRequest[] {
  return [
    { name: `mainUI/${id}.png`, ...BAR_ICON, text, ...picture },
    { name: `res/icon/funcIcon/${id}.png`, text, ...picture, ...TIP_ICON },
  ];
}

function redPointFile(nodes: readonly RedNode[]): string {
  const byKey = new Map(nodes.map(node => [`${node.id}`, node]));
  const orphan = nodes.find(({ parent }) => parent !== undefined && !byKey.has(`${parent}`));
  if (orphan) throw new Error(`No feature has the red point ${orphan.parent}, the parent of ${orphan.id}`);

  const below = (key?: RedKey): string =>
    [...byKey.values()]
      .filter(({ parent }) => `${parent}` === `${key}`)
      .map(({ parent: _, ...node }) => {
        const attributes = Object.entries({ ...node, ui: node.ui ?? node.id }).map(([name, to]) => `${name}="${to}"`);
        return `<f ${attributes.join(' ')}>${below(node.id)}</f>`;
      })
      .join('');
  return `<?xml version="1.0" encoding="utf-8"?>\n<red>${below()}</red>\n`;
}

/** The rows, pictures and files that follow from the icons and red points of all features. */
export function mainScreenContent(features: readonly Feature[]): Feature {
  const icons = features.flatMap(feature => feature.icons ?? []);
  const redPoints = redPointFile(features.flatMap(feature => feature.redPoints?.nodes ?? []));
  return {
    tables: { functionIcon: icons.flatMap(rowsOf) },
    pictures: icons.flatMap(picturesOf),
    files: { 'res/config/redPoint.xml': () => redPoints },
  };
}
