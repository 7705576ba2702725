/*
 * Declares the battle pass variant of the experience notification. The views and the tracking of
 * navigation go to the base class, and the services kept here serve the overrides: popups and the
 * notifier for a new level, signals for the button, and the provider for the experience that a
 * level takes.
 */
#pragma once

#include "app/windows/notifications/ProgressionExperienceNotificationViewMediator.h"

namespace rooftop {

class IBattlePassLevelUpNotifier;
class IBattlePassProvider;
class IPopupProvider;
class SignalBus;

class BattlePassExperienceNotificationViewMediator final : public ProgressionExperienceNotificationViewMediator
{
public:
	BattlePassExperienceNotificationViewMediator(INotificationViewFactory& views,
		const IViewNavigationTrackingService& shown, IPopupProvider& popups, SignalBus& signals,
		const IBattlePassProvider& battlePass, IBattlePassLevelUpNotifier& levelUp)
		: ProgressionExperienceNotificationViewMediator(views, shown), _popups(popups), _signals(signals),
		  _battlePass(battlePass), _levelUp(levelUp) {}

	void SetPayload(const INotificationPayload& payload) override;

protected:
	std::shared_ptr<ProgressionExperienceNotificationViewModel> GetViewModel(INotificationViewFactory& views,
		Ref<ViewBase>& view) override;
	int GetLevelRequiredExperience(int level) const override;
	void HighlightButton() override;
	void ShowNewLevel(int level) override;

private:
	IPopupProvider& _popups;
	SignalBus& _signals;
	// Asked anew on each use, so no battle pass is kept between calls.
	const IBattlePassProvider& _battlePass;
	IBattlePassLevelUpNotifier& _levelUp;
};

} // namespace rooftop
