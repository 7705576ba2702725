#pragma once

#include "game/missions/IPhaseConfig.h"
#include "game/missions/phases/AbstractPhase.h"
#include "game/missions/phases/PhaseList.h"

namespace rooftop {

class IPhaseFactory;

struct PhaseGroupConfig : IPhaseConfig
{
	PhaseConfigs Phases = Empty;

	DESCRIBED(PhaseGroupConfig)
};

// A phase that consists of others.
class PhaseGroup : public AbstractPhase
{
public:
	void Complete() override;

protected:
	PhaseGroup(const PhaseGroupConfig& config, IPhaseFactory& factory)
		: AbstractPhase(config), _config(config), _factory(factory) {}

	const PhaseList& Phases() const { return _phases; }

	virtual void Play() = 0;

	// The progress of all phases together, each by its `ImpactToProgress`.
	virtual float WorkOutProgress() const;

	// For groups whose phases are stages of their own.
	PhaseDetails DetailsWithStages() const;

	Flow<> OnPrepare() final;
	void OnEnter() final;
	void OnClear() override { _phases.Clear(); }

private:
	const PhaseGroupConfig& _config;
	IPhaseFactory& _factory;
	PhaseList _phases;
};

} // namespace rooftop
