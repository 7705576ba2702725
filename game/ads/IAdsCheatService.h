#pragma once

namespace rooftop {

class IAdsCheatService
{
public:
	virtual ~IAdsCheatService() = default;

	// Interstitials behave as if no network had an ad.
	bool IsInterstitialNoFillEnabled = false;
};

} // namespace rooftop
