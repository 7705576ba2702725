/*
 * Offers testers one page that provokes the watchdog and one that controls it. The first also
 * answers the game through IANRCheatOptions, so what testers set on the page is what the game
 * reads.
 */
#pragma once

#include "app/testing/ICheatOptions.h"
#include "game/ads/IANRCheatOptions.h"

namespace rooftop {

class IANRWatchDogConfiguration;
class IANRWatchDogService;

// Lets the phone's own thread stand still, so that the watchdog is seen to notice.
class ANRCheatOptions final : public ICheatOptions, public IANRCheatOptions
{
public:
	explicit ANRCheatOptions(const IANRWatchDogConfiguration& watchdog) : _watchdog(watchdog) {}

	void ListOptions(DebugOptions& options) override;
	bool GenerateANROnAppPause() const override { return _generatesOnPause; }
	void GenerateANR() override;

private:
	const IANRWatchDogConfiguration& _watchdog;
	// Off until a tester sets it on the page.
	bool _generatesOnPause = false;
};

class ANRWatchDogCheatOptions final : public ICheatOptions
{
public:
	explicit ANRWatchDogCheatOptions(IANRWatchDogService& watchdog) : _watchdog(watchdog) {}

	void ListOptions(DebugOptions& options) override;

private:
	IANRWatchDogService& _watchdog;
};

} // namespace rooftop
