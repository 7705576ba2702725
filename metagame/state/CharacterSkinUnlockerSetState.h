#pragma once

#include "base/ids/CharacterSkinId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct GoalState
{
	int Current = 0;

	DESCRIBED(GoalState)
};

// A skin that is unlocked by reaching a goal.
struct CharacterSkinGoalUnlockerState
{
	rooftop::CharacterSkinId CharacterSkinId;
	Owned<GoalState> Goal = New;

	DESCRIBED(CharacterSkinGoalUnlockerState)
};

// A skin that a progression rewards.
struct CharacterSkinProgressionRewardUnlockerState
{
	rooftop::CharacterSkinId CharacterSkinId;
	bool CanUnlock = false; // the reward has been reached or granted

	DESCRIBED(CharacterSkinProgressionRewardUnlockerState)
};

// How near the skins are that are played for, not bought.
struct CharacterSkinUnlockerSetState
{
	List<Owned<CharacterSkinGoalUnlockerState>> GoalUnlockers = Empty;
	List<Owned<CharacterSkinProgressionRewardUnlockerState>> ProgressionRewardUnlockers = Empty;

	DESCRIBED(CharacterSkinUnlockerSetState)
};

} // namespace rooftop
