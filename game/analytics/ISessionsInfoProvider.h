#pragma once

#include <cstdint>

namespace rooftop {

// How long the game was in front of the player, in milliseconds.
class ISessionsInfoProvider
{
public:
	virtual ~ISessionsInfoProvider() = default;

	virtual std::int64_t TotalGameTime() const = 0; // since its installation
	virtual std::int64_t CurrentSessionLasted() const = 0;
};

} // namespace rooftop
