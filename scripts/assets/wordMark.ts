/** The shop's name as one path that fills the given box. */
export const wordMark = (width: number, height: number) => {
  const stem = height * 0.26;
  const bar = height * 0.23;
  const gap = width * 0.025;
  const widths = [1.25, 0.28, 1, 0.88, 0.84, 1.05, 1.2];
  const unit = (width - 6 * gap) / widths.reduce((a, b) => a + b, 0);
  let x = 0;
  let d = '';
  const h = height;
  const poly = (...p: number[][]) =>
    (d += `M${p.map(([px, py]) => `${(x + (px ?? 0)).toFixed(2)} ${(py ?? 0).toFixed(2)}`).join('L')}Z`);
  widths.forEach((factor, index) => {
    const w = factor * unit;
    if (index === 0) poly([0, h], [0, 0], [stem, 0], [w / 2, h * 0.55], [w - stem, 0], [w, 0], [w, h], [w - stem, h], [w - stem, h * 0.45], [w / 2, h], [stem, h * 0.45], [stem, h]);
    if (index === 1) poly([0, 0], [w, 0], [w, h], [0, h]);
    if (index === 2) poly([0, 0], [w, 0], [w, h * 0.62], [w * 0.8, h * 0.62], [w, h], [w - stem, h], [w * 0.5, h * 0.62], [stem, h * 0.62], [stem, h], [0, h]);
    if (index === 3) poly([0, 0], [w, 0], [w, bar], [stem, bar], [stem, (h - bar) / 2], [w * 0.9, (h - bar) / 2], [w * 0.9, (h + bar) / 2], [stem, (h + bar) / 2], [stem, h - bar], [w, h - bar], [w, h], [0, h]);
    if (index === 4) poly([0, 0], [stem, 0], [stem, h - bar], [w, h - bar], [w, h], [0, h]);
    if (index === 5) poly([0, 0], [stem, 0], [stem, h * 0.4], [w - stem, 0], [w, 0], [w * 0.55, h / 2], [w, h], [w - stem, h], [stem, h * 0.6], [stem, h], [0, h]);
    if (index === 6) poly([0, h], [w / 2 - stem / 2, 0], [w / 2 + stem / 2, 0], [w, h], [w - stem, h], [w / 2, h * 0.35], [stem, h]);
    x += w + gap;
  });
  return d;
};
