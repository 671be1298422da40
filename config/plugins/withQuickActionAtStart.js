import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import plugins from 'expo/config-plugins';

import { addBelow } from './addBelow.js';

/** Forwards the action in the way in which apps without scenes receive it, which the library expects. */
const HAND_ON = `  override func scene(
    _ scene: UIScene,
    willConnectTo session: UISceneSession,
    options connectionOptions: UIScene.ConnectionOptions
  ) {
    if let action = connectionOptions.shortcutItem {
      _ = ExpoQuickActionsAppDelegate().application(
        UIApplication.shared,
        didFinishLaunchingWithOptions: [.shortcutItem: action]
      )
    }
    super.scene(scene, willConnectTo: session, options: connectionOptions)
  }`;

/**
 * Delivers the quick action that has started the iOS app. Expo's app receives it with its first scene, but the library
 * looks for it in the launch options.
 */
export default function withQuickActionAtStart(config) {
  return plugins.withDangerousMod(config, [
    'ios',
    async project => {
      const { platformProjectRoot, projectName } = project.modRequest;
      const file = join(platformProjectRoot, projectName, 'SceneDelegate.swift');
      const scene = { contents: await readFile(file, 'utf8') };
      const imports = 'internal import ExpoQuickActions\nimport UIKit';
      addBelow(scene, /^internal import Expo$/, 'quick-action-import', imports);
      addBelow(scene, /^class SceneDelegate: .*\{$/, 'quick-action', HAND_ON);
      await writeFile(file, scene.contents);
      return project;
    },
  ]);
}
