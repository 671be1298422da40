import { onBothPhones, startAsMember } from './phone.ts';

onBothPhones('a member is welcomed to the loyalty programme once, and buys a reward', async phone => {
  await startAsMember(phone);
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
