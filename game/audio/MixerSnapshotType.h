#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// How the mix sounds.
enum class MixerSnapshotType
{
	Default = 0,
	Pause = 1,
	MissionComplete = 2,
	Sea = 3,
	Cutscene = 4,
};
ENUM(MixerSnapshotType, Default, Pause, MissionComplete, Sea, Cutscene)

} // namespace rooftop
