import { TESTER } from '#local/Accounts';
import { startWorld } from '#local/server';
import { measureInPage } from './measureInPage';

/** Runs a page that enters a world of its own by `gamePage.ts`, in some situations. */
export async function measureInGame<Result>(script: string, situations: readonly string[]): Promise<Result> {
  const world = await startWorld();
  const { hostname: host, port } = new URL(world.address);
  const launch = Buffer.from(JSON.stringify({ ...world.game.accounts.givePass(TESTER, 1), host, port }));
  world.game.situations.choose(TESTER, situations);
  try {
    const files = async (path: string) => (path === 'launch.json' ? launch : (await world.content.file(path))?.bytes);
    return await measureInPage<Result>(script, files);
  } finally {
    await world.close();
  }
}
