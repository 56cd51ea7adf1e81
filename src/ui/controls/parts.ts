/*
 * Makes layout parts of the control classes by the engine's part function, one constant for each
 * class.
 */
import { part } from '#engine';
import { ButtonPlus } from './ButtonPlus';
import { GoalBar } from './GoalBar';
import { PriceButton } from './PriceButton';
import { TabPlus } from './TabPlus';

export const buttonPlus = part(ButtonPlus);
export const tabPlus = part(TabPlus);
export const goalBar = part(GoalBar);
export const priceButton = part(PriceButton);
