"""Cuts the Chinese font of invoices from its npm package: the characters of GB 2312, and rarer ones of names.

    npm install --prefix /tmp/fonts @expo-google-fonts/noto-sans-sc@0.4
    pip install fonttools
    python3 sandbox/pages/fonts/cut.py /tmp/fonts/node_modules/@expo-google-fonts/noto-sans-sc
"""

import sys
from pathlib import Path

from fontTools.subset import Options, Subsetter
from fontTools.ttLib import TTFont

SOURCE = Path(sys.argv[1]) / '400Regular/NotoSansSC_400Regular.ttf'
TARGET = Path(__file__).parent / 'NotoSansSC-Regular.ttf'

LATIN = ''.join(map(chr, range(0x20, 0x100)))
RARE = (
    '喆垚堃奭妧嫄嬿孖寔峣崟彧惇愔慜扆敔旂旸旻昇昉晊晞晢晧暎暐暲曈杬柊棨橦櫆沚沨泂洸浡浥淏渟湉湜湲溁滪澔濋濛炘炟烜焜燊燏'
    '燚爔牁犇玏玓玕玗玘玙玚玠玥玦玧玨玭玱玶玹珒珖珣珪珮珺珽琀琇琈琍琎琤琭琯琲瑀瑂瑄瑆瑑瑓瑔瑢瑧瑨瑱瑸璆璈璘璟璠璥璪璬璲璿瓀瓅'
    '祎禛翀芃蒨衎谞贇赟邠釭镕闿霂頔頫顗颋飏飖鹍龑龢'
)


def is_common(sign):
    """Whether GB 2312 has it: punctuation in its first row, wide forms in its third, words from its sixteenth on."""
    code = sign.encode('gb2312', 'ignore')
    return len(code) == 2 and (code[0] in (0xA1, 0xA3) or code[0] >= 0xB0)


font = TTFont(SOURCE, recalcTimestamp=False)
signs = {sign for sign in map(chr, font.getBestCmap()) if is_common(sign)} | set(LATIN + RARE)
options = Options(hinting=False, layout_features=[], glyph_names=False, notdef_outline=True)
options.drop_tables += ['BASE', 'GPOS', 'GSUB', 'STAT', 'gasp', 'vhea', 'vmtx']
subsetter = Subsetter(options)
subsetter.populate(text=''.join(signs))
subsetter.subset(font)
font.save(TARGET)
