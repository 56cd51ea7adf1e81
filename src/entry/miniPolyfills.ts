// Runs ahead of a mini-game's code. Its platform has the language of 2020, and nothing of a page.
import 'core-js/stable/array/at';
import 'core-js/stable/object/has-own';
import 'core-js/stable/queue-microtask';
import 'core-js/stable/string/at';
import 'core-js/stable/string/replace-all';
import 'core-js/stable/url-search-params';
import { fillIn, fillInBasics } from '#platform/fillIns/fillInBasics';

fillInBasics();
fillIn(globalThis, { navigator: { userAgent: '' }, performance: { now: Date.now } });
