import { cpSync, mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { startWorld, type World } from '#local/server';
import { GamePage } from '../../browser/GamePage';

/** A copy of the release, served by a world of its own to pages that are launched as a portal launches them. */
export class Release {
  #accounts = 0;

  private constructor(
    readonly folder: string,
    readonly world: World,
  ) {}

  /** Builds the release, once for all benches, and lends it to a measurement. */
  static async measure<Result>(work: (release: Release) => Promise<Result>): Promise<Result> {
    await import('../build');
    mkdirSync('.cache', { recursive: true });
    const folder = mkdtempSync('.cache/release-');
    cpSync('dist', folder, { recursive: true });
    const world = await startWorld({ page: { folder } });
    try {
      return await work(new Release(folder, world));
    } finally {
      await world.close();
      rmSync(folder, { recursive: true });
    }
  }

  /** Gives a blank page the launch values of a new account, whose role will be a grown one. */
  async prepare(page: Page): Promise<void> {
    const userName = `bench${++this.#accounts}`;
    const root = `${this.world.address}/`;
    this.world.game.situations.choose(userName, ['grownRole']);
    const launch = { debug: 0, userName, platform: 'local', platid: 1, loginUrl: root, cdnPath: root };
    // The functions that are sent to the page from here call a helper that keeps their names.
    await page.addInitScript(`globalThis.h5vars = ${JSON.stringify(launch)}; globalThis.__name = named => named;`);
  }

  /** Lends a fresh browser that shows the login page, and has loaded the game's code behind it. */
  async play<Result>(work: (game: GamePage) => Promise<Result>): Promise<Result> {
    const game = await GamePage.open(this.world);
    try {
      await this.prepare(game.page);
      const { page } = game;
      await Promise.all([page.waitForResponse(/assets\/game-/), page.goto(this.world.address)]);
      await page.waitForLoadState('networkidle');
      return await work(game);
    } finally {
      await game.close();
    }
  }
}
