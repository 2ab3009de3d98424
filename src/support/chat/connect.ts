/*
 * Plugs the chat into the leaving chores and matters when imported.
 */
import { leavingChores, leavingMatters } from '../../users';
import { forgetChats, waitingForDealers } from './leaving';

leavingChores.plug({ dealerChat: forgetChats });
leavingMatters.plug({ waitingForDealers });
