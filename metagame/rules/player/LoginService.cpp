/*
 * Counts logins per universal day in the saved daily log.
 */
#include "metagame/rules/player/LoginService.h"

#include "base/maths/Saturate.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/GameState.h"
#include "metagame/state/LoginLogState.h"

namespace rooftop {

void LoginService::RegisterLogin()
{
	LogEntry& log = *_storage.Get().LoginLog->DailyLog;
	DateTime now = _clock.UtcNow();
	// Must be read before the timestamp below is overwritten. After a login at 23:50, one at 00:10
	// sets the count to 1, and another at 09:00 makes it 2.
	bool isNewDay = now.Date() > log.LastTimestamp.Date(); // with the clock set back it is still the same day
	log.Count = isNewDay ? 1 : SaturatedAdd(log.Count, 1);
	log.LastTimestamp = now;
	_storage.Save();
}

int LoginService::GetTodayLoginCount() const
{
	return _storage.Get().LoginLog->DailyLog->Count;
}

} // namespace rooftop
