/*
 * Builds the plain actions that tell the store how the fetching of a product's details and of its
 * size scale goes. A request action comes before the call, and a success or failure action after
 * it. They carry the product id, so that results of several products can arrive in any order. Two
 * further actions remove some products or all of them.
 */
import type { Action } from '@/store/actions';

import type { ProductDetails } from '../model/types';
import type { SizeScaleMapping } from '../requests/products';

/**
 * The type is what tells one action from another, so these values have to differ from those of the
 * whole store; the prefix helps with that.
 */
export const GET_PRODUCT_DETAILS_REQUEST = 'PRODUCTS/GET_PRODUCT_DETAILS_REQUEST';
export const GET_PRODUCT_DETAILS_SUCCESS = 'PRODUCTS/GET_PRODUCT_DETAILS_SUCCESS';
export const GET_PRODUCT_DETAILS_FAILURE = 'PRODUCTS/GET_PRODUCT_DETAILS_FAILURE';
export const GET_PRODUCT_SIZE_SCALE_REQUEST = 'PRODUCTS/GET_PRODUCT_SIZE_SCALE_REQUEST';
export const GET_PRODUCT_SIZE_SCALE_SUCCESS = 'PRODUCTS/GET_PRODUCT_SIZE_SCALE_SUCCESS';
export const GET_PRODUCT_SIZE_SCALE_FAILURE = 'PRODUCTS/GET_PRODUCT_SIZE_SCALE_FAILURE';
/**
 * Goes with string ids, while the fetch actions carry numbers.
 */
export const FORGET_PRODUCTS = 'PRODUCTS/FORGET_PRODUCTS';
export const CLEAR_PRODUCT_STORE = 'PRODUCTS/CLEAR_PRODUCT_STORE';

export const doGetProductDetailsRequest = (productId: number): Action => ({
  type: GET_PRODUCT_DETAILS_REQUEST,
  payload: { productId },
});
/**
 * The id is the one that was asked for, passed beside the answer.
 */
export const doGetProductDetailsSuccess = (payload: { productId: number; res: ProductDetails }): Action => ({
  type: GET_PRODUCT_DETAILS_SUCCESS,
  payload,
});
/**
 * The error text stands beside the payload and not in it, so a reducer finds it on the action
 * itself.
 */
export const doGetProductDetailsFailure = ({
  productId,
  error,
}: {
  productId: number;
  error: string;
}): Action => ({
  type: GET_PRODUCT_DETAILS_FAILURE,
  payload: { productId },
  error,
});

export const doGetProductSizeScaleRequest = (productId: number): Action => ({
  type: GET_PRODUCT_SIZE_SCALE_REQUEST,
  payload: { productId },
});
/**
 * The mapping is filed under the product and not under its scale, so two products with the same
 * scale each bring their own.
 */
export const doGetProductSizeScaleSuccess = (payload: {
  productId: number;
  sizeScaleRes: SizeScaleMapping;
}): Action => ({ type: GET_PRODUCT_SIZE_SCALE_SUCCESS, payload });
export const doGetProductSizeScaleFailure = ({
  productId,
  error,
}: {
  productId: number;
  error: string;
}): Action => ({
  type: GET_PRODUCT_SIZE_SCALE_FAILURE,
  payload: { productId },
  error,
});

/** Drops everything that is kept of these products. */
export const doForgetProducts = (productIds: string[]): Action => ({
  type: FORGET_PRODUCTS,
  payload: { productIds },
});

/** Prices and texts are those of one region and language: a change of either empties the store. */
export const doClearProductStore = (): Action => ({ type: CLEAR_PRODUCT_STORE });
