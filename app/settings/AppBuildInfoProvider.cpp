/*
 * Takes the build number and commit hash from the packed texts once, at construction.
 */
#include "app/settings/AppBuildInfoProvider.h"

#include "engine/assets/Assets.h"

namespace rooftop {

AppBuildInfoProvider::AppBuildInfoProvider()
{
	const std::string* buildNumber = Assets::Current().FindText("build-number");
	const std::string* commitHash = Assets::Current().FindText("commit-hash");
	// Both are looked up before either is stored, so a number never stands beside a missing hash.
	if (!buildNumber || !commitHash)
		return;
	_buildNumber = *buildNumber;
	_commitHash = *commitHash;
}

} // namespace rooftop
