/*
 * Connects the stream of game metrics to the district progressions. The consumer keeps no data of
 * its own: it asks the providers anew for each metric, and changes land in the state behind the
 * storage.
 */
#pragma once

#include "metagame/rules/metrics/IGameMetricConsumer.h"

namespace rooftop {

class IDistrictProgressionProvider;
class IDistrictProvider;
class IGameFeaturesConfiguration;
class IGameStateStorage;

// Lets what happens in open districts count there, unless the battle pass takes it.
class DistrictProgressionMetricConsumer final : public IGameMetricConsumer
{
public:
	DistrictProgressionMetricConsumer(IGameStateStorage& storage, const IDistrictProvider& districts,
		const IDistrictProgressionProvider& progressions, const IGameFeaturesConfiguration& features)
		: _storage(storage), _districts(districts), _progressions(progressions), _features(features) {}

	void ConsumeMetric(const IGameMetric& gameMetric) override;

private:
	// References to objects owned elsewhere, which must outlive the consumer.
	IGameStateStorage& _storage;
	const IDistrictProvider& _districts;
	const IDistrictProgressionProvider& _progressions;
	const IGameFeaturesConfiguration& _features;
};

} // namespace rooftop
