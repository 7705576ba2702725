#pragma once

#include "metagame/rules/metrics/IGameMetricConsumer.h"

namespace rooftop {

class IBattlePassProvider;
class IGameFeaturesConfiguration;
class IGameStateStorage;

// Lets what happens count for the battle pass, once it is unlocked.
class BattlePassMetricConsumer final : public IGameMetricConsumer
{
public:
	BattlePassMetricConsumer(IGameStateStorage& storage, const IBattlePassProvider& pass,
		const IGameFeaturesConfiguration& features)
		: _storage(storage), _pass(pass), _features(features) {}

	void ConsumeMetric(const IGameMetric& gameMetric) override;

private:
	IGameStateStorage& _storage;
	const IBattlePassProvider& _pass;
	const IGameFeaturesConfiguration& _features;
};

} // namespace rooftop
