import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect, useImperativeHandle } from 'react';

import { sharePdf } from '@/platform/pdf';
import type { WebViewProps } from '@/platform/webView/types';
import { doLoginSuccess } from '@/session/actions';
import { MEMBER, openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import { shownPdf } from '@/testing/platform/pdf';
import { createDeferred } from '@/testing/promises';
import { findOpenScreen, press, renderScreens } from '@/testing/renderScreens';

import { MyOrdersScreen } from './MyOrdersScreen';
import { doFetchRegisteredOrderById, doFetchUserOrders } from './operations';
import { OrderDetailsScreen } from './OrderDetailsScreen';

const mockPage = { inject: jest.fn<void, [string]>(), load: () => {} };
function MockWebView({ ref, onLoad }: WebViewProps) {
  useImperativeHandle(ref, () => ({ injectJavaScript: mockPage.inject }) as never);
  useEffect(() => void (mockPage.load = onLoad!));
  return null;
}
jest.mock('@/platform/webView', () => ({ WebView: MockWebView }));

const HISTORY = 'GET /legacy/v1/orders';
const DETAILS = 'GET /legacy/v1/orders/*';
const DOCUMENTS = 'GET /account/v1/orders/*/documents';

/** At noon, so that it is the same day wherever the test runs. */
const noon = (day: number) => new Date(2022, 3, day, 12);
const makeSummary = (id: string, summary: object = {}) => ({
  id,
  createdDate: noon(15).toISOString(),
  status: 'Processing',
  ...summary,
});
const makeHistory = (...entries: object[]) => ({ body: { items: { entries } } });

const ORDER = {
  checkoutOrderId: 5,
  createdDate: noon(15).toISOString(),
  shippingAddress: { firstName: 'Robin', lastName: 'Lee', addressLine1: '1 Main St' },
  // As in some old orders.
  items: null,
  subTotalAmount: 150,
  grandTotal: 176.38,
  formattedGrandTotal: '$176.38',
};

const openOrders = (answers: Answers = {}, isMember = true) =>
  openApp(
    {
      [HISTORY]: makeHistory(makeSummary('A1')),
      [DETAILS]: { body: ORDER },
      [DOCUMENTS]: { body: [] },
      ...answers,
    },
    { isMember },
  );

const openOrder = () => renderScreens({ OrderDetailsScreen }, { orderId: 'A1' });

test('orders stand under their days, those with a number for a name first', async () => {
  openOrders({
    [HISTORY]: makeHistory(
      makeSummary('20', { status: 'OrderShipped', createdDate: `/Date(${noon(14).getTime()}+0000)/` }),
      makeSummary('A1', { status: 'Order' }),
      makeSummary('3', { status: 'Cancelled Order' }),
      makeSummary('B2', { status: 'Lost', createdDate: 'Soon' }),
    ),
  });
  await renderScreens({ MyOrdersScreen });
  await screen.findByText('ORDER #3');
  const texts = screen.getAllByText(/^Apr|^ORDER|^SHIPPED|^CANCELLED/).map(text => text.children.join(''));
  expect(texts).toEqual([
    ...['Apr 15, 2022', 'ORDER #3', 'CANCELLED', 'ORDER #A1', 'ORDER'],
    ...['Apr 14, 2022', 'ORDER #20', 'SHIPPED', 'ORDER #B2'],
  ]);
});

test('an order that was opened names its recipient in the history, in Chinese without a blank', async () => {
  const shippingAddress = { ...ORDER.shippingAddress, firstName: '美', lastName: '陈' };
  const { store } = openOrders({ [DETAILS]: { body: { ...ORDER, shippingAddress } } });
  await store.dispatch(doFetchRegisteredOrderById('A1'));
  await renderScreens({ MyOrdersScreen });
  await screen.findByText('陈美');
});

test('a history that can not be fetched is no empty one', async () => {
  const { answers } = openOrders({ [HISTORY]: { status: 400 } });
  await renderScreens({ MyOrdersScreen });
  await screen.findByText('There was an error loading your orders');
  // As of somebody who has never ordered.
  answers[HISTORY] = { body: { items: null } };
  await press('Retry');
  await screen.findByText('There are no orders to view.');
  expect(screen.queryByText('Retry')).toBeNull();
});

test('orders from before stay, under the word that no newer ones have come', async () => {
  const { store, answers } = openOrders();
  await store.dispatch(doFetchUserOrders());
  answers[HISTORY] = { status: 400 };
  await renderScreens({ MyOrdersScreen });
  await screen.findByText(/Tap to Try Again/);
  screen.getByText('ORDER #A1');

  answers[HISTORY] = makeHistory(makeSummary('B2'));
  await press(/Tap to Try Again/);
  await screen.findByText('ORDER #B2');
  expect(screen.queryByText(/Tap to Try Again/)).toBeNull();
});

test('no account sees the orders of another, whenever they are answered', async () => {
  const { store, answers } = openOrders();
  const getIds = () => Object.values(store.getState().user.orders.byId).flatMap(Object.keys);
  const fetchAll = async () => {
    await store.dispatch(doFetchUserOrders());
    await store.dispatch(doFetchRegisteredOrderById('A1'));
  };
  await fetchAll();
  expect(getIds()).toEqual(['A1', 'A1']);
  store.dispatch(doLoginSuccess({ ...MEMBER, id: 2 }));
  expect(getIds()).toEqual([]);

  let nextId = 3;
  const changeAccount = () => void store.dispatch(doLoginSuccess({ ...MEMBER, id: nextId++ }));
  answers[HISTORY] = () => (changeAccount(), makeHistory(makeSummary('A1')));
  answers[DETAILS] = () => (changeAccount(), { body: ORDER });
  await fetchAll();
  expect(getIds()).toEqual([]);
});

test('a guest whom a link has led to the orders is asked to log in', async () => {
  const { getRequests } = openOrders({}, false);
  await renderScreens({ MyOrdersScreen });
  await press('LOG IN / CREATE ACCOUNT');
  await screen.findByText('RETURNING CUSTOMERS');
  expect(getRequests(HISTORY)).toEqual([]);
});

test('the tracking page looks up the order that was chosen last, and none once it is closed', async () => {
  openOrders({ [HISTORY]: makeHistory(makeSummary('A1'), makeSummary('B2')) });
  await renderScreens({ MyOrdersScreen });
  const track = async (position: number) => {
    await act(() => jest.advanceTimersByTime(600));
    await fireEvent.press((await screen.findAllByText('TRACK ORDER'))[position]!);
    await act(() => mockPage.load());
  };
  await track(0);
  await fireEvent.press(screen.getByLabelText('close'));
  await track(1);
  await act(() => jest.advanceTimersByTime(3900));
  expect(mockPage.inject).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTime(100));
  expect(mockPage.inject.mock.calls).toEqual([[expect.stringMatching(/"B2"[^]*robin@shop\.example/)]]);
});

