import plugins from 'expo/config-plugins';

/**
 * Lets Xcode ask for the team when the settings name none. OneSignal's plugin, which comes later in the list but runs
 * first, has written "undefined" as the team.
 */
export default function withOptionalTeam(config) {
  return plugins.withXcodeProject(config, project => {
    if (config.ios.appleTeamId) return project;
    plugins.IOSConfig.DevelopmentTeam.updateDevelopmentTeamForPbxproj(project.modResults);
    const { TargetAttributes } = project.modResults.getFirstProject().firstProject.attributes;
    for (const target of Object.values(TargetAttributes)) delete target.DevelopmentTeam;
    return project;
  });
}
