/*
 * Starts the game in a browser page against the local world, steered by the query of the address,
 * and then hands over to showInGame. The order in enterGame matters: the situations are chosen
 * before the login server is asked, its answer fills GameParams, and GameMain is made only when
 * these and the stage are ready. A failure on the way rejects the promise, so showInGame is not
 * reached.
 */
import { DispatchManager } from '#core/schedule/DispatchManager';
import { openStage } from '#entry/openStage';
import { CreateRoleBase } from '#launch/CreateRoleBase';
import { GameParams } from '#launch/GameParams';
import { LoginServer } from '#launch/LoginServer';
import { MainVersion } from '#launch/MainVersion';
import { ModuleCommand } from '#tables/ModuleCommand';
import { Director } from '#tools/shot/Director';
import { showInGame } from '#tools/shot/showInGame';
import { GameMain } from './GameMain';

const query = new URLSearchParams(location.search);
const ACCOUNT = query.get('account') ?? 'tester';
const SERVER = { id: 1001, sid: 1 };

/** What the login server says for playing on the first server. */
function askLoginServer(): Promise<string> {
  return new Promise((onReply, onFail) => LoginServer.startGame(SERVER, { onReply, onFail: () => onFail() }));
}

/** Asks the local world for the situations that the address names. An unknown one ends the start. */
async function chooseSituations(): Promise<void> {
  // Without a `situation` in the address an empty choice is sent, so the request is made either
  // way.
  const choice = new URLSearchParams({ account: ACCOUNT, choose: query.get('situation') ?? '' });
  const reply = await fetch(`/situations?${choice}`);
  if (reply.ok) return;
  const refusal = await reply.text();
  document.body.style.color = 'white';
  document.body.textContent = refusal;
  throw new Error(refusal);
}

/** Settles when the role is in the game. */
async function enterGame(): Promise<void> {
  await chooseSituations();
  GameParams.initParams({
    userName: ACCOUNT,
    platform: 'qorv',
    platid: 1,
    loginUrl: '/',
    cdnPath: '/',
    debug: 1,
    readAds: true,
  });
  if (query.get('platform') === 'WX') GameParams.discount = 0.01;
  GameParams.debugMode = query.has('debugMode');
  MainVersion.init();
  await openStage(false);
  GameParams.initH5vars(JSON.parse(await askLoginServer()));
  // The 1 given to getRandomNickName and the `sex` of 1 belong together: the name comes from the
  // male lists.
  Object.assign(GameParams, { nickName: new CreateRoleBase().getRandomNickName(1), job: 1, sex: 1 });
  new GameMain();
  await new Promise<void>(done =>
    DispatchManager.addEventListener(ModuleCommand.Login_Enter_Scene, () => done(), window),
  );
}

new Director(async () => {
  await enterGame();
  return showInGame(query);
});
