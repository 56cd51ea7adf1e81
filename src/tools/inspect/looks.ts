import { ResPath } from '#core/resources/ResPath';
import { HtmlText, isFile, Label, loader, reportMistake, stage, textures, timers } from '#engine';
import { nodesOf, pathOf, shownNodesOf, skinOf } from './nodes';

const LOOK_MS = 250;
/** What a value that was not there leaves in a text. */
const SPOILT = /\b(undefined|NaN|null)\b|\{\d\}|\[object /;
/** A person and a guild of the local world bear these names, which escaping would change. */
const UNESCAPED_NAME = /小师妹>_<|诗&酒/;

function reportMissingFrame(skin: string): void {
  const atlas = `res/ui/${skin.slice(0, skin.lastIndexOf('/'))}.json`;
  reportMistake(
    textures.atlas(atlas)
      ? `The atlas ${atlas} lacks "${skin}": add it to the pictures of the feature in local/features.`
      : `The skin "${skin}" has no picture: add '${atlas}' to the UIResUrls of the module that shows it.`,
  );
}

/**
 * Reports the skins on the stage whose atlas is not there or lacks them, unless something still loads. At the start a
 * cut link is told before the pictures that all windows share are asked for.
 */
export function checkSkins(): void {
  if (loader.running || !loader.held(ResPath.Common_URL, 'atlas')) return;
  for (const skin of nodesOf(stage).map(skinOf)) {
    if (SPOILT.test(skin)) reportMistake(`The skin "${skin}" was made of a value that is missing.`);
    else if (skin && !isFile(skin) && !textures.find(skin)) reportMissingFrame(skin);
  }
}

/** Reports the texts that are seen and were made of something that is missing, or obey what a player wrote. */
export function checkTexts(): void {
  for (const node of shownNodesOf(stage)) {
    const isSpoilt = (node instanceof Label || node instanceof HtmlText) && SPOILT.test(node.text);
    if (isSpoilt)
      reportMistake(`${pathOf(node)} reads "${node.text}": a value or a column of a sample row is missing.`);
    if (node instanceof HtmlText && UNESCAPED_NAME.test(node.text))
      reportMistake(`${pathOf(node)} obeys the markup in a player's name: use a label, or HtmlUtil.escape.`);
  }
}

function reportLostSkin(url: string): void {
  if (textures.followers.has(url))
    reportMistake(`The skin "${url}" has no picture: local/art does not draw that file.`);
}

/** Looks for skins without a picture from now on. */
export function watchSkins(): void {
  timers.loop(LOOK_MS, stage, checkSkins);
  loader.on('error', stage, reportLostSkin);
}
