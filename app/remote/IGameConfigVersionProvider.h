#pragma once

#include <string>

namespace rooftop {

class IGameConfigVersionProvider
{
public:
	virtual ~IGameConfigVersionProvider() = default;

	// Whether the studio changed the configuration from afar; known once somebody has asked for it.
	virtual bool IsRemoteVersion() const = 0;

	virtual std::string GetVersion() = 0;

	// Whether what the studio changed counts, or only what is authored, for the rest of the run.
	virtual void UseRemoteVersion(bool isUsed) = 0;
};

} // namespace rooftop
