#pragma once

#include "base/events/Subscription.h"
#include "game/ads/IANRWatchDogService.h"

#include <atomic>

namespace rooftop {

class IANRCheatOptions;
class IANRWatchDogConfiguration;

// Works only on phones with little memory, where the game stands still most.
class ANRWatchDogService final : public IANRWatchDogService
{
public:
	ANRWatchDogService(const IANRWatchDogConfiguration& configuration, IANRCheatOptions& cheats);

	void Start(std::string_view place) override;
	void Stop() override;

private:
	bool IsEnabled() const;

	const IANRWatchDogConfiguration& _configuration;
	std::atomic<bool> _killsApp = false; // read while the main thread stands still
	Subscription _notResponding;
	Subscription _paused;
	Subscription _resumed;
};

} // namespace rooftop
