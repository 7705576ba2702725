/*
 * Declares the tracker of the first session's play time, which also lets the interval be replaced
 * while running.
 */
#pragma once

#include "engine/flow/Flows.h"
#include "game/analytics/IFirstSessionPlayTimeProvider.h"
#include "metagame/rules/game/INeedInitialize.h"

namespace rooftop {

class IGameConfigProvider;

class FirstSessionPlayTimeTracker final : public IFirstSessionPlayTimeProvider,
	public IFirstSessionPlayTimeTrackerCheat, public INeedInitialize
{
public:
	explicit FirstSessionPlayTimeTracker(IGameConfigProvider& configs) : _configs(configs) {}

	Duration Get() const override;
	int DesiredIntervalSeconds() const override { return _desiredInterval; }
	void SetFirstSessionPlayTime(int seconds) override;

	void Initialize() override;

private:
	Flow<> Wait();

	IGameConfigProvider& _configs;
	// In seconds; zero until Initialize or SetFirstSessionPlayTime sets it. Wait reads it again
	// after waiting.
	int _desiredInterval = 0;
	Flows _flows;
};

} // namespace rooftop
