#pragma once

#include "game/missions/IMissionNarrativeConfig.h"
#include "game/missions/IPhaseConfig.h"
#include "metagame/contents/Contents.h"
#include "metagame/core/MissionType.h"

namespace rooftop {

class ContentReader;
class IMissionInfo;
struct SetMusicThemePhaseConfig;

// A mission as its author wrote it, in the template that is placed for it. There is one class for each kind.
struct MissionConfig : Polymorphic
{
	bool ShowMissionNarrativeOnStart = false;
	bool ShowMissionIndicator = false; // also shows a beacon, from the start on
	Owned<IMissionNarrativeConfig> StartMissionNarrative;
	Owned<SetMusicThemePhaseConfig> SetMusicThemeConfig; // the mission begins with it

	virtual MissionType Type() const = 0;

	// What this kind of mission consists of, in the order in which it is played.
	virtual void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const = 0;

	// What it pays besides its regular reward.
	virtual void AddReward(bool isWon, Contents& reward) const;

	// Tells what its author forgot. Points, waves and templates that are named anywhere in it are checked already.
	virtual void Check(ContentReader& reader) const;

	DESCRIBED(MissionConfig)
};

} // namespace rooftop
