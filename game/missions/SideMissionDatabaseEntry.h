#pragma once

#include "base/ids/GameObjectAssetId.h"
#include "base/ids/SceneId.h"
#include "base/records/Describe.h"
#include "game/missions/IndicatorType.h"
#include "game/missions/SpawnPointId.h"
#include "metagame/contents/IContent.h"
#include "metagame/core/CompleteScreenType.h"

namespace rooftop {

struct SideMissionPoint
{
	float PrefabRotation = 0; // degrees
	SpawnPointId PointId;

	DESCRIBED(SideMissionPoint)
};

// A mission of a chain beside the campaign.
struct SideMissionDatabaseEntry
{
	SceneId Scene; // where it can be played
	Text Name;
	List<Owned<IContent>> Reward = Empty;
	CompleteScreenType MetaGameType = CompleteScreenType::None;
	List<GameObjectAssetId> MissionPrefabs = Empty; // one of them is placed
	List<SideMissionPoint> MissionPoints = Empty;   // at one of these
	rooftop::IndicatorType IndicatorType = rooftop::IndicatorType::SideMission;

	DESCRIBED(SideMissionDatabaseEntry)
};

} // namespace rooftop
