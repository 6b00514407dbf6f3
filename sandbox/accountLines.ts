/*
 * Holds the rules by which lines join and leave an account, and creates new accounts. The checks
 * change nothing: they refuse with status 400 or hand back what the caller goes on with, the
 * target line for a join and the remaining lines for a departure.
 */
import { isAdmin } from './belongings';
import { lineByNumber, linesOfAccount, personByNumber } from './model';
import type { Model } from './records/model';
import type { Account, Line } from './records/people';
import { refuse } from './refusal';
import { offersOfLine } from './transfers';

/** The largest families have so many. */
const LINES_IN_ACCOUNT = 4;

const refuseChange = (errorCode: string, errorMessage: string) =>
  refuse(400, { errorCode, errorMessage });

/**
 * Ids follow the length of the list: with 15 accounts the next is ACC-2016 with the wallet
 * WAL-2016. Taking accounts out of the list would let an id come twice.
 */
export const addAccount = (model: Model, name: string, customerId: string): Account => {
  const id = `ACC-${2001 + model.accounts.length}`;
  const wallet = { id: id.replace('ACC', 'WAL'), amount: 0, credit: 0 };
  const account = { id, name, customerId, wallet };
  model.accounts.push(account);
  return account;
};

/**
 * A line without a person counts too, since only the status "created" is left out.
 */
export const countRegisteredLines = (model: Model, accountId: string, except: Line) =>
  linesOfAccount(model, accountId).filter(
    (line) => line !== except && personByNumber(model, line.msisdn)?.status !== 'created',
  ).length;

/**
 * The newcomer itself is not counted: beside three registered lines it fits, beside four it is
 * refused.
 */
export const checkRoom = (model: Model, accountId: string, newcomer: Line) => {
  if (countRegisteredLines(model, accountId, newcomer) >= LINES_IN_ACCOUNT)
    refuseChange('ACM-E003', 'The account has as many lines as it can have');
};

/** The line of that number, once nothing speaks against another one joining its account. */
export const checkJoin = (model: Model, source: Line, targetNumber: string) => {
  const target =
    lineByNumber(model, targetNumber) ??
    refuseChange('ACM-E010', 'The number is not a Tavro number');
  // A line may name its own number; then only the room in its account is checked.
  const isOther = target !== source;
  if (isOther && target.accountId === source.accountId)
    refuseChange('ACM-E011', 'Both numbers are in the same account');
  if (isOther && personByNumber(model, targetNumber)?.status !== 'active')
    refuseChange('ACM-E002', 'The account can take no lines now');
  checkRoom(model, target.accountId, source);
  return target;
};

const linesBeside = (model: Model, line: Line) =>
  linesOfAccount(model, line.accountId).filter((other) => other !== line);

/** Whether those who stay need somebody to look after the account. */
export const leavesNoAdmin = (model: Model, line: Line, newAdmin?: string) => {
  const others = linesBeside(model, line);
  // A new admin counts only if that number is among the lines that stay.
  const canManage = (other: Line) => isAdmin(model, other) || other.msisdn === newAdmin;
  return others.length > 0 && !others.some(canManage);
};

/** Gives the lines that stay. */
export const checkLeaving = (model: Model, now: Date, line: Line, newAdmin?: string) => {
  if (offersOfLine(model, line.msisdn, now).length > 0)
    refuseChange('ACM-E014', 'The line is offered to a new owner');
  if (leavesNoAdmin(model, line, newAdmin))
    refuseChange('APIM-400', 'The account would be left without an admin');
  return linesBeside(model, line);
};
