import { randomUUID } from 'node:crypto';

import { badRequest, notFound } from '../errors.ts';
import type { SandboxContext } from '../types.ts';

/** What charging a card leads to. The card form derives it from the test card's number. */
export type CardOutcome = 'paid' | 'declined' | 'bankPage';

export interface Instrument {
  id: string;
  method: string;
  option: string;
  status: 'Created';
  amounts: { classification: string; value: number; settledValue: number; refundedValue: number }[];
  payer: Record<string, unknown>;
  data: CardData | Record<string, never>;
  installments: { quantity: number };
  shopperInteraction: 'Ecommerce';
}

export interface CardData {
  cardHolderName: string;
  cardFirstDigits: string;
  cardLastDigits: string;
  cardExpiryMonth: number;
  cardExpiryYear: number;
}

/** An instrument with what the platform keeps to itself. */
export interface KeptInstrument {
  instrument: Instrument;
  outcome: CardOutcome;
  /** The saved card that it was made of. */
  savedCardId?: string;
  /** The member on whose account a typed card is kept once it has paid. */
  keepFor?: number;
}

export interface Intent {
  id: string;
  orderId: number;
  /** The latest one pays. */
  instruments: KeptInstrument[];
}

export interface SavedCard {
  id: string;
  userId: number;
  /** "VISA", "MC", "AMEX" … */
  paymentOption: string;
  cardLast4Numbers: string;
  expiryMonth: number;
  expiryYear: number;
  usedDate: string;
  forceCvvRequest: boolean;
  outcome: CardOutcome;
}

const intents = ({ store }: SandboxContext) => store.collection<Intent>('intents');
const savedCards = ({ store }: SandboxContext) => store.collection<SavedCard>('savedCards');

export const createIntent = (context: SandboxContext, orderId: number, id: string = randomUUID()): string => {
  intents(context).put(id, { id, orderId, instruments: [] });
  return id;
};

export const restoreIntent = (context: SandboxContext, intent: Intent): void => {
  intents(context).put(intent.id, intent);
};

export const findIntent = (context: SandboxContext, id: string): Intent => {
  const intent = intents(context).get(id);
  if (!intent) throw notFound('The payment intent');
  return intent;
};

export const findInstrument = (intent: Intent, id: string): KeptInstrument => {
  const kept = intent.instruments.find(({ instrument }) => instrument.id === id);
  if (!kept) throw notFound('The payment instrument');
  return kept;
};

export const addInstrument = (
  context: SandboxContext,
  intentId: string,
  given: Partial<Instrument> & Pick<Instrument, 'method'>,
  { outcome = 'paid', savedCardId }: { outcome?: CardOutcome; savedCardId?: string } = {},
): Instrument => {
  const intent = findIntent(context, intentId);
  const instrument: Instrument = {
    option: '',
    amounts: [],
    payer: {},
    data: {},
    ...given,
    id: randomUUID(),
    status: 'Created',
    installments: { quantity: 0 },
    shopperInteraction: 'Ecommerce',
  };
  intent.instruments.push({ instrument, outcome, ...(savedCardId && { savedCardId }) });
  intents(context).put(intent.id, intent);
  return instrument;
};

export const changeInstrument = (
  context: SandboxContext,
  intent: Intent,
  id: string,
  change: Partial<Pick<Instrument, 'payer' | 'amounts'>>,
  keepFor?: number,
): void => {
  const kept = findInstrument(intent, id);
  Object.assign(kept.instrument, change);
  kept.keepFor = keepFor;
  intents(context).put(intent.id, intent);
};

export const removeInstrument = (context: SandboxContext, intent: Intent, id: string): void => {
  const { instrument } = findInstrument(intent, id);
  const instruments = intent.instruments.filter(kept => kept.instrument !== instrument);
  intents(context).put(intent.id, { ...intent, instruments });
};

const IDENTITY = ['userId', 'paymentOption', 'cardLast4Numbers', 'expiryMonth', 'expiryYear'] as const;

/** A card that has paid: a saved one was used, a typed one is kept where its owner asked for it. */
export const noteUsedCard = (context: SandboxContext, { instrument, ...kept }: KeptInstrument): void => {
  const { data, option } = instrument;
  if (kept.savedCardId) markCardUsed(context, kept.savedCardId);
  if (kept.keepFor === undefined || !('cardLastDigits' in data)) return;
  const card = {
    userId: kept.keepFor,
    paymentOption: option,
    cardLast4Numbers: data.cardLastDigits,
    expiryMonth: data.cardExpiryMonth,
    expiryYear: data.cardExpiryYear,
  };
  const known = savedCards(context)
    .all()
    .find(saved => IDENTITY.every(field => saved[field] === card[field]));
  if (known) markCardUsed(context, known.id);
  else saveCard(context, card.userId, { ...card, forceCvvRequest: false, outcome: kept.outcome });
};

export const saveCard = (
  context: SandboxContext,
  userId: number,
  card: Omit<SavedCard, 'id' | 'userId' | 'usedDate'> & { usedDate?: string },
): SavedCard => {
  const id = randomUUID();
  return savedCards(context).put(id, { usedDate: context.now().toISOString(), ...card, id, userId });
};

export const findSavedCard = (context: SandboxContext, userId: number, id: string): SavedCard => {
  const card = savedCards(context).get(id);
  if (card?.userId !== userId) throw badRequest('This saved card does not exist.');
  return card;
};

const markCardUsed = (context: SandboxContext, id: string): void => {
  const card = savedCards(context).get(id);
  if (card) savedCards(context).put(id, { ...card, usedDate: context.now().toISOString() });
};

export const deleteSavedCard = (context: SandboxContext, userId: number, id: string): void => {
  if (savedCards(context).get(id)?.userId !== userId) throw notFound('The saved card');
  savedCards(context).delete(id);
};

/** A card is good until the last day of its month. */
export const isExpired = (
  context: SandboxContext,
  { expiryYear, expiryMonth }: Pick<SavedCard, 'expiryYear' | 'expiryMonth'>,
): boolean => context.now().getTime() >= Date.UTC(expiryYear, expiryMonth);

/** The saved cards as the platform tells them. */
export const cardRecords = (context: SandboxContext, userId: number) =>
  savedCards(context)
    .all()
    .filter(card => card.userId === userId)
    .map(({ outcome: _outcome, userId: _userId, ...card }) => ({
      ...card,
      tokenExpired: isExpired(context, card),
    }));
