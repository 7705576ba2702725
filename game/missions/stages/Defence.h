#pragma once

#include "game/missions/phases/DefendUnitPhase.h"
#include "game/missions/waves/WaveConfig.h"

namespace rooftop {

class ContentReader;
class IMissionInfo;

// Somebody to protect, and those who come for him: a mission of its own, or a stage of one.
struct Defence
{
	Owned<DefendUnitPhaseConfig> UnitToDefend;
	List<WaveConfig> Waves = Empty;                     // over and over, until he has done his work
	std::shared_ptr<const BrainConfig> BotsBrainConfig; // how they share their attacks on the player; null: as always

	void AddDefence(const IMissionInfo& mission, PhaseConfigs& phases) const;
	void Check(ContentReader& reader) const;
};

} // namespace rooftop
