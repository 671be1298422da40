import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';

import type { WebViewProps } from '@/platform/webView/types';
import { MEMBER } from '@/testing/openApp';

import { openCheckout } from '../testing/openCheckout';
import { CardPage } from './CardPage';
import type { CardPageHandle } from './CardPage';
import { makePaymentGatewayUrl } from './cardPageProtocol';
import { getPayerFromPatchedCheckout } from './instruments';
import { postCheckout } from './orderRequests';

let mockPage: WebViewProps;
const mockInject = jest.fn();
jest.mock('@/platform/webView', () => ({
  WebView: function WebView(props: WebViewProps) {
    mockPage = props;
    jest.requireActual('react').useImperativeHandle(props.ref, () => ({ injectJavaScript: mockInject }), []);
    return null;
  },
}));

const PUT = 'PUT /payment/v1/intents/intent-100/instruments/*';

async function openCardPage() {
  const answers = {
    [PUT]: { body: {} },
    'GET /payment/v1/intents/*/instruments': { body: ['a', 'b'].map(id => ({ id, method: 'CreditCard' })) },
  };
  const app = openCheckout({ answers });
  const checkout = await postCheckout({ bagIdOrItemList: MEMBER.bagId });
  const ref = createRef<CardPageHandle>();
  const onStateChange = jest.fn();
  const onCardAdded = jest.fn();
  const onFailure = jest.fn();
  await render(
    <CardPage
      checkout={checkout}
      createToken
      onCardAdded={onCardAdded}
      onFailure={onFailure}
      onStateChange={onStateChange}
      payer={getPayerFromPatchedCheckout({ userId: 1, patchedCheckout: checkout, billingEmail: 'a@b.cd' })}
      ref={ref}
    />,
  );
  await act(() => mockPage.onLoad!());

  const url = makePaymentGatewayUrl('intent-100');
  const tell = (message: object) =>
    act(() =>
      mockPage.onMessage!({
        nativeEvent: { url, data: JSON.stringify({ source: 'payment-gateway', ...message }) },
      }),
    );
  return {
    ...app,
    onCardAdded,
    onFailure,
    getState: () => onStateChange.mock.lastCall![0],
    submit: () => act(() => ref.current!.submit()),
    fillIn: (isFormValid = true) => tell({ operation: 'validation', isFormValid }),
    addCard: (id: string) =>
      tell({
        operation: 'add-creditCard-instrument',
        payload: { info: { status: 1 }, data: { paymentData: `{"createdAt":"/instruments/${id}"}` } },
      }),
    refuseCard: () => tell({ operation: 'add-creditCard-instrument', payload: { info: 'Declined' } }),
  };
}

test('of two cards from two presses the first pays, for what the order costs', async () => {
  const { getState, fillIn, submit, addCard, getRequests, onCardAdded } = await openCardPage();
  expect(getState()).toBe('incomplete');
  await fillIn();
  expect(getState()).toBe('complete');
  await submit();
  await fillIn();
  expect(getState()).toBe('adding');
  expect(mockInject.mock.lastCall![0]).toContain('add-creditCard-instrument');

  await addCard('a');
  await addCard('b');
  await waitFor(() => expect(onCardAdded).toHaveBeenCalled());
  expect(onCardAdded.mock.calls).toEqual([[{ id: 'a', method: 'CreditCard', option: '', amounts: [] }]]);
  const changes = getRequests(PUT);
  expect(changes.map(({ path }) => path.at(-1))).toEqual(['a']);
  expect(changes[0]!.body).toMatchObject({
    amounts: [{ value: 150, classification: 'domestic' }],
    createToken: true,
  });
});

test('a card that the bank refuses, and one that the platform does not take, can be tried again', async () => {
  const { answers, getState, fillIn, submit, refuseCard, addCard, onFailure, onCardAdded } =
    await openCardPage();
  await fillIn();
  await submit();
  await fillIn(false);
  await refuseCard();
  expect(getState()).toBe('incomplete');
  await fillIn();
  expect(getState()).toBe('complete');
  // The page itself says why.
  expect(onFailure).not.toHaveBeenCalled();

  const healthy = answers[PUT]!;
  answers[PUT] = { status: 500 };
  await addCard('a');
  await waitFor(() => expect(onFailure).toHaveBeenCalled());
  expect(getState()).toBe('complete');

  answers[PUT] = healthy;
  await addCard('b');
  await waitFor(() => expect(onCardAdded).toHaveBeenCalled());
});

test('a form that the system has renewed is empty, so there is nothing to send, and nothing on its way', async () => {
  const { getState, fillIn, submit } = await openCardPage();
  for (const next of [fillIn, submit]) {
    await next();
    await act(() => mockPage.onLoad!());
    expect(getState()).toBe('incomplete');
  }
});

test('a page that does not load says so, and is loaded again, also when the network is back', async () => {
  const { getState } = await openCardPage();
  const fail = () =>
    act(() =>
      mockPage.onHttpError!({ nativeEvent: { url: '', statusCode: 503, description: 'Unavailable' } }),
    );
  await fail();
  expect(getState()).toBe('failed');
  await screen.findByText('Unable to add credit card. Please try again.');
  await fireEvent.press(screen.getByText('Refresh'));
  expect(getState()).toBe('loading');

  onlineManager.setOnline(false);
  await fail();
  await act(async () => onlineManager.setOnline(true));
  expect(getState()).toBe('loading');
});
