"""Cuts the app's fonts from their npm packages, for phones (.ttf) and browsers (.woff2).

    npm install --prefix /tmp/fonts @fontsource/figtree@5 @fontsource/newsreader@5
    pip install fonttools brotli
    python3 scripts/assets/fonts.py /tmp/fonts/node_modules/@fontsource
"""

import sys
from pathlib import Path

from fontTools.subset import Options, Subsetter
from fontTools.ttLib import TTFont

SOURCES = Path(sys.argv[1])
TARGET = Path(__file__).parents[2] / 'src/assets/fonts'
FAMILIES = {'figtree': 'Figtree', 'newsreader': 'Newsreader'}
WEIGHTS = {400: 'Regular', 700: 'Bold'}


def name_face(font, family, style, weight):
    """The packages name every weight after the lightest one; phones sort faces by these names."""
    names = {1: family, 2: style, 4: f'{family} {style}', 6: f'{family.replace(" ", "")}-{style}'}
    for name_id, text in names.items():
        font['name'].setName(text, name_id, 3, 1, 0x409)
    for name_id in (16, 17, 25):
        font['name'].removeNames(nameID=name_id)
    bold = weight == 700
    font['OS/2'].usWeightClass = weight
    font['OS/2'].fsSelection = (font['OS/2'].fsSelection & ~0x61) | (0x20 if bold else 0x40)
    font['head'].macStyle = int(bold)


for package, family in FAMILIES.items():
    for weight, style in WEIGHTS.items():
        font = TTFont(SOURCES / package / f'files/{package}-latin-{weight}-normal.woff2', recalcTimestamp=False)
        options = Options(hinting=False, layout_features=['kern', 'mark', 'mkmk', 'ccmp', 'locl'], name_IDs=['*'])
        subsetter = Subsetter(options)
        subsetter.populate(unicodes=font.getBestCmap())
        subsetter.subset(font)
        if 'STAT' in font:
            del font['STAT']
        name_face(font, family, style, weight)
        for flavor in (None, 'woff2'):
            font.flavor = flavor
            font.save(TARGET / f'{family.replace(" ", "")}-{style}.{flavor or "ttf"}', reorderTables=True)
