#pragma once

#include <string>

namespace rooftop {

// Which build is running, for the settings popup.
class IAppBuildInfoProvider
{
public:
	virtual ~IAppBuildInfoProvider() = default;

	virtual const std::string& GetBuildNumber() const = 0;
	virtual const std::string& GetCommitHash() const = 0;
};

} // namespace rooftop
