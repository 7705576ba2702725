#pragma once

#include "base/ids/EquipmentId.h"
#include "game/missions/kinds/MissionConfig.h"
#include "game/missions/stages/DeliveryRoute.h"
#include "metagame/resources/IResource.h"

namespace rooftop {

// The player picks something up and brings it through the city.
struct DeliveryMissionConfig : MissionConfig, DeliveryRoute
{
	List<Owned<IResource>> SuccessDeliveryRewards = Empty; // besides the regular reward
	List<Owned<IResource>> FailedDeliveryRewards = Empty;  // only in the campaign; a lost side mission pays nothing
	List<EquipmentId> DeliveryEquipment = Empty;           // that he wears from the start point on

	MissionType Type() const override { return MissionType::Delivery; }
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void AddReward(bool isWon, Contents& reward) const override;
	void Check(ContentReader& reader) const override { DeliveryRoute::Check(reader); }

	DESCRIBED(DeliveryMissionConfig)
};

} // namespace rooftop
