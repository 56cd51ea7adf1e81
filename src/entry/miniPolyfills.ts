// Runs ahead of a mini-game's code. Its platform has the language of 2020, and nothing of a page.
import 'core-js/stable/queue-microtask';
import 'core-js/stable/string/replace-all';
import 'core-js/stable/url-search-params';
import { fillIn } from '#platform/fillIns/fillIn';
import { fillInBasics } from '#platform/fillIns/fillInBasics';
import { fillInNewest } from '#platform/fillIns/fillInNewest';
import { risingClock } from '#platform/fillIns/risingClock';

fillInBasics();
fillInNewest();
fillIn(globalThis, { navigator: { userAgent: '' }, performance: { now: risingClock() } });