test('an order that cannot be had is asked for once more, and then on demand', async () => {
  const { answers, getRequests } = openOrders({ [DETAILS]: { status: 400 } });
  await openOrder();
  await screen.findByText('There was an error loading your order');
  // One more attempt follows by itself.
  await findOpenScreen();
  expect(getRequests(DETAILS)).toHaveLength(2);

  answers[DETAILS] = { body: ORDER };
  await press('Retry');
  await screen.findByText('Order Number: A1');
  expect(getRequests(DETAILS)).toHaveLength(3);
});

test('an order that was opened before shows at once, then what has changed since, and stays if that fails', async () => {
  const { store, answers } = openOrders();
  await store.dispatch(doFetchRegisteredOrderById('A1'));
  const { promise, resolve } = createDeferred();
  answers[DETAILS] = () => promise.then(() => ({ body: { ...ORDER, grandTotal: 88.19 } }));
  await openOrder();
  screen.getByText('$176.38');
  await act(async () => resolve());
  await screen.findByText('$88.19');

  await screen.unmount();
  answers[DETAILS] = { status: 400 };
  await openOrder();
  await findOpenScreen();
  screen.getByText('$88.19');
});

test.each([
  ['the history', HISTORY, makeHistory(makeSummary('A1')), { MyOrdersScreen }, 'ORDER #A1'],
  ['an order', DETAILS, { body: ORDER }, { OrderDetailsScreen }, 'Order Number: A1'],
])('%s that was opened without a network comes with it', async (_, request, answer, screens, text) => {
  const { answers } = openOrders({ [request]: 'no answer' });
  onlineManager.setOnline(false);
  await renderScreens(screens, { orderId: 'A1' });
  await screen.findByText(/There was an error/);
  answers[request] = answer;
  await act(async () => onlineManager.setOnline(true));
  await screen.findByText(text);
});

test('an invoice that fails leaves the next one alone, and is shared under a harmless name', async () => {
  const documents = [{ fileId: '../../../etc' }, {}, { fileId: 'b-2' }];
  openOrders({ [DOCUMENTS]: { body: documents } });
  await openOrder();
  await press('Invoice no.1');
  await findOpenScreen();
  const file = {
    url: expect.stringMatching(/\/orders\/A1\/documents\/\.\.%2F\.\.%2F\.\.%2Fetc$/),
    headers: { Authorization: 'Bearer token' },
  };
  expect(shownPdf.view!.file).toEqual(file);
  await act(() => shownPdf.view!.onError());
  screen.getByText(/Failed to open invoice/);

  jest.mocked(sharePdf).mockRejectedValueOnce(new Error('No answer'));
  await fireEvent.press(screen.getByTestId('invoice_modal_share_button'));
  await screen.findByText('Something went wrong. Please try again.');
  expect(sharePdf).toHaveBeenCalledWith({ file, name: 'mk_invoice_etc.pdf', title: 'Download Invoice' });

  await fireEvent.press(screen.getByLabelText('close'));
  expect(screen.queryByText('Invoice no.3')).toBeNull();
  await press('Invoice no.2');
  await findOpenScreen();
  expect(shownPdf.view!.file.url).toMatch(/\/b-2$/);
});
