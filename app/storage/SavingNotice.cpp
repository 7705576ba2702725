/*
 * Polls the preferences on each tick and fires a text notification when saving stops working. The
 * three texts are loaded once, on construction.
 */
#include "app/storage/SavingNotice.h"

#include "base/events/SignalBus.h"
#include "engine/assets/Assets.h"
#include "engine/preferences/Preferences.h"
#include "game/signals/NotificationSignals.h"
#include "metagame/config/settings/TextNotificationConfig.h"

namespace rooftop {

SavingNotice::SavingNotice(SignalBus& signals)
	: _signals(signals), _diskIsFull(Assets::Current().Get<TextNotificationConfig>("NothingIsSaved")),
	  _anotherGameIsOpen(Assets::Current().Get<TextNotificationConfig>("AnotherGameIsOpen")),
	  _savedGameIsLocked(Assets::Current().Get<TextNotificationConfig>("SavedGameIsLocked"))
{
}

void SavingNotice::Tick()
{
	const Preferences& preferences = Preferences::Current();
	const bool isSaved = preferences.IsKept();
	// Fires once per failure, not on every tick. A successful save state resets `_isTold`, so a
	// later failure is told again.
	if (!isSaved && !_isTold)
		_signals.Fire(ShowTextNotificationSignal{
			preferences.IsGuest() ? *_anotherGameIsOpen : preferences.IsLocked() ? *_savedGameIsLocked : *_diskIsFull});
	_isTold = !isSaved;
}

} // namespace rooftop
