/*
 * Declares the service behind the update request. Callers ask CanShow, and call OnShow once the
 * request is on screen, for that is what starts the cooldown. The collaborators are held by
 * reference and must outlive it.
 */
#pragma once

#include "base/Version.h"
#include "metagame/rules/settings/IForceUpdateService.h"

namespace rooftop {

class ICampaignLevelProvider;
class IDateTimeProvider;
class IForceUpdateConfiguration;
class IGameStateStorage;

class ForceUpdateService final : public IForceUpdateService
{
public:
	ForceUpdateService(IGameStateStorage& storage, const ICampaignLevelProvider& campaign,
		const IForceUpdateConfiguration& configuration, const IDateTimeProvider& clock)
		: _storage(storage), _campaign(campaign), _configuration(configuration), _clock(clock) {}

	bool CanSkip() const override;
	bool CanShow() const override;
	void OnShow() override;

private:
	// False as well when the required version can't be read.
	bool IsOutdated(const Version& installed) const;

	IGameStateStorage& _storage;
	const ICampaignLevelProvider& _campaign;
	const IForceUpdateConfiguration& _configuration;
	const IDateTimeProvider& _clock;
};

} // namespace rooftop
