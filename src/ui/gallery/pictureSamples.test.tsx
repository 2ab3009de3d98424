/*
 * Draws the samples of all pictures in two themes and looks for output that a native SVG renderer
 * may not take. `faultsOf` gathers the bad values of one drawing, and the test expects an empty
 * list. A second test checks how width and height are chosen.
 */
import { cleanup, render } from '@testing-library/react';
import svgpath from 'svgpath';
import { afterEach, expect, it } from 'vitest';
import { NoSharingDetails, WaitRideIcon } from '../pictures';
import { THEMES } from '../theme';
import { pictureSamples } from './pictureSamples';

afterEach(cleanup);

/** Phones end the application over a path that browsers bear with. */
function faultsOf(svg: Element): string[] {
  // A path without `d` becomes an empty text, which counts as broken below.
  const paths = [...svg.querySelectorAll('path')].map((path) => path.getAttribute('d') ?? '');
  const broken = paths.filter((path) => !path || (svgpath(path) as { err?: string }).err);
  const values = [...svg.querySelectorAll('*')].flatMap(({ attributes }) =>
    [...attributes].map(({ value }) => value),
  );
  // Catches sums with a missing number and colors that a palette lacks, since both end up as text
  // in an attribute.
  return [...broken, ...values.filter((value) => /NaN|undefined/.test(value))];
}

it.each([THEMES.AMBER, THEMES.OCEAN])('draws every picture soundly in $themeName', (theme) => {
  for (const { name, Picture, samples } of pictureSamples(theme)) {
    for (const props of samples) {
      const { container, unmount } = render(<Picture {...props} />);
      const svgs = [...container.querySelectorAll('svg')];
      // Without this, a picture that draws no SVG would pass, having no faults to list.
      expect(svgs, name).not.toHaveLength(0);
      expect(svgs.flatMap(faultsOf), name).toEqual([]);
      unmount();
    }
  }
});

it('gives a picture its own size where neither caller nor style has one', () => {
  const sizeOf = (picture: React.ReactElement) => {
    const svg = render(picture).container.querySelector('svg')!;
    return [svg.getAttribute('width'), svg.getAttribute('height')];
  };
  // The caller gives the height, and the width of 249 is the picture's own.
  expect(sizeOf(<NoSharingDetails height={90} />)).toEqual(['249', '90']);
  // A height in the style leaves the attribute out, so that the picture's own does not compete
  // with it.
  expect(sizeOf(<WaitRideIcon theme="Amber" style={{ height: '33%' }} />)).toEqual(['211', null]);
});
