import { DispatchManager } from '#core/schedule/DispatchManager';
import { openStage } from '#entry/openStage';
import { CreateRoleBase } from '#launch/CreateRoleBase';
import { GameParams } from '#launch/GameParams';
import { LoginServer } from '#launch/LoginServer';
import { MainVersion } from '#launch/MainVersion';
import { WindowRoutes } from '#modules/base/WindowRoutes';
import { ModuleCommand } from '#tables/ModuleCommand';
import { markFaults, markWhenQuiet } from '#tools/pageMarks';
import { GameMain } from './GameMain';

const ACCOUNT = 'tester';
const SERVER = { id: 1001, sid: 1 };

/** What the login server says for playing on the first server. */
function askLoginServer(): Promise<string> {
  return new Promise((onReply, onFail) => LoginServer.startGame(SERVER, { onReply, onFail: () => onFail() }));
}

/** Opens the window that the address names, as soon as the role is in the game. */
function openWindow(): void {
  const id = Number(new URLSearchParams(location.search).get('window'));
  if (WindowRoutes.getInstance().openerOf(id)) DispatchManager.dispatchEvent(ModuleCommand.OPEN_WINDOW_BY_ID, [id]);
  else if (id) console.error(`No module opens the window ${id}. Does src/game/ModuleList.ts make it?`);
  markWhenQuiet();
}

markFaults();
GameParams.initParams({ userName: ACCOUNT, platform: 'qorv', platid: 1, loginUrl: '/', cdnPath: '/', debug: 1 });
MainVersion.init();
await openStage(false);
GameParams.initH5vars(JSON.parse(await askLoginServer()));
Object.assign(GameParams, { nickName: new CreateRoleBase().getRandomNickName(1), job: 1, sex: 1 });
new GameMain();
DispatchManager.addEventListener(ModuleCommand.Login_Enter_Scene, openWindow, window);
