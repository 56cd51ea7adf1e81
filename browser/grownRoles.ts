import type { BrowserContextOptions } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach, vi } from 'vitest';
import type { Player } from '../local/Player';
import { startWorld, type World } from '../local/server';
import { GamePage, LONGEST_MS } from './GamePage';

/** Enters the game as a fresh grown role, launched as players are. Within a test the page stays the same. */
type Enter = (...situations: string[]) => Promise<{ game: GamePage; player: Player }>;

/** For a file of tests, each of which gets a page of its own. */
export function playGrownRoles(options?: BrowserContextOptions): Enter {
  vi.setConfig({ testTimeout: LONGEST_MS });
  let world: World;
  let game: GamePage;
  let accounts = 0;

  beforeAll(async () => {
    world = await startWorld({ page: { folder: 'dist' } });
  });
  beforeEach(async () => {
    game = await GamePage.open(world, options);
    await game.page.addInitScript(root => {
      const userName = new URLSearchParams(location.search).get('account') ?? '';
      globalThis.h5vars = { debug: 0, userName, platform: 'local', platid: 1, loginUrl: root, cdnPath: root };
    }, `${world.address}/`);
  });
  afterEach(() => game?.close());
  afterAll(() => world?.close());

  return async (...situations) => {
    const account = `grown${++accounts}`;
    world.game.situations.choose(account, ['grownRole', ...situations]);
    await game.page.goto(`${world.address}/?account=${account}`);
    await game.enterAsNewPlayer();
    return { game, player: [...world.game.players].at(-1)! };
  };
}
