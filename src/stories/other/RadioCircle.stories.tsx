import { StyleSheet } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import type { MKViewProps } from '@/components/atoms/MKView';
import { RadioCircle as Circle } from '@/components/molecules/rows/RadioCircle';
import type { RadioCircleProps } from '@/components/molecules/rows/RadioCircle';
import { useToggle } from '@/hooks/useToggle';
import { Colors } from '@/styles/colors';

export default { title: 'Other' };

const Row = (props: MKViewProps) => <MKView alignItems="center" flexDirection="row" mVpx={25} {...props} />;

const Check = (props: RadioCircleProps) => (
  <Circle
    {...props}
    mkImageProps={{ image: 'redCheckMark', tintColor: 'white' }}
    style={[styles.circle, props.isToggled && styles.toggled]}
  />
);

export const RadioCircle = () => {
  const [isFirstOn, toggleFirst] = useToggle();
  const [isSecondOn, toggleSecond] = useToggle();
  return (
    <MKView pHpx={20}>
      <Row>
        <Check isToggled={isFirstOn} onPress={toggleFirst} />
        <MKText flexShrink={1} text="Radio Circles are versatile little toggles" />
      </Row>
      <Row>
        <Check disabled onPress={() => {}} />
        <MKText text="They can be disabled" />
      </Row>
      <Row>
        <MKText text="Put them on their own, they can handle it" />
      </Row>
      <Row>
        <Check isToggled={isSecondOn} onPress={toggleSecond} />
      </Row>
    </MKView>
  );
};

const styles = StyleSheet.create({
  circle: { borderColor: Colors.steel, borderWidth: 1, marginRight: 30 },
  toggled: { backgroundColor: Colors.red },
});
