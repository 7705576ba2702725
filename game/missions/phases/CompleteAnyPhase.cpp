/*
 * Enters its phases together and ends with the first that completes, leaving all the others. The
 * group is won if any phase stands at success by then.
 */
#include "game/missions/phases/CompleteAnyPhase.h"

#include "base/container/Container.h"

#include <algorithm>

namespace rooftop {

namespace {

class CompleteAnyPhase final : public PhaseGroup
{
public:
	CompleteAnyPhase(const CompleteAnyPhaseConfig& config, IPhaseFactory& factory) : PhaseGroup(config, factory) {}

	PhaseDetails Details() const override { return DetailsWithStages(); }

private:
	void Play() override
	{
		// A phase may complete while it is being entered. The state then changes, and the rest are
		// never entered.
		for (int i = 0; i < Phases().Count() && State() == MissionState::InProgress; ++i)
		{
			// Subscribed before entering, or such an immediate end would be missed.
			WhileEntered(Phases()[i].OnComplete.Subscribe([this] { End(); }));
			Phases()[i].Enter();
		}
	}

	void End()
	{
		// Only the first end counts; later ones find the state changed.
		if (State() != MissionState::InProgress)
			return;
		OnExit();
		CompletePhase(Phases().IsAny(MissionState::CompleteWithSuccess));
	}

	void OnExit() override
	{
		for (const auto& phase : Phases().Items())
			phase->Exit();
	}

	float WorkOutProgress() const override
	{
		// Shows the phase that is farthest along, not an average: 0.2 and 0.7 with an impact of 1
		// give 0.7.
		float farthest = 0;
		for (const auto& phase : Phases().Items())
			farthest = std::max(farthest, phase->Progress().Value() * phase->ImpactToProgress());
		return farthest;
	}
};

} // namespace

DESCRIBE_DERIVED(CompleteAnyPhaseConfig, PhaseGroupConfig)

std::shared_ptr<IPhase> CompleteAnyPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<CompleteAnyPhase>(*this);
}

} // namespace rooftop
