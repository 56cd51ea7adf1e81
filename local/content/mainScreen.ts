import type { Feature, RedKey, RedNode } from '../Feature';

/** After the icons that name their place. */
const LAST_PLACE = 100;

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
    tables: { functionIcon: icons.map(({ picture: _, ...row }) => ({ line: 0, number: LAST_PLACE, ...row })) },
    pictures: icons.map(({ id, text, picture }) => {
      return { name: `mainUI/${id}.png`, kind: 'emblem', width: 84, height: 84, text, ...picture };
    }),
    files: { 'res/config/redPoint.xml': () => redPoints },
  };
}
