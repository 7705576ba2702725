#pragma once

namespace rooftop {

class IAdsCheatService
{
public:
	virtual ~IAdsCheatService() = default;

	// As on a day on which no network has an ad.
	bool IsInterstitialNoFillEnabled = false;
};

} // namespace rooftop
