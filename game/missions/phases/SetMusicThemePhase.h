#pragma once

#include "game/audio/MusicTheme.h"
#include "game/missions/IPhaseConfig.h"

namespace rooftop {

// Changes the music. Most missions begin with this.
struct SetMusicThemePhaseConfig : IPhaseConfig
{
	rooftop::MusicTheme MusicTheme = rooftop::MusicTheme::Default;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetMusicThemePhaseConfig)
};

} // namespace rooftop
