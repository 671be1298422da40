import { badRequest, notFound } from '../errors.ts';
import { isRecord, recordIn, requiredText, textIn } from '../input.ts';
import { findOrderToChange, findOwnOrder } from '../model/orders.ts';
import type { Instrument, Intent } from '../model/payments.ts';
import {
  addInstrument,
  cardRecords,
  changeInstrument,
  deleteSavedCard,
  findIntent,
  findInstrument,
  findSavedCard,
  isExpired,
  removeInstrument,
} from '../model/payments.ts';
import type { Router, SandboxRequest } from '../router.ts';
import type { SandboxContext } from '../types.ts';
import { callingMember } from './users.ts';

const METHODS = ['CreditCard', 'ApplePay', 'PayPal', 'KlarnaPayLater', 'Alipay', 'AlipayWAP'];

/** The ways to pay that hang on an order, and the saved cards of a member. */
export const registerPayments = (router: Router, context: SandboxContext): void => {
  const ownIntent = ({ caller, method }: SandboxRequest, id: string): Intent => {
    const find = method === 'GET' ? findOwnOrder : findOrderToChange;
    find(context, caller, findIntent(context, id).orderId);
    return findIntent(context, id);
  };

  router.get('/payment/v1/intents/:id/instruments', request =>
    ownIntent(request, request.params.id).instruments.map(({ instrument }) => instrument),
  );

  router.get(
    '/payment/v1/intents/:id/instruments/:instrumentId',
    request => findInstrument(ownIntent(request, request.params.id), request.params.instrumentId).instrument,
  );

  router.post('/payment/v1/intents/:id/instruments', request => {
    const intent = ownIntent(request, request.params.id);
    const { body } = request;
    const method = requiredText(body, 'method');
    if (!METHODS.includes(method)) throw badRequest('This way to pay is not known.');
    const given = {
      method,
      option: textIn(body, 'option') || method,
      payer: recordIn(body, 'payer'),
      ...amountsIn(body),
    };
    const savedCard = method === 'CreditCard' ? usableCard(context, request) : undefined;
    const instrument = addInstrument(
      context,
      intent.id,
      given,
      savedCard && { outcome: savedCard.outcome, savedCardId: savedCard.id },
    );
    return { createdAt: `/payment/v1/intents/${intent.id}/instruments/${instrument.id}` };
  });

  router.put('/payment/v1/intents/:id/instruments/:instrumentId', request => {
    const { id, instrumentId } = request.params;
    const { body, caller } = request;
    const payer = body['payer'] === undefined ? {} : { payer: recordIn(body, 'payer') };
    const keepFor = body['createToken'] === true && caller?.kind === 'member' ? caller.userId : undefined;
    changeInstrument(
      context,
      ownIntent(request, id),
      instrumentId,
      { ...payer, ...amountsIn(body) },
      keepFor,
    );
    return findInstrument(ownIntent(request, id), instrumentId).instrument;
  });

  router.delete('/payment/v1/intents/:id/instruments/:instrumentId', request => {
    removeInstrument(context, ownIntent(request, request.params.id), request.params.instrumentId);
    return { success: true };
  });

  router.get('/payment/v1/tokens', request => cardRecords(context, callingMember(context, request).id), {
    access: 'member',
  });

  router.delete(
    '/checkout/v1/payments/tokens/:id',
    request => {
      deleteSavedCard(context, callingMember(context, request).id, request.params.id);
      return { success: true };
    },
    { access: 'member' },
  );
};

/** A card is paid with by its saved record; typed cards come from the card form alone. */
const usableCard = (context: SandboxContext, { body, caller }: SandboxRequest) => {
  if (caller?.kind !== 'member') throw notFound('The saved card');
  const card = findSavedCard(context, caller.userId, requiredText(body, 'token'));
  if (isExpired(context, card)) throw badRequest('This card has expired.');
  if (card.forceCvvRequest && !/^\d{3,4}$/.test(textIn(recordIn(body, 'data'), 'cardCvv'))) {
    throw badRequest('Please enter the security code of this card.');
  }
  return card;
};

const amountsIn = ({ amounts }: Record<string, unknown>): Partial<Pick<Instrument, 'amounts'>> => {
  if (amounts === undefined) return {};
  if (!Array.isArray(amounts) || !amounts.every(isRecord)) {
    throw badRequest('"amounts" must be a list of records.');
  }
  return {
    amounts: amounts.map(({ value, classification }) => ({
      classification: String(classification ?? 'domestic'),
      value: Number(value) || 0,
      settledValue: 0,
      refundedValue: 0,
    })),
  };
};
