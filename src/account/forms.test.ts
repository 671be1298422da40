import { inLocale } from '@/localization/testing/inLocale';
import type * as Http from '@/platform/http';

import type * as Describing from './forms';

test.each([
  ['en', 400, 'That name is too long.', 'That name is too long.'],
  ['en', 400, '名字太长。', 'Refused'],
  ['zh', 400, '名字太长。', '名字太长。'],
  ['zh', 400, 'That name is too long.', 'Refused'],
  ['zh', 409, 'This address has an account.', '该电子邮件地址已有帐户。'],
  ['en', 500, 'Stack overflow', 'Failed'],
] as const)('in %s, the answer %i "%s" is told as "%s"', (language, status, message, told) => {
  const { describeFailure, HttpError } = inLocale({ language }, () => ({
    ...jest.requireActual<typeof Describing>('./forms'),
    ...jest.requireActual<typeof Http>('@/platform/http'),
  }));
  const response = { status, headers: {}, data: { errors: [{ message }] } };
  const refusal = new HttpError('Refused', { url: '/x', timeout: 1 }, response);
  expect(describeFailure(refusal, { refused: 'Refused', otherwise: 'Failed' })).toBe(told);
});
