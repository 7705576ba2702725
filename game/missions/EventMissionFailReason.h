#pragma once

namespace rooftop {

enum class EventMissionFailReason
{
	PlayerDead = 0,
	MissionRestart = 1,
	OnSceneChanged = 2,
	TimeLeft = 3,
	Cheats = 4,
};

} // namespace rooftop
