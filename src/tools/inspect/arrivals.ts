import { Connection } from '#core/net/Connection';
import { fontsLoading, loader } from '#engine';
import { Cmd } from '#tables/Cmd';

/** A server that is silent for so long is not waited for. */
const PATIENCE_MS = 5000;

/** The number of the last message of each connection that is known to be answered. */
const answered = new WeakMap<Connection, string>();

export const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

const isLoading = () => loader.running > 0 || fontsLoading();
const isAsking = (link: Connection) => link.connected && link.isReady && answered.get(link) !== link.sendMsg.v;

/** The server answers in order: its sign of life comes behind all that it owes. */
function answers(link: Connection): Promise<void> {
  return new Promise(resolve => {
    const giveUp = setTimeout(done, PATIENCE_MS);
    function done(): void {
      clearTimeout(giveUp);
      link.removeSocketListener(Cmd.Idle_C, hear, link);
      resolve();
    }
    /** The heartbeat's own sign may come first. While messages wait for a frame, the link cannot tell. */
    function hear(): void {
      if (link.delayMesgList.length || !link.isWaitingOn(Cmd.Idle_S)) done();
    }
    link.addSocketListener(Cmd.Idle_C, hear, link);
    link.sendMessage({}, Cmd.Idle_S);
    answered.set(link, link.sendMsg.v);
  });
}

/** Waits for the files that load and for the answers to what was sent. It runs no frame meanwhile. */
export async function arrivals(): Promise<void> {
  const link = Connection.getInstance();
  if (isAsking(link)) await answers(link);
  while (isLoading()) await pause(2);
}
