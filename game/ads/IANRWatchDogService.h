#pragma once

#include <string_view>

namespace rooftop {

// Watches that the game answers while something foreign runs in it, such as an ad.
class IANRWatchDogService
{
public:
	virtual ~IANRWatchDogService() = default;

	virtual void Start(std::string_view place) = 0;
	virtual void Stop() = 0;
};

} // namespace rooftop
