/*
 * Supplies what is special to the battle pass in a notification of experience: the snapshots to
 * sum, the view model with its view, the experience that a level takes, and the answer to a new
 * level. The numbers of a level come from the battle pass as it is when asked. The highlight of
 * the button goes out as a signal, so this code needn't know the button.
 */
#include "app/windows/notifications/BattlePassExperienceNotificationViewMediator.h"

#include "app/windows/notifications/ExperienceNotificationPayloads.h"
#include "app/windows/progress/ILevelUpNotifiers.h"
#include "base/events/SignalBus.h"
#include "game/signals/BattleScreenSignals.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "ui/core/ViewBase.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/notifications/BattlePassExperienceNotificationViewModel.h"
#include "ui/rewards/UnlockProgressionViewModels.h"
#include "ui/views/INotificationViewFactory.h"

namespace rooftop {

void BattlePassExperienceNotificationViewMediator::SetPayload(const INotificationPayload& payload)
{
	// Any other kind of payload makes `PayloadAs` throw before anything is summed.
	Sum(PayloadAs<BattlePassExperienceNotificationPayload>(payload).BattlePassProgressSnapshots);
}

std::shared_ptr<ProgressionExperienceNotificationViewModel> BattlePassExperienceNotificationViewMediator::GetViewModel(
	INotificationViewFactory& views, Ref<ViewBase>& view)
{
	auto viewModel = std::make_shared<BattlePassExperienceNotificationViewModel>();
	// The view goes back through the parameter, the model as the result.
	view = views.Get(viewModel);
	return viewModel;
}

int BattlePassExperienceNotificationViewMediator::GetLevelRequiredExperience(int level) const
{
	return ExperienceToNextLevel(_battlePass.Get(), level);
}

void BattlePassExperienceNotificationViewMediator::HighlightButton() { _signals.Tell(HighlightBattlePassButtonSignal{}); }

void BattlePassExperienceNotificationViewMediator::ShowNewLevel(int level)
{
	// The present level of the pass decides, not the argument: at 1 the unlock popup opens, at 3
	// the notifier gets `level`.
	if (_battlePass.Get().LevelInfo().Level == 1)
		_popups.Show<UnlockBattlePassViewModel>({}, true);
	else
		_levelUp.Notify(level);
}

} // namespace rooftop
