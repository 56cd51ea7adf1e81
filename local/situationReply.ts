/*
 * Lets a plain web request list the situations and choose some for an account; `startWorld` sends
 * the reply on.
 */
import type { Situations } from './Situations';

/** "/situations" lists them, and "/situations?account=tester&choose=a,b" chooses some. Nothing for other addresses. */
export function situationReply(situations: Situations, url: URL): { status: number; text: string } | undefined {
  // `startWorld` takes undefined as a sign to go on to the files and pages.
  if (url.pathname !== '/situations') return undefined;
  const { account, choose = '' } = Object.fromEntries(url.searchParams);
  try {
    // An empty or absent `choose` becomes an empty list, because the filter drops the empty name
    // that `split` leaves.
    if (account) situations.choose(account, choose.split(',').filter(Boolean));
  } catch (fault) {
    return { status: 400, text: (fault as Error).message };
  }
  const list = [...situations.known].map(([name, { about, window }]) => ({ name, about, window }));
  return { status: 200, text: JSON.stringify(list) };
}
