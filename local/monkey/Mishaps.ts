import { clock } from '#engine';
import { GameParams } from '#launch/GameParams';
import { GuideManager } from '#modules/guide/GuideManager';
import type { Chance } from '../Chance';
import { DAY, HOUR, MINUTE, SECOND } from '../Clock';
import type { Situation } from '../Feature';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { FORCED_GUIDE } from './forcedGuide';
import type { Network } from './Network';

const ADULT = 1;
/** Without an answer to these there is no game. */
const ENTRANCE = /^(Idle|Login|Create|Reload|EnterScene)_S$/;
/** They only ask how things stand, so the server may say it again at any time. */
const QUESTION = /(Main|Info|List|Data|Rank|Ranking|Log|Query|Label)_S$/;

type Strikes = Record<string, () => unknown>;

/** All that happens to a player without his doing: to link, files, clock and device, and by the server's will. */
export class Mishaps {
  /** What the server may send at any moment. */
  readonly #pushes: readonly [name: string, situation: Situation][];
  /** What has been asked, by name. */
  readonly #questions = new Map<string, object>();
  #refusals = 0;

  constructor(
    private readonly chance: Chance,
    private readonly network: Network,
    private readonly game: GameServer,
    private readonly note: (deed: string) => void,
  ) {
    this.#pushes = [...game.situations.known].filter(
      ([, { role, launch, arrange, push }]) => push && !role && !launch && !arrange,
    );
    game.link.onRequest = (name, request, player) => this.#heard(name, request, player);
  }

  /** A player who is not in the game hears nothing of the server. */
  async strike(player: Player | undefined): Promise<void> {
    const strikes = { ...this.#ofHost(), ...(player && this.#ofServer(player)) };
    const [name, strike] = this.chance.pick(Object.entries(strikes));
    this.note(name);
    await strike();
  }

  end(): void {
    this.#refusals = 0;
    this.network.recover();
  }

  /** To be called when the page has been loaded anew: it knows the replies only to what it asks itself. */
  forget(): void {
    this.#questions.clear();
  }

  #ofHost(): Strikes {
    const { chance, network } = this;
    const ms = chance.pick([3, 9, 20]) * SECOND;
    const end = clock.steady() + ms;
    return {
      'the link is cut': () => this.#cut(false),
      'the link is cut and the session lost': () => this.#cut(true),
      [`the link is silent for ${ms} ms`]: () => (network.silentUntil = end),
      [`files are lost for ${ms} ms`]: () => (network.filesLostUntil = end),
      [`the device sleeps for ${ms} ms`]: () => network.pass(ms, ms),
      [`the player waits for ${ms} ms`]: () => network.pass(ms, 100),
    };
  }

  #ofServer(player: Player): Strikes {
    const { chance, game } = this;
    const jump = chance.pick([10 * MINUTE, 3 * HOUR, DAY, DAY, 4 * DAY]);
    const refusals = chance.pick([1, 1, 3, 10]);
    const [news, { push }] = chance.pick(this.#pushes);
    const reason = chance.between(1, 6);
    const strikes: Strikes = {
      [`the clock jumps by ${jump / MINUTE} minutes`]: () => player.clock.advance(jump),
      [`the server refuses the next ${refusals} requests`]: () => (this.#refusals = refusals),
      [`the server sends ${news}`]: () => game.attempt(player, news, () => push!(player)),
      [`the server puts the player out for reason ${reason}`]: () => this.#putOut(player, reason),
      [`a forced guide begins`]: () => GuideManager.getInstance().testGuide(FORCED_GUIDE),
    };
    if (GameParams.fcm !== ADULT) {
      const status = chance.between(1, 5);
      strikes[`the server reminds a minor of the time (${status})`] = () =>
        player.send('FcmChangeStatus_C', { status, args: 'https://example.org/real-name' });
    }
    if (this.#questions.size) {
      const [name, request] = chance.pick([...this.#questions]);
      strikes[`the server answers ${name} unasked`] = () => this.#answer(player, name, request);
    }
    return strikes;
  }

  #heard(name: string, request: object, player: Player): void {
    if (QUESTION.test(name)) this.#questions.set(name, request);
    if (!this.#refusals || ENTRANCE.test(name)) return;
    this.#refusals--;
    player.refuse('服务器繁忙，请稍后再试');
  }

  #answer(player: Player, name: string, request: object): void {
    for (const { answers } of this.game.features) {
      const answer = (answers as Record<string, ((player: Player, request: object) => void) | undefined>)?.[name];
      if (answer) this.game.attempt(player, name, () => answer(player, request));
    }
  }

  #putOut(player: Player, type: number): void {
    player.send('OfflineEvent', { type });
    player.logOut();
  }

  #cut(losesSession: boolean): void {
    this.game.link.refuseReload = losesSession;
    this.network.cut();
  }
}
