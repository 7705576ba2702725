/*
 * Queues newly unlocked skins and presents them one at a time. OnUnlocked puts them in _waiting
 * and reports them to analytics; TryShowSkinNotification takes the front one and opens its screen
 * through the other notification service. A signal that defers the display only fills the queue,
 * and the skins wait there for a later call.
 */
#include "app/windows/heroes/CharacterSkinUnlockNotificationService.h"

#include "base/events/SignalBus.h"
#include "game/analytics/IAnalytics.h"
#include "game/core/TryTo.h"
#include "metagame/config/skins/ICharacterSkinConfiguration.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/skins/CharacterSkinUnlockerSet.h"
#include "metagame/rules/skins/CharacterSkinUnlockers.h"
#include "metagame/rules/skins/ICharacterSkinUnlockerSetProvider.h"
#include "metagame/rules/skins/IGoal.h"
#include "metagame/rules/skins/SkinSignals.h"
#include "ui/rewards/UnlockSkinScreenViewModel.h"

#include <algorithm>

namespace rooftop {

void CharacterSkinUnlockNotificationService::Initialize()
{
	_unlocked = _signals.Subscribe<CharacterSkinUnlockedSignal>([this](const CharacterSkinUnlockedSignal& signal) {
		TryTo("present unlocked skins", [&] { OnUnlocked(signal); });
	});
}

void CharacterSkinUnlockNotificationService::OnUnlocked(const CharacterSkinUnlockedSignal& signal)
{
	for (const CharacterSkinId& skinId : signal.CharacterSkinIds)
	{
		// A skin that is still waiting is passed over altogether, so it is neither queued nor
		// reported twice.
		if (std::ranges::count(_waiting, skinId))
			continue;
		// An excluded skin gets no screen but is still reported as available.
		if (!std::ranges::count(_excluded, skinId))
			_waiting.push_back(skinId);
		_analytics.SkinAvailable(_skins.GetCharacter(skinId), skinId);
	}
	// Shows at most one skin per signal. If A and B are unlocked together, A is presented and B
	// waits for the next call.
	if (!signal.IsDeferredSkinDisplay)
		TryShowSkinNotification();
}

std::shared_ptr<UnlockSkinScreenViewModel> CharacterSkinUnlockNotificationService::TryShowSkinNotification()
{
	if (_waiting.empty())
		return nullptr;
	const CharacterSkinId skinId = _waiting.front();
	// Taken off before the check, so a skin that the player already has leaves the queue without a
	// screen.
	_waiting.pop_front();
	if (_contents.HasUniqueContent(CharacterSkinContent(skinId)))
		return nullptr;

	auto screen = _screen.ShowSkinNotification(skinId);
	const CharacterSkinUnlockerSet unlockers = _unlockers.Get();
	if (const auto* unlocker = dynamic_cast<const CharacterSkinGoalUnlocker*>(unlockers.FindUnlocker(skinId)))
	{
		// The count is set before the key, because setting the key tells its listeners, who then
		// find both in place. A skin without a goal keeps the description it was opened with.
		screen->DescriptionCount = unlocker->Goal().Target();
		screen->DescriptionKey.SetAndTell(unlocker->Info().GoalLocalizedDescriptionKey);
	}
	return screen;
}

} // namespace rooftop
