#pragma once

#include "base/time/DateTime.h"
#include "metagame/rules/game/IGameStateStorage.h"

namespace rooftop {

// How long the player waits for the next ad; nothing or less: there may be one now. A phone's clock that was days ahead when
// the wait began would make it last for days, so it is never longer than one cooldown from now.
inline Duration LeftOfCooldown(DateTime& end, int minutes, IGameStateStorage& storage)
{
	const DateTime latest = DateTime::Now() + Duration::FromMinutes(minutes);
	if (end > latest)
	{
		end = latest;
		storage.Save();
	}
	return end - DateTime::Now();
}

} // namespace rooftop
