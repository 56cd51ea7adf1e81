import { readFile } from 'node:fs/promises';
import type { ServerResponse } from 'node:http';
import { contentType } from '../contentType';

const FOLDER = 'local/miniGame';
/** Platforms forbid code from strings. */
const NO_EVAL = { 'content-security-policy': "script-src 'self'" };

async function bundled(name: string): Promise<string> {
  const { build } = await import('rolldown');
  return (await build({ input: `${FOLDER}/${name}.ts`, output: { format: 'iife' }, write: false })).output[0].code;
}

/** Answers for "/platform/", where the built mini-game runs. False for any other path. */
export async function serveStandIn(path: string, response: ServerResponse): Promise<boolean> {
  // "/platform/" itself leaves the script undefined and gives the page, "/platform/phone.js" gives
  // "phone".
  const asked = /^.platform.(?:(phone|platform)\.js)?$/.exec(path);
  if (!asked) return false;
  const [, script] = asked;
  const text = await (script ? bundled(script) : readFile(`${FOLDER}/index.html`));
  response.writeHead(200, { 'content-type': contentType(script ? path : 'index.html'), ...NO_EVAL }).end(text);
  return true;
}
