import { MKText } from '@/components/atoms/MKText';
import { accountScreenRowTexts } from '@/localization/texts/accountScreenRowTexts';
import { IS_DEV, IS_PROD_INTERNAL, IS_STAGING } from '@/platform/build';
import { deviceInfo } from '@/platform/device';

import { SPACING } from './ShopperBlocks';

function getBuildKind() {
  if (IS_DEV) return ' - Development Build';
  if (IS_STAGING) return ' - Staging Build';
  return IS_PROD_INTERNAL ? ' - Internal Release Build' : '';
}

export const VersionLine = () => (
  <MKText
    color="gray101s"
    mVpx={SPACING}
    size={3}
    text={`${accountScreenRowTexts.version} ${deviceInfo.version}${getBuildKind()}`}
    textAlign="center"
  />
);
