#pragma once

#include <string>

namespace rooftop {

class IGameConfigVersionProvider
{
public:
	virtual ~IGameConfigVersionProvider() = default;

	virtual bool IsRemoteVersion() const = 0; // whether the studio changed the configuration from afar
	virtual std::string GetVersion() = 0;
};

} // namespace rooftop
