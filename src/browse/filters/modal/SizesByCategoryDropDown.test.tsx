import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { openApp } from '@/testing/openApp';

import { FACET_GROUPS, knowTopCategories } from '../../testing/listing';
import { flattenFacetsGroup } from '../flattenFacetsGroup';
import type { RowsFacet } from '../types';
import { SizesByCategoryDropDown } from './SizesByCategoryDropDown';

const doNothing = () => undefined;

test('where the chosen category is not offered, the first one shows', async () => {
  const { store } = openApp();
  store.dispatch(knowTopCategories());
  const sizes = flattenFacetsGroup({ facetGroups: FACET_GROUPS }).filter(
    ({ dynamic }) => dynamic,
  ) as RowsFacet[];
  const draw = (facets: RowsFacet[]) => (
    <Provider store={store}>
      <SizesByCategoryDropDown
        genderOfSelectedSizeScale={1}
        indexOfSelectedBrandSizeScale={5}
        onPressSize={doNothing}
        setSizeAttributePickerVisibility={doNothing}
        sizeScalesByCategory={facets}
      />
    </Provider>
  );
  await render(draw(sizes));
  expect(screen.getByText('Sneakers')).toBeOnTheScreen();
  expect(screen.getByText('42')).toBeOnTheScreen();
  // There is nothing to choose from.
  await screen.rerender(draw(sizes.slice(0, 1)));
  expect(screen.queryByText('Brand')).toBeNull();
});
