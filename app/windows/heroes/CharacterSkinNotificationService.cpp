/*
 * Fills the screen that presents a skin, and turns progress towards a skin's goal into
 * notifications. A goal signal goes through OnGoalChanged to TellProgress, one skin at a time.
 * TellProgress chooses between a progress bar, a text and silence, and sends its choice out as
 * another signal on the same bus.
 */
#include "app/windows/heroes/CharacterSkinNotificationService.h"

#include "base/events/SignalBus.h"
#include "game/core/IAssetDatabase.h"
#include "game/core/TryTo.h"
#include "game/signals/NotificationSignals.h"
#include "metagame/config/skins/ICharacterSkinConfiguration.h"
#include "metagame/config/skins/ICharacterSkinNotificationConfiguration.h"
#include "metagame/info/IProgressBarNotificationViewInfo.h"
#include "metagame/info/ITextNotificationViewInfo.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "metagame/rules/skins/CharacterSkinUnlockerSet.h"
#include "metagame/rules/skins/CharacterSkinUnlockers.h"
#include "metagame/rules/skins/ICharacterSkinSetProvider.h"
#include "metagame/rules/skins/ICharacterSkinUnlockerSetProvider.h"
#include "metagame/rules/skins/IGoal.h"
#include "metagame/rules/skins/SkinSignals.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/rewards/UnlockSkinScreenViewModel.h"

namespace rooftop {

void CharacterSkinNotificationService::Initialize()
{
	_goals = _signals.Subscribe<CharacterSkinGoalChangedSignal>([this](const CharacterSkinGoalChangedSignal& signal) {
		TryTo("tell how near a skin is", [&] { OnGoalChanged(signal); });
	});
}

std::shared_ptr<UnlockSkinScreenViewModel> CharacterSkinNotificationService::ShowSkinNotification(
	const CharacterSkinId& skinId)
{
	auto screen = _navigator.Show<UnlockSkinScreenViewModel>();
	screen->SkinId = skinId;
	screen->SkinIcon.Set(_assets.GetSprite(_skins.GetIconId(skinId)));
	// Leaves the screen without a description. A caller who has one sets it on the returned screen
	// afterwards.
	screen->DescriptionKey.Set({});
	return screen;
}

void CharacterSkinNotificationService::OnGoalChanged(const CharacterSkinGoalChangedSignal& signal)
{
	// The order of the ids matters, because the first skin that returns false ends the round. Of
	// A, B and C, if B returns false, C isn't looked at.
	for (const CharacterSkinId& skinId : signal.CharacterSkinIds)
		if (!TellProgress(skinId))
			return;
}

// Returns whether the next skin has its turn.
bool CharacterSkinNotificationService::TellProgress(const CharacterSkinId& skinId)
{
	// Kept in a variable for the whole call, since the unlocker used below was looked up in it.
	const CharacterSkinUnlockerSet unlockers = _unlockers.Get();
	// The cast gives null both when the skin has no unlocker and when it has one of another kind,
	// so one check covers both.
	const auto* unlocker = dynamic_cast<const CharacterSkinGoalUnlocker*>(unlockers.FindUnlocker(skinId));
	if (!unlocker)
		return false;
	const int step = unlocker->Info().NotificationTarget;
	const int current = unlocker->Goal().Current();
	const int target = unlocker->Goal().Target();
	// A step of 0 is handled apart, as the remainder would divide by zero; then only a current
	// value of 0 goes on. With a step of 5, 10 goes on and 7 ends here.
	if (step == 0 ? current != 0 : current % step != 0)
		return false;

	// Reaching the target exactly still shows the bar. With a target of 20, 20 comes here and 25
	// goes to the text below.
	if (current <= target)
	{
		const auto* view = dynamic_cast<const IProgressBarNotificationViewInfo*>(
			_notifications.FindProgressNotificationViewInfo(skinId));
		// With a step of 5 and a current value of 10, the signal carries 5 as the start and 10 as
		// the end. Without a view of the right kind nothing is sent.
		if (view)
			_signals.Tell(ShowProgressBarNotificationSignal{*view, current - step, current, target,
				unlocker->Info().NotificationCampaignLevelRequired});
	}
	else if (unlocker->CanUnlock())
	{
		// The text depends on whether the player already has the skin or has yet to collect it.
		const auto* view = dynamic_cast<const ITextNotificationViewInfo*>(_skinSet.Get().HasSkin(skinId)
			? _notifications.FindCompleteNotificationViewInfo(skinId)
			: _notifications.FindCompleteAndNotCollectNotificationViewInfo(skinId));
		if (view)
			_signals.Tell(ShowTextNotificationSignal{*view});
	}
	// Also reached when no notification was sent, so a skin without a view doesn't hold up the
	// next one.
	return true;
}

} // namespace rooftop
