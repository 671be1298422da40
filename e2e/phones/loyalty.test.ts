import { SAMPLE_MEMBER } from '../../sandbox/control/sampleData.ts';
import { onBothPhones, passSlides } from './phone.ts';

onBothPhones('a member is welcomed to the loyalty programme once, and buys a reward', async phone => {
  await phone.start();
  await passSlides(phone, 'LOG IN / CREATE ACCOUNT');
  await phone.type('Email', SAMPLE_MEMBER.email);
  await phone.type('Password', SAMPLE_MEMBER.password);
  await phone.tap('LOG IN');
  await phone.see('Home');

  await phone.start();
  await phone.tap('LEARN MORE');
  await phone.tap('REDEEM NOW, $10 Off');
  await phone.tap('Redeem Now');
  await phone.tap(/^ORBISK-.* Copy$/);
  await phone.see(/^ORBISK-.* Copied!$/);
  await phone.tap('close');
  await phone.see('Silver Member | 295 Points');

  await phone.start();
  await phone.tap('Account');
  await phone.tap('Your Vantrel Profile');
  await phone.see('Silver Member | 295 Points');
});
