#pragma once

#include "base/DateTime.h"
#include "base/Describe.h"
#include "base/ids/CharacterId.h"

namespace rooftop {

struct CharacterUnlockTimerState
{
	rooftop::CharacterId CharacterId;
	DateTime AdRefreshTime; // local; from then on an ad may speed the hero's unlock up again

	DESCRIBED(CharacterUnlockTimerState)
};

struct TimerSetState
{
	List<Owned<CharacterUnlockTimerState>> CharacterUnlockTimers = Empty;

	DESCRIBED(TimerSetState)
};

} // namespace rooftop
