#pragma once

#include "game/audio/MusicTheme.h"
#include "game/enemies/EnemyGroupId.h"
#include "game/missions/IPhaseConfig.h"

namespace rooftop {

// Changes the music until the mission goes. Most missions begin with this.
struct SetMusicThemePhaseConfig : IPhaseConfig
{
	rooftop::MusicTheme MusicTheme = rooftop::MusicTheme::Default;
	EnemyGroupId Enemies; // if there are any, it plays only while they are after the player

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetMusicThemePhaseConfig)
};

} // namespace rooftop
