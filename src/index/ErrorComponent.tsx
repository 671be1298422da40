import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { errorTexts } from '@/localization/texts/errorTexts';
import { restartApp } from '@/platform/restart';

/** Takes the place of everything when drawing has failed; it reads nothing from the store. */
export const ErrorComponent = () => (
  <MKContainer alignItems="center" justifyContent="center">
    <MKText text={errorTexts.configTitle} size={4} mBpx={16} />
    <MKButton text={errorTexts.refresh} onPress={() => void restartApp()} />
  </MKContainer>
);
