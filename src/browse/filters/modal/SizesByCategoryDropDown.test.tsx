import { render, screen } from '@testing-library/react-native';

import { AppProviders, openApp } from '@/testing/openApp';

import { FACET_GROUPS, knowTopCategories } from '../../testing/listing';
import { flattenFacetsGroup } from '../flattenFacetsGroup';
import type { RowsFacet } from '../types';
import { SizesByCategoryDropDown } from './SizesByCategoryDropDown';

const doNothing = () => undefined;

test('where the chosen category is not offered, the first one shows', async () => {
  openApp().store.dispatch(knowTopCategories());
  const sizes = flattenFacetsGroup({ facetGroups: FACET_GROUPS }).filter(
    ({ dynamic }) => dynamic,
  ) as RowsFacet[];
  const draw = (facets: RowsFacet[]) => (
    <SizesByCategoryDropDown
      genderOfSelectedSizeScale={1}
      indexOfSelectedBrandSizeScale={5}
      onPressSize={doNothing}
      setSizeAttributePickerVisibility={doNothing}
      sizeScalesByCategory={facets}
    />
  );
  await render(draw(sizes), { wrapper: AppProviders });
  expect(screen.getByText('Sneakers')).toBeOnTheScreen();
  expect(screen.getByText('42')).toBeOnTheScreen();
  // There is nothing to choose from.
  await screen.rerender(draw(sizes.slice(0, 1)));
  expect(screen.queryByText('Brand')).toBeNull();
});
