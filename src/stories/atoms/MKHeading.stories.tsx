import { MKHeading as Heading } from '@/components/atoms/MKHeading';
import { MKHeadingTitle } from '@/components/atoms/MKHeadingTitle';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';

export default { title: 'Atoms' };

export const MKHeading = () => (
  <>
    <MKView pAllpx={20}>
      <Heading>The Latest in Footwear</Heading>
    </MKView>
    <MKView pAllpx={20}>
      <Heading>
        {'The Latest in Footwear '}
        {'With love from NY'}
      </Heading>
    </MKView>
    <MKView pAllpx={20}>
      <Heading>
        <MKView flexDirection="row" justifyContent="space-between">
          <MKHeadingTitle>Special Section of Love</MKHeadingTitle>
          <MKText text="💙" />
        </MKView>
      </Heading>
    </MKView>
    <MKView pAllpx={20}>
      <Heading>
        <MKView alignItems="flex-end">
          <MKHeadingTitle>Now I'm over here</MKHeadingTitle>
        </MKView>
      </Heading>
    </MKView>
  </>
);
