// The first script of the set for older browsers.
import 'core-js/stable';
import { fillInBasics } from '#platform/fillIns/fillInBasics';
import { fillInPage } from '#platform/fillIns/fillInPage';

fillInPage();
fillInBasics();
