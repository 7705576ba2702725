#pragma once

#include "base/ids/LocalizationId.h"

#include <memory>

namespace rooftop {

class IMissionInfo;

// What the player is told on a mission.

struct WalkieTalkieMessageSignal
{
	LocalizationId Author;
	LocalizationId Message;
	float Duration = 0; // in seconds
};

struct ShowMissionInJournalSignal
{
	LocalizationId Name;
	float ShowDuration = 0; // in seconds
};

struct ShowMissionNarrativeSignal
{
	std::shared_ptr<const IMissionInfo> MissionInfo;
};

struct ShowMissionMessageSignal
{
	std::shared_ptr<const IMissionInfo> MissionInfo;
};

} // namespace rooftop
