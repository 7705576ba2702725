#pragma once

#include "base/ids/CharacterId.h"
#include "game/missions/chase/StopCarCinematicPhase.h"

namespace rooftop {

class ContentReader;
class IMissionInfo;
struct CarConfiguration;
struct RoadSystemMask;

// The heart of a chase: the hero gets onto the car and stops it, as often as it takes, or destroys it.
struct Chase
{
	std::string ZipSkillTutorialTag;               // the tag of what lights up while his web would reach the car
	std::string RocketSkillTutorialTag;            // the tag of what lights up then, too, for who destroys it
	List<CharacterId> AvailableCharacters = Empty; // only these heroes see both
	float TimeFreezeDuration = 0;                  // real seconds in which time slows down when he begins to aim,
	float TimeUnfreezeDuration = 0;                // and in which it gets fast again
	float TimeScale = 1;                           // how fast time goes while he aims
	Owned<StopCarCinematicPhaseConfig> StopCarCinematicConfig;

	void AddMainSequence(PhaseConfigs& phases) const;
	void CheckChase(ContentReader& reader) const;
};

// The cars of a chase.
struct ChaseCars
{
	std::shared_ptr<const RoadSystemMask> Path; // the roads where they drive, and nobody else does
	std::shared_ptr<const CarConfiguration> EnemyCar;
	List<std::shared_ptr<const CarConfiguration>> PoliceCars = Empty; // each behind the one before

	void AddCars(const IMissionInfo& mission, bool hasEntryCinematic, PhaseConfigs& phases) const;
	void CheckCars(ContentReader& reader) const;
};

} // namespace rooftop
