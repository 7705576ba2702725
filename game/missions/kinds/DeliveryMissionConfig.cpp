/*
 * Builds a delivery from the way to the start, the equipment and the route, and adds rewards that
 * depend on the outcome.
 */
#include "game/missions/kinds/DeliveryMissionConfig.h"

#include "game/missions/phases/EquipEquipmentPhase.h"
#include "game/missions/phases/PlayerPhases.h"
#include "metagame/contents/ResourceContent.h"

namespace rooftop {

DESCRIBE_DERIVED(DeliveryMissionConfig, MissionConfig, IsStartPointDisabled, StartPoint, SpawnPointIndicators,
	HasDeliveryTime, DeliveryTime, DetectDistance, DisableProgressView, PathPoints, SuccessDeliveryRewards,
	FailedDeliveryRewards, DeliveryEquipment)

void DeliveryMissionConfig::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	AddWayToStart(*mission, phases);
	AddEquipment(DeliveryEquipment, phases);
	// This phase and its counterpart below enclose the route, so the player isn't InDelivery on
	// the way to the start, and doesn't stay so afterwards.
	AddPhase<SetPlayerAttributesPhaseConfig>(phases).AttributesToAdd.Add(UnitAttribute::InDelivery);
	AddRoute(*mission, phases);
	AddPhase<SetPlayerAttributesPhaseConfig>(phases).AttributesToRemove.Add(UnitAttribute::InDelivery);
}

void DeliveryMissionConfig::AddReward(bool isWon, Contents& reward) const
{
	// Appends to what is already in reward; an empty list adds nothing.
	for (const Owned<IResource>& resource : isWon ? SuccessDeliveryRewards : FailedDeliveryRewards)
		reward.push_back(std::make_shared<ResourceContent>(Owned<IResource>(resource.Share())));
}

} // namespace rooftop
