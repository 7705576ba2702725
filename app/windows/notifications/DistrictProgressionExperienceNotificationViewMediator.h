/*
 * Declares the district variant of the experience notification, which remembers one district from
 * its payload and looks up the rest through the providers when needed. One mediator therefore
 * serves the gains of one district, and several districts need several mediators.
 */
#pragma once

#include "app/windows/notifications/ProgressionExperienceNotificationViewMediator.h"

namespace rooftop {

class IAssetDatabase;
class IDistrictProgressionLevelUpNotifier;
class IDistrictProgressionProvider;
class IPopupProvider;
class SignalBus;

// The notification in the colours of the district.
class DistrictProgressionExperienceNotificationViewMediator final : public ProgressionExperienceNotificationViewMediator
{
public:
	DistrictProgressionExperienceNotificationViewMediator(INotificationViewFactory& views,
		const IViewNavigationTrackingService& shown, const IAssetDatabase& assets, IPopupProvider& popups, SignalBus& signals,
		const IDistrictProgressionProvider& progressions, IDistrictProgressionLevelUpNotifier& levelUp)
		: ProgressionExperienceNotificationViewMediator(views, shown), _assets(assets), _popups(popups), _signals(signals),
		  _progressions(progressions), _levelUp(levelUp) {}

	void SetPayload(const INotificationPayload& payload) override;

protected:
	std::shared_ptr<ProgressionExperienceNotificationViewModel> GetViewModel(INotificationViewFactory& views,
		Ref<ViewBase>& view) override;
	int GetLevelRequiredExperience(int level) const override;
	void HighlightButton() override;
	void ShowNewLevel(int level) override;

private:
	const IAssetDatabase& _assets;
	IPopupProvider& _popups;
	SignalBus& _signals;
	const IDistrictProgressionProvider& _progressions;
	IDistrictProgressionLevelUpNotifier& _levelUp;
	// Has no meaningful value until `SetPayload`, so nothing that reads it may run earlier.
	DistrictId _district;
	// Kept as a member so that the texts follow a change of language after `GetViewModel` has
	// returned; another call replaces it.
	Subscription _languageChanged;
};

} // namespace rooftop
