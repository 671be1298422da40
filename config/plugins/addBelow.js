import plugins from 'expo/config-plugins';

/**
 * Adds lines to a source file below the first line that matches the anchor, unless they are already there. Throws if no
 * line matches: the missing code would be noticed only on a phone.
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
