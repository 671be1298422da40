import { constants } from '@/api/constants';
import { MKMarkdownText as Markdown } from '@/components/molecules/display/MKMarkdownText';

export default { title: 'Atoms' };

const TEXT = `
  Here is a normal paragraph. The nice thing with this is that you can add text as well as some [links](${constants.tenant_url})!
`;

export const MKMarkdownText = () => <Markdown style={{ padding: 20 }} text={TEXT} />;
