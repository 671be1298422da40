import { useRoute } from '@react-navigation/native';

import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { HomeTabLogo } from '@/components/molecules/header/HomeTabLogo';
import { defaultHeaderLeft } from '@/components/molecules/header/NavLeft';
import { defaultHeaderRight } from '@/components/molecules/header/NavRight';

import { useRootStackSetOptions } from '../../useRootStackSetOptions';

/** "ProductDetailsScreen" reads "Product Details". */
const toTitle = (routeName: string) =>
  routeName.replace(/(Screen|StackNavigator)$/, '').replace(/(?!^)([A-Z])/g, ' $1');

const describe = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value));

export function StandInScreen() {
  const { name, params = {} } = useRoute();
  return (
    <MKContainer alignItems="center" justifyContent="center" useDefaultPadX>
      <MKText bold size={1} text={toTitle(name)} textAlign="center" />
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

const tabHeader = {
  headerTitle: () => <HomeTabLogo />,
  headerRight: defaultHeaderRight,
  headerLeft: defaultHeaderLeft ?? (() => null),
};

export function StandInTab() {
  useRootStackSetOptions(tabHeader);
  return <StandInScreen />;
}
