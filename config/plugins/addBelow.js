import plugins from 'expo/config-plugins';

/**
 * Adds lines to a file of code, once, below the first one that matches the anchor. Where none does it fails: a project
 * that does without would only show it on a phone.
 */
export function addBelow(file, anchor, tag, newSrc) {
  const { mergeContents } = plugins.CodeGenerator;
  file.contents = mergeContents({
    src: file.contents,
    newSrc,
    tag,
    anchor,
    offset: 1,
    comment: '//',
  }).contents;
}
