#pragma once

#include <functional>

namespace rooftop {

// Asks players to rate the game.
class IReviewService
{
public:
	virtual ~IReviewService() = default;

	// The callback, if any, hears whether the dialog can be shown; without a network nobody hears anything.
	virtual void Request(std::function<void(bool isReady)> requestResult) = 0;
};

} // namespace rooftop
