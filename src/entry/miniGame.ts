// The client's script on a mini-game platform.
import { addBuildValues } from '#launch/buildValues';
import { GameGlobal } from '#launch/GameGlobal';
import { initMiniGame } from '#platform/mini/initMiniGame';
import { MiniGameHost } from '#platform/mini/MiniGameHost';
import { takePlatform } from '#platform/mini/takePlatform';
import { askPlayer } from '#platform/miniDialogs';
import { enter } from './GameEnter';

/** Runs a file of the package. The build puts the platform's own function behind it. */
declare function requireFile(path: string): void;

const device = takePlatform();
GameGlobal.init = () => initMiniGame(device);

// The login's reply is laid over them.
globalThis.h5vars = addBuildValues(globalThis.h5vars ?? {});

enter({
  vars: globalThis.h5vars,
  host: new MiniGameHost(),
  openStage: GameGlobal.init,
  importGame: async () => requireFile('./gamemain1/game.js'),
}).catch(async fault => {
  console.error(fault);
  await askPlayer('游戏无法在此设备上启动', { confirmText: '退出游戏' });
  GameGlobal.swan?.exitMiniProgram?.({});
});
