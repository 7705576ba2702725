/*
 * Hands out progressions by pairing saved records with the configuration, signals and cache they
 * work with. Both public methods end in Create, so a new dependency of DistrictProgression has to
 * be passed on in that one place. The provider itself remembers nothing between calls.
 */
#pragma once

#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/game/ISignalObserver.h"

#include <memory>

namespace rooftop {

class ICampaignLevelProvider;
class IDistrictConfiguration;
class IDistrictProgressionConfigProvider;
class IDistrictProgressionConfiguration;
class IDistrictProgressionCounterFactory;
class IGameStateStorage;
struct DistrictProgressionState;
struct EntityCache;

class DistrictProgressionProvider final : public IDistrictProgressionProvider
{
public:
	DistrictProgressionProvider(IGameStateStorage& storage, const ICampaignLevelProvider& campaign,
		IDistrictProgressionCounterFactory& counters, const IDistrictProgressionConfiguration& progressions,
		const IDistrictConfiguration& districts, const IDistrictProgressionConfigProvider& configs,
		ISignalObserver& signals, EntityCache& cache)
		: _storage(storage), _campaign(campaign), _counters(counters), _progressions(progressions),
		_districts(districts), _configs(configs), _signals(signals), _cache(cache) {}

	// DistrictProgression is only declared, not defined, at this point, so callers need its own
	// header to use the results.
	std::vector<DistrictProgression> GetAllProgressions() const override;
	DistrictProgression GetProgression(DistrictId districtId) const override;

private:
	// Takes a share in the record instead of a copy, so changes made through the result reach the
	// saved state.
	DistrictProgression Create(std::shared_ptr<DistrictProgressionState> state) const;

	// Passed on to each progression that is made, so these objects must outlive the progressions
	// as well as the provider.
	IGameStateStorage& _storage;
	const ICampaignLevelProvider& _campaign;
	IDistrictProgressionCounterFactory& _counters;
	const IDistrictProgressionConfiguration& _progressions;
	const IDistrictConfiguration& _districts;
	const IDistrictProgressionConfigProvider& _configs;
	ISignalObserver& _signals;
	EntityCache& _cache;
};

} // namespace rooftop
