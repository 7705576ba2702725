/*
 * Prepares the saved districts for the rules that read them, since the providers throw for a
 * district without a record. Progressions must be refreshed before their counters, because
 * counters are reached through saved progressions.
 */
#pragma once

#include "metagame/rules/districts/IDistrictService.h"

namespace rooftop {

class IDistrictConfiguration;
class IDistrictProgressionProvider;
class IGameStateStorage;

class DistrictService final : public IDistrictService
{
public:
	DistrictService(IGameStateStorage& storage, const IDistrictConfiguration& configuration,
		const IDistrictProgressionProvider& progressions)
		: _storage(storage), _configuration(configuration), _progressions(progressions) {}

	void RefreshDistricts() override;
	void RefreshProgressions() override;
	void RefreshProgressionCounters() override;

private:
	IGameStateStorage& _storage;
	const IDistrictConfiguration& _configuration;
	const IDistrictProgressionProvider& _progressions;
};

} // namespace rooftop
