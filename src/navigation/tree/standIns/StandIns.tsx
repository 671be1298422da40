import { useRoute } from '@react-navigation/native';

import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { createTextTable } from '@/localization/textTable';

const standInTexts = createTextTable(
  () => ({ comingSoon: 'This page is not ready yet.' }),
  () => ({ comingSoon: '此页面尚未完成。' }),
);

/** "ProductDetailsScreen" reads "Product Details". */
const toTitle = (routeName: string) =>
  routeName.replace(/(Screen|StackNavigator)$/, '').replace(/(?!^)([A-Z])/g, ' $1');

const describe = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value));

export function StandInScreen() {
  const { name, params = {} } = useRoute();
  return (
    <MKContainer alignItems="center" justifyContent="center" useDefaultPadX>
      <MKText bold size={1} text={toTitle(name)} textAlign="center" />
      <MKText color="gray101s" mTpx={8} text={standInTexts.comingSoon} textAlign="center" />
      {Object.entries(params).map(([key, value]) => (
        <MKText
          color="gray101s"
          key={key}
          mTpx={8}
          size={3}
          text={`${key}: ${describe(value)}`}
          textAlign="center"
        />
      ))}
    </MKContainer>
  );
}
