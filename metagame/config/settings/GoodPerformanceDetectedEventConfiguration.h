/*
 * Answers with the thresholds of the good performance event, read afresh from the analytics part
 * of the game configuration at each call.
 */
#pragma once

#include "metagame/config/settings/AnalyticsConfig.h"
#include "metagame/config/settings/IGoodPerformanceDetectedEventConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class GoodPerformanceDetectedEventConfiguration final : public IGoodPerformanceDetectedEventConfiguration
{
public:
	explicit GoodPerformanceDetectedEventConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	// The interface and the record spell these names differently, so the getters translate between
	// them.
	int CampaignLevel() const override { return Config().CampignLevel; }
	int SlowFrameRatioMax() const override { return Config().SlowFramRatioMax; }

private:
	const GoodPerformanceDetectedEventConfig& Config() const;

	IGameConfigProvider& _provider;
};

} // namespace rooftop
