#pragma once

#include "base/ids/GameObjectAssetId.h"
#include "game/missions/IPhaseConfig.h"
#include "game/missions/IndicatorType.h"
#include "game/missions/SpawnPointId.h"
#include "game/missions/phases/PhaseActions.h"
#include "metagame/core/MissionFamily.h"
#include "metagame/core/MissionType.h"

namespace rooftop {

class Collider;
class IMissionInfo;

// Something that stands at a place for a while, such as a ring of light.
struct GameObjectTransformConfig
{
	rooftop::GameObjectAssetId GameObjectAssetId;
	bool HideOnClose = false; // the reverse of its name: if true, it stays until the mission is over

	DESCRIBED(GameObjectTransformConfig)
};

// The player has to get somewhere.
struct ReachPointPhaseConfig : IPhaseConfig
{
	SpawnPointId TargetPoint;
	float DetectDistance = 0; // metres, at least 2
	List<GameObjectTransformConfig> SpawnPointIndicators = Empty;
	bool ShowReachPointIndicator = false;                   // also shows a beacon
	bool HideMissionIndicator = false;                      // hides the mission's mark in the end, whoever showed it
	bool CompleteIfPlayerNearPointOnStart = false;          // else he must leave first and come back
	Ref<rooftop::Collider> Collider;                        // to touch this is enough, too
	List<Owned<IPhaseAction>> PhaseCompleteActions = Empty; // what happens when he is there
	rooftop::IndicatorType IndicatorType = rooftop::IndicatorType::ReachPoint;
	rooftop::MissionFamily MissionFamily = rooftop::MissionFamily::Debug;
	rooftop::MissionType MissionType = rooftop::MissionType::ReachPoint;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(ReachPointPhaseConfig)
};

// Adds a way to a point, with the same mark as the mission.
ReachPointPhaseConfig& AddWayTo(SpawnPointId point, const IMissionInfo& mission, PhaseConfigs& phases);

// Adds an authored way. Without a `TargetPoint` it leads to where the mission stands.
void AddWayTo(const ReachPointPhaseConfig& authored, const IMissionInfo& mission, PhaseConfigs& phases);

} // namespace rooftop
