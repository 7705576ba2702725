#pragma once

#include "game/missions/IMissionNarrativeConfig.h"
#include "game/missions/IPhaseConfig.h"
#include "metagame/core/MissionType.h"

namespace rooftop {

class IMissionInfo;
struct SetMusicThemePhaseConfig;

using PhaseConfigs = std::vector<std::shared_ptr<const IPhaseConfig>>;

// A new phase at the end: `AddPhase<DelayPhaseConfig>(phases).Duration = 1;`
template<class Config>
Config& AddPhase(PhaseConfigs& phases)
{
	auto config = std::make_shared<Config>();
	phases.push_back(config);
	return *config;
}

// A mission as its author wrote it, in the template that is placed for it. There is one class for each kind.
struct MissionConfig : Polymorphic
{
	bool ShowMissionNarrativeOnStart = false;
	bool ShowMissionIndicator = false; // and a beacon, from the start on
	Owned<IMissionNarrativeConfig> StartMissionNarrative;
	Owned<SetMusicThemePhaseConfig> SetMusicThemeConfig; // the mission begins with it

	virtual MissionType Type() const = 0;

	// What this kind of mission consists of, in the order in which it is played.
	virtual void AddPhases(const IMissionInfo& mission, PhaseConfigs& phases) const = 0;

	DESCRIBED(MissionConfig)
};

} // namespace rooftop
