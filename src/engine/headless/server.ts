import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createCanvas } from '@napi-rs/canvas';
import { onTestFinished } from 'vitest';

type Answer = string | Uint8Array | ((request: IncomingMessage, response: ServerResponse) => void);

/** Serves files and answers by path until the test ends; anything else is missing. Gives the root, which ends in "/". */
export async function serve(answers: Readonly<Record<string, Answer>>): Promise<string> {
  const server = createServer((request, response) => {
    const answer = answers[request.url!.slice(1).replace(/\?.*/, '')];
    if (typeof answer === 'function') answer(request, response);
    else response.writeHead(answer === undefined ? 404 : 200).end(answer);
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  onTestFinished(() => {
    server.closeAllConnections();
    server.close();
  });
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
}

/** The files of an atlas with one small picture. */
export const atlas = (name: string): Readonly<Record<string, Answer>> => ({
  [`res/ui/${name}.json`]: JSON.stringify({
    frames: { 'a.png': { frame: { x: 0, y: 0, w: 4, h: 4 } } },
    meta: { image: `${name}.png` },
  }),
  [`res/ui/${name}.png`]: createCanvas(4, 4).toBuffer('image/png'),
});
