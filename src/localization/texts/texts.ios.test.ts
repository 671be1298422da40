import { authLocationTexts } from './authLocationTexts';
import { commonTexts } from './commonTexts';
import { shopPDPTexts } from './shopPDPTexts';

test('names things as an iPhone does', () => {
  expect(authLocationTexts.body).toContain('or "Don’t Allow" to skip');
  expect(commonTexts.supportedMethods).toEqual(['apple-pay']);
  expect([shopPDPTexts.select, shopPDPTexts.outOfStock]).toEqual(['Select', 'Out of Stock']);
});
