#pragma once

namespace rooftop {

// Asks players who enjoy the game for a review in the store.
class IRateUsService
{
public:
	virtual ~IRateUsService() = default;

	virtual bool NeedShowRateUs() const = 0;
	virtual bool DoNotBlockAds() const = 0; // nothing acts on it
	virtual void TryShowRateUs() = 0; // if it is time
};

} // namespace rooftop
