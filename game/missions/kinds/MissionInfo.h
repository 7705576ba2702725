/*
 * Joins what a family decides before placing, the plan, with what the placed template holds, and
 * offers both as one read-only description. The plan, the name and the configuration are kept here
 * and stay valid after the place is destroyed; the references to the place don't keep it alive.
 */
#pragma once

#include "base/maths/Vector3.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/IndicatorType.h"
#include "game/missions/MissionEnvironmentId.h"
#include "game/missions/SpawnPointId.h"
#include "metagame/core/CompleteScreenType.h"
#include "metagame/core/MissionFamily.h"

namespace rooftop {

class MissionEnvironment;
struct MissionConfig;

// What a family of missions decides before a mission is placed.
struct MissionPlan
{
	rooftop::MissionFamily Family = rooftop::MissionFamily::Debug;
	SpawnPointId StartPoint;
	Vector3 Angles; // how the template is turned there
	Contents Reward;
	// The type is written with its namespace because the member of the same name hides it inside
	// this struct.
	rooftop::CompleteScreenType CompleteScreenType = rooftop::CompleteScreenType::None;
	rooftop::IndicatorType IndicatorType = rooftop::IndicatorType::Fight;
};

// Keeps the mission's configuration, which may be needed longer than the place.
class MissionInfo final : public IMissionInfo, public std::enable_shared_from_this<MissionInfo>
{
public:
	// Has to be created by std::make_shared, or GetPhases fails in shared_from_this. The
	// configuration of the place must not be null, since the methods use it unchecked.
	MissionInfo(MissionPlan plan, rooftop::MissionEnvironmentId id, MissionEnvironment& place);

	rooftop::MissionFamily Family() const override { return _plan.Family; }
	const std::string& Name() const override { return _name; }
	SpawnPointId MissionStartPoint() const override { return _plan.StartPoint; }
	Ref<rooftop::PlayerEntryPoint> PlayerEntryPoint() const override { return _entryPoint; }
	rooftop::CompleteScreenType CompleteScreenType() const override { return _plan.CompleteScreenType; }
	bool HasCompleteScreen() const override { return CompleteScreenType() != rooftop::CompleteScreenType::None; }
	rooftop::MissionEnvironmentId MissionEnvironmentId() const override { return _id; }
	// May be empty once the place is destroyed, so test it before use.
	Ref<SceneObject> MissionEnvironmentGameObject() const override { return _object; }
	bool ShowMissionNarrativeOnStart() const override;
	bool ShowMissionIndicator() const override;
	const IMissionNarrativeConfig* StartMissionNarrative() const override;
	rooftop::MissionType Type() const override;
	rooftop::IndicatorType IndicatorType() const override { return _plan.IndicatorType; }
	PhaseConfigs GetPhases() const override;
	Contents GetReward(bool isMissionSuccess) const override;

private:
	MissionPlan _plan;
	// Taken once from the object, without its copy marks, since the object may be gone when Name
	// is called.
	std::string _name;
	rooftop::MissionEnvironmentId _id;
	Ref<rooftop::PlayerEntryPoint> _entryPoint;
	Ref<SceneObject> _object;
	// Shared with the place, and therefore const.
	std::shared_ptr<const MissionConfig> _config;
};

} // namespace rooftop
