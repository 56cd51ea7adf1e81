import { clock, loader, stage, Tween, timers } from '#engine';
import { CreateRoleBase } from '#launch/CreateRoleBase';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { awaitNewStart } from '#platform/startAnew';
import { askAgain, LOST } from './alerts';
import { ROLE_ATLAS, ROLE_PICTURE } from './atlases';
import type { CreateRolePage1 } from './CreateRolePage1';
import { insistOnAtlas } from './insist';
import type { LoadBar2 } from './LoadBar2';
import { followCode, untilThere } from './lateCode';

/** The background stays this long after the game was entered, then it fades. */
const BACKGROUND_MS = 1500;
const FADE_CHECK_MS = 200;
const FADE_MS = 800;

/** So many roles may be refused; more are worth a note. */
const USUAL_REFUSALS = 3;

function initNamePool(): void {
  const names = new CreateRoleBase();
  GameGlobal.getRandomNickName ??= sex => names.getRandomNickName(sex);
}

/** The page brings the reader of skeletons, which the login page shall not wait for. */
const importPage = async () => (await import('./CreateRolePage1')).CreateRolePage1;

/** A browser remembers which scripts failed: only a new start asks for them again. */
async function insistOnPage(): Promise<typeof CreateRolePage1> {
  for (;;) {
    const Page = await untilThere(followCode(importPage())).catch(fault => console.error(fault));
    if (Page) return Page;
    await askAgain(LOST);
    await awaitNewStart();
  }
}

/** Gives an account its role: the player makes one on a page, or it is made for them. */
export class RoleCreation {
  /** Roles are made without a page. */
  readonly isQuick = GameParams.isPlatform(['qqmini', 'qqminics']) && !globalThis.isWXTrial;
  readonly #bar: LoadBar2;
  readonly #chosen: (step: number) => void;
  #page?: CreateRolePage1;
  #refusals = 0;

  /** `chosen` takes the step that is reached when the launch record holds the new role. */
  constructor(bar: LoadBar2, chosen: (step: number) => void) {
    this.#bar = bar;
    this.#chosen = chosen;
    GameGlobal.initNamePool = initNamePool;
  }

  /** What fails here is told when the page is needed. */
  preload(): void {
    loader.load(ROLE_ATLAS, 'atlas');
    followCode(importPage()).catch(fault => console.warn(fault));
  }

  async start(): Promise<void> {
    if (this.isQuick) return this.#makeQuickly();
    GameGlobal.writeLog(11);
    await this.#openPage();
    GameGlobal.writeLog(100);
  }

  /** The game server did not take the role. */
  async refused(reason: string): Promise<void> {
    if (++this.#refusals > USUAL_REFUSALS) {
      console.warn('创角出现频繁失败');
      GameGlobal.writeLog(32);
    }
    GameParams.isCreate = 1;
    if (GameParams.createPage <= 0) return this.#makeQuickly();
    const isFirst = !this.#page;
    GameGlobal.writeLog(isFirst ? 31 : 30);
    if (isFirst) this.#bar.show(1);
    await this.#openPage();
    if (isFirst) GameGlobal.writeLog(100);
    // Players neither see nor type the name: with the one that was refused they would be refused again.
    this.#page?.drawName();
    this.#page?.showPrompt(reason);
  }

  async #openPage(): Promise<void> {
    const [Page] = await Promise.all([insistOnPage(), insistOnAtlas(ROLE_ATLAS)]);
    // Until the page's own picture is there, nothing else is behind it. A game that runs already shall not show through.
    if (!this.#bar.mainBg) await loader.request(ROLE_PICTURE, 'image');
    this.#bar.hide(false);
    if (this.#bar.mainBg) this.#bar.mainBg.visible = true;
    this.#page ??= this.#adopt(new Page());
    this.#page.visible = true;
    stage.addChild(this.#page);
    timers.loop(FADE_CHECK_MS, this, this.#fadeBackground);
    this.#fadeBackground();
  }

  #adopt(page: CreateRolePage1): CreateRolePage1 {
    page.on('submit_name', this, this.#submit);
    const dispose = GameGlobal.onDisposeCreatePage;
    GameGlobal.onDisposeCreatePage = () => {
      this.#page = GameGlobal.onDisposeCreatePage = undefined;
      dispose?.();
    };
    return page;
  }

  #submit(): void {
    const { DDName, DDGender, DDJob } = this.#page!;
    timers.clear(this, this.#fadeBackground);
    if (this.#bar.mainBg) Tween.clear(this.#bar.mainBg);
    this.#page!.visible = false;
    Object.assign(GameParams, { nickName: DDName, sex: DDGender, job: DDJob });
    this.#chosen(200);
  }

  #makeQuickly(): void {
    initNamePool();
    const sex = Math.random() > 0.5 ? 1 : 0;
    const job = 1 + Math.floor(Math.random() * 3);
    Object.assign(GameParams, { nickName: GameGlobal.getRandomNickName!(sex), sex, job });
    this.#chosen(13);
  }

  #fadeBackground(): void {
    if (clock.steady() - GameParams.enterGameTime <= BACKGROUND_MS || !this.#page?.imgBg.loaded) return;
    timers.clear(this, this.#fadeBackground);
    const { mainBg } = this.#bar;
    if (!mainBg) return;
    mainBg.stopScroll();
    Tween.to(mainBg, { alpha: 0 }, FADE_MS, {
      complete: () => {
        mainBg.visible = false;
      },
    });
  }
}
