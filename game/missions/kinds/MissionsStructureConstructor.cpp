/*
 * Puts a mission into the city: picks one of the templates at random, instantiates it at the start
 * point of the plan, and describes the result by a MissionInfo.
 */
#include "game/missions/kinds/MissionsStructureConstructor.h"

#include "base/Errors.h"
#include "base/Guid.h"
#include "base/random/RandomUtility.h"
#include "base/text/Format.h"
#include "engine/scene/Scenes.h"
#include "game/core/IAssetDatabase.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/kinds/MissionConfig.h"
#include "game/missions/kinds/MissionInfo.h"
#include "game/missions/places/MissionEnvironment.h"
#include "studio/DevLogs.h"

namespace rooftop {

std::shared_ptr<const IMissionInfo> MissionsStructureConstructor::ConstructMission(MissionPlan plan,
	std::span<const GameObjectAssetId> templates)
{
	// Has to come before the plan is moved away, since placing reads its start point and angles.
	MissionEnvironment& place = Place(plan, RandomUtility::GetRandom(templates));
	// The id is new for each placing, so two missions from one template can be told apart.
	return std::make_shared<MissionInfo>(std::move(plan), MissionEnvironmentId(Guid::New().ToString()), place);
}

// The mission wakes up at its own place, since things there may react to it.
MissionEnvironment& MissionsStructureConstructor::Place(const MissionPlan& plan, const GameObjectAssetId& id)
{
	// Held until the end of the method, because the pointer to the mission below points into it.
	const std::shared_ptr<const SceneObject> original = _assets.GetGameObject(id);
	const auto* mission = original->Find<MissionEnvironment>();
	// Tested before anything is instantiated, so a failure leaves nothing behind in the city.
	// MissionInfo relies on the configuration being there.
	if (!mission || !mission->MissionConfig)
		throw InvalidOperationException(Format("The template {0} has no mission.", id));
	MissionEnvironment& place = Scenes::Current().Instantiate(*mission,
		{.Position = _points.Get(plan.StartPoint).Position(), .Rotation = Quaternion::FromEuler(plan.Angles),
			.Services = &_services});
	DevLogs::Log(Format("{0}: Instantiated mission environment name = {1} at point = {2}", "MissionEnvironmentFactory",
		place.Object().Name(), plan.StartPoint));
	return place;
}

} // namespace rooftop
