import { CartInfoAccordion } from '@/bag/cartScreen/CartInfoAccordion';

export default { title: 'Other' };

export const InfoGroupAccordion = () => <CartInfoAccordion />;
