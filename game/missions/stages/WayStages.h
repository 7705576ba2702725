#pragma once

#include "game/missions/phases/DelayPhase.h"
#include "game/missions/stages/BaseStage.h"
#include "game/missions/stages/DeliveryRoute.h"

namespace rooftop {

// The player brings something through the city.
struct DeliveryStage : BaseStage, DeliveryRoute
{
	void Check(ContentReader& reader) const override { DeliveryRoute::Check(reader); }

	DESCRIBED(DeliveryStage)

protected:
	void AddPhasesInternal(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	List<UnitAttribute> GetAttributesToAddOnStartStage() const override;
	List<UnitAttribute> GetAttributesToRemoveOnFinishStage() const override;
};

// The player has to get somewhere: without a `TargetPoint` to where the mission stands.
struct ReachPointStage : IStage
{
	Owned<ReachPointPhaseConfig> ReachPointConfig;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override;

	DESCRIBED(ReachPointStage)
};

// Nothing happens for a while.
struct DelayStage : IStage
{
	Owned<DelayPhaseConfig> DelayConfig;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override;

	DESCRIBED(DelayStage)
};

} // namespace rooftop
