#include "app/storage/SavingNotice.h"

#include "base/events/SignalBus.h"
#include "engine/assets/Assets.h"
#include "engine/preferences/Preferences.h"
#include "game/signals/NotificationSignals.h"
#include "metagame/config/settings/TextNotificationConfig.h"

namespace rooftop {

SavingNotice::SavingNotice(SignalBus& signals)
	: _signals(signals), _notification(Assets::Current().Get<TextNotificationConfig>("NothingIsSaved"))
{
}

void SavingNotice::Tick()
{
	const bool isSaved = Preferences::Current().IsKept();
	if (!isSaved && !_isTold)
		_signals.Fire(ShowTextNotificationSignal{*_notification});
	_isTold = !isSaved;
}

} // namespace rooftop
