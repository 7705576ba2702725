#pragma once

#include <memory>

namespace rooftop {

class IMissionInfo;

enum class BattleLoopState
{
	Started = 0,
	Ended = 1,
};

// Side missions tell this, too, and also that they are prepared.
struct CampaignStateChangedSignal
{
	BattleLoopState State = BattleLoopState::Started;
};

struct CampaignMissionPreparedSignal {};

struct CampaignMissionCompleteStartSignal
{
	std::shared_ptr<const IMissionInfo> MissionInfo;
	int CompletedLevel = 0;
};

// Whether the mission succeeded or failed.
struct CampaignMissionCompleteEndSignal
{
	int CompletedLevel = 0;
};

// The player goes on after a revival.
struct CampaignMissionContinueSignal {};

} // namespace rooftop
