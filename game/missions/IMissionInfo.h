#pragma once

#include "base/Ref.h"
#include "game/missions/IPhaseConfig.h"
#include "metagame/contents/Contents.h"

#include <string>

namespace rooftop {

class PlayerEntryPoint;
class SceneObject;
enum class CompleteScreenType;
enum class IndicatorType;
enum class MissionFamily;
enum class MissionType;
struct IMissionNarrativeConfig;
struct MissionEnvironmentId;
struct SpawnPointId;

// One mission that stands in the city. It is shared, since those who were told of it may still read it when
// the mission is gone.
class IMissionInfo
{
public:
	virtual ~IMissionInfo() = default;

	virtual rooftop::MissionFamily Family() const = 0;
	virtual const std::string& Name() const = 0; // of its environment, for analytics

	// Where the mission was placed.
	virtual SpawnPointId MissionStartPoint() const = 0;

	// Where the player begins, if the mission has a place for that.
	virtual Ref<rooftop::PlayerEntryPoint> PlayerEntryPoint() const = 0;

	virtual rooftop::CompleteScreenType CompleteScreenType() const = 0;
	virtual bool HasCompleteScreen() const = 0;

	virtual rooftop::MissionEnvironmentId MissionEnvironmentId() const = 0;
	virtual Ref<SceneObject> MissionEnvironmentGameObject() const = 0;

	virtual bool ShowMissionNarrativeOnStart() const = 0;
	virtual bool ShowMissionIndicator() const = 0;
	virtual const IMissionNarrativeConfig* StartMissionNarrative() const = 0;

	virtual rooftop::MissionType Type() const = 0;

	// How it is marked.
	virtual rooftop::IndicatorType IndicatorType() const = 0;

	// In the order in which they are played.
	virtual PhaseConfigs GetPhases() const = 0;

	virtual Contents GetReward(bool isMissionSuccess) const = 0;
};

} // namespace rooftop
