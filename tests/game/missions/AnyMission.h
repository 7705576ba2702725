/*
 * Answers the questions of IMissionInfo with neutral values: no phases, no reward, no environment
 * and no narrative. A test can derive from it and override just the answers it needs, while the
 * rest stays harmless.
 */
#pragma once

#include "game/missions/IMissionInfo.h"
#include "game/missions/IndicatorType.h"
#include "game/missions/MissionEnvironmentId.h"
#include "game/missions/SpawnPointId.h"
#include "metagame/core/CompleteScreenType.h"
#include "metagame/core/MissionFamily.h"
#include "metagame/core/MissionType.h"

namespace rooftop {

// A mission of the campaign without anything to do. A test changes what matters to it.
struct AnyMission : IMissionInfo
{
	rooftop::MissionFamily Family() const override { return rooftop::MissionFamily::Campaign; }
	const std::string& Name() const override { return OwnName; }
	SpawnPointId MissionStartPoint() const override { return {}; }
	// The return type is qualified because inside the class the bare name means the method, which
	// hides the type. The same goes for the other methods named after their types.
	Ref<rooftop::PlayerEntryPoint> PlayerEntryPoint() const override { return {}; }
	rooftop::CompleteScreenType CompleteScreenType() const override { return rooftop::CompleteScreenType::None; }
	bool HasCompleteScreen() const override { return false; }
	rooftop::MissionEnvironmentId MissionEnvironmentId() const override { return {}; }
	Ref<SceneObject> MissionEnvironmentGameObject() const override { return {}; }
	bool ShowMissionNarrativeOnStart() const override { return false; }
	bool ShowMissionIndicator() const override { return false; }
	const IMissionNarrativeConfig* StartMissionNarrative() const override { return nullptr; }
	rooftop::MissionType Type() const override { return rooftop::MissionType::Fight; }
	rooftop::IndicatorType IndicatorType() const override { return rooftop::IndicatorType::Fight; }
	PhaseConfigs GetPhases() const override { return {}; }
	Contents GetReward(bool) const override { return {}; }

	// Name returns a reference to this string, so a change shows up in later calls, and the
	// reference is valid as long as the mission lives.
	std::string OwnName = "AnyMission";
};

} // namespace rooftop
