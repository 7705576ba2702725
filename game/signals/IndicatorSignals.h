#pragma once

#include "base/Ref.h"
#include "game/enemies/EnemyGroupId.h"
#include "game/missions/IndicatorType.h"
#include "game/missions/SpawnPointId.h"
#include "metagame/core/MissionFamily.h"
#include "metagame/core/MissionType.h"

#include <string>
#include <utility>

namespace rooftop {

class IMissionInfo;
class IUnit;
class Rectangle;
class SceneObject;

// What is marked on the screen, and what no longer is.

struct ActivateEnemiesIndicatorSignal {};

struct ActivateEnemyGroupIndicatorsSignal
{
	EnemyGroupId GroupId;
};

struct DeactivateEnemyIndicatorsSignal {};

struct ShowMissionIndicatorSignal
{
	ShowMissionIndicatorSignal(SpawnPointId point, rooftop::IndicatorType indicatorType,
		rooftop::MissionFamily missionFamily, rooftop::MissionType missionType)
		: Point(point), IndicatorType(indicatorType), MissionFamily(missionFamily),
		  MissionType(missionType) {}
	explicit ShowMissionIndicatorSignal(const IMissionInfo& mission);

	SpawnPointId Point;
	rooftop::IndicatorType IndicatorType;
	rooftop::MissionFamily MissionFamily;
	rooftop::MissionType MissionType;
};

struct ShowCarChaseMissionIndicatorSignal
{
	std::string CarId;
	Ref<SceneObject> CarTransform;
	Ref<Rectangle> CarIndicatorTransform; // where the mark is attached, if anywhere
	rooftop::IndicatorType IndicatorType = rooftop::IndicatorType::Fight;
	MissionFamily Family = MissionFamily::Debug;
};

// Takes the mark from a car, or from a mission's start point.
struct HideMissionIndicatorSignal
{
	explicit HideMissionIndicatorSignal(std::string indicatorId) : IndicatorId(std::move(indicatorId)) {}
	explicit HideMissionIndicatorSignal(SpawnPointId pointId) : IndicatorId(pointId.View()) {}

	std::string IndicatorId;
};

struct ShowAlertSignal
{
	std::string Name; // the name by which it is hidden
	Ref<SceneObject> Target;
	Ref<IUnit> Unit;  // not set for things
	rooftop::IndicatorType IndicatorType = rooftop::IndicatorType::Fight;
	float TimerSeconds = 0;
	bool IsTimerVisible = false;
};

struct HideAlertSignal
{
	std::string Name;
};

} // namespace rooftop
