#pragma once

#include "base/ids/CharacterId.h"
#include "base/records/Describe.h"
#include "base/time/DateTime.h"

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
