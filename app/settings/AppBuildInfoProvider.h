#pragma once

#include "app/settings/IAppBuildInfoProvider.h"

namespace rooftop {

// Reads the texts "build-number" and "commit-hash" that are packed with the game. Without one of them both are "null".
class AppBuildInfoProvider final : public IAppBuildInfoProvider
{
public:
	AppBuildInfoProvider();

	const std::string& GetBuildNumber() const override { return _buildNumber; }
	const std::string& GetCommitHash() const override { return _commitHash; }

private:
	std::string _buildNumber = "null";
	std::string _commitHash = "null";
};

} // namespace rooftop
