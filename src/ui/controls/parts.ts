import { part } from '#engine';
import { ButtonPlus } from './ButtonPlus';
import { TabPlus } from './TabPlus';

export const buttonPlus = part(ButtonPlus);
export const tabPlus = part(TabPlus);
