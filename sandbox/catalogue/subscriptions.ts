/*
 * Takes requests to be told when a size is back and stores one entry for each product, size and
 * e-mail address. Topics are handled one after the other: product and size are checked first, then
 * the addresses, and then the entries are written.
 */
import { badRequest } from '../errors.ts';
import { isRecord, recordIn, requiredText, wholeNumberIn } from '../input.ts';
import type { Router } from '../router.ts';
import type { SandboxContext } from '../types.ts';
import { productById } from './data/products.ts';

/** Shoppers who want to hear when a size of a product is back. */
export const registerSubscriptions = (router: Router, { store, now }: SandboxContext): void => {
  const subscriptions = store.collection('backInStock');
  router.put('/marketing/v1/subscriptions', ({ body }) => {
    const { topics } = body;
    if (!Array.isArray(topics) || topics.length === 0)
      throw badRequest('"topics" must be a list with entries.');
    for (const topic of topics) {
      if (!isRecord(topic)) throw badRequest('A topic must be a record.');
      const specification = recordIn(topic, 'specification');
      const productId = wholeNumberIn(specification, 'productId', { min: 1 });
      if (!productById(productId)) throw badRequest('There is no such product.');
      const size = requiredText(specification, 'size');
      // The whole list of addresses is checked before the first entry of this topic is written.
      for (const address of emailsOf(topic)) {
        // Product, size and address make up the key, so asking again for the same leads to the
        // same entry.
        subscriptions.put(`${productId} ${size} ${address}`, {
          productId,
          size,
          address,
          at: now().toISOString(),
        });
      }
    }
    return { customerId: body['customerId'] ?? null, topics };
  });
};

const emailsOf = ({ channels }: Record<string, unknown>): string[] => {
  if (!Array.isArray(channels) || channels.length === 0)
    throw badRequest('"channels" must be a list with entries.');
  return channels.map(channel => {
    // Whatever is not a record is treated as an empty one, so that requiredText has something to
    // look into.
    const address = requiredText(isRecord(channel) ? channel : {}, 'address');
    if (!/^\S+@\S+\.\S+$/.test(address)) throw badRequest('The e-mail address is not valid.');
    // Lower case keeps one address in two spellings from getting two keys.
    return address.toLowerCase();
  });
};
