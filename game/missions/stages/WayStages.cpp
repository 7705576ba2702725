/*
 * Adds the phases for a delivery, for a way to a point and for a pause. The delivery is built from
 * its own fields, in two parts. The other two stages each pass on one authored config, and their
 * `Check` reports it if it is missing.
 */
#include "game/missions/stages/WayStages.h"

#include "base/records/ContentReader.h"
#include "game/missions/IMissionInfo.h"

namespace rooftop {

DESCRIBE_DERIVED(DeliveryStage, BaseStage, IsStartPointDisabled, StartPoint, SpawnPointIndicators, HasDeliveryTime,
	DeliveryTime, DetectDistance, DisableProgressView, PathPoints)
DESCRIBE_DERIVED(ReachPointStage, IStage, ReachPointConfig)
DESCRIBE_DERIVED(DelayStage, IStage, DelayConfig)

void DeliveryStage::AddPhasesInternal(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	// The way to the start goes into the list ahead of the route, since the route begins where
	// that way ends.
	AddWayToStart(*mission, phases);
	AddRoute(*mission, phases);
}

// Both lists must name the same attribute: one that is only added would stay after the delivery.
List<UnitAttribute> DeliveryStage::GetAttributesToAddOnStartStage() const { return {UnitAttribute::InDelivery}; }
List<UnitAttribute> DeliveryStage::GetAttributesToRemoveOnFinishStage() const { return {UnitAttribute::InDelivery}; }

void ReachPointStage::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	AddWayTo(*ReachPointConfig, *mission, phases);
}

void ReachPointStage::Check(ContentReader& reader) const
{
	if (!ReachPointConfig)
		reader.AddError(ReachPointConfig, "What is to be reached?");
}

void DelayStage::AddPhases(const std::shared_ptr<const IMissionInfo>&, PhaseConfigs& phases) const
{
	AddPhase(phases, DelayConfig);
}

void DelayStage::Check(ContentReader& reader) const
{
	if (!DelayConfig)
		reader.AddError(DelayConfig, "How long is it to last?");
}

} // namespace rooftop
