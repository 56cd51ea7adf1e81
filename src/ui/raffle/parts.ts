/*
 * Makes the raffle desk available to layouts as a named part.
 */
import { part } from '#engine';
import { RaffleDesk } from './RaffleDesk';

export const raffleDesk = part(RaffleDesk);
