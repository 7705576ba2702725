/*
 * Supplies what is special to a district in a notification of experience. `SetPayload` sums the
 * gains and remembers their district, and the other methods use that district to look up the
 * progression, its colours and sprites, and the experience that a level takes. So the payload has
 * to be set before any of them runs. A new level ends in a popup or at the notifier, depending on
 * the district and the level.
 */
#include "app/windows/notifications/DistrictProgressionExperienceNotificationViewMediator.h"

#include "app/windows/notifications/ExperienceNotificationPayloads.h"
#include "app/windows/progress/ILevelUpNotifiers.h"
#include "base/events/SignalBus.h"
#include "engine/localisation/Localization.h"
#include "game/core/IAssetDatabase.h"
#include "game/signals/BattleScreenSignals.h"
#include "metagame/info/IDistrictInfo.h"
#include "metagame/info/IDistrictProgressionViewInfo.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "ui/core/ViewBase.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/notifications/DistrictProgressionExperienceNotificationViewModel.h"
#include "ui/rewards/UnlockProgressionViewModels.h"
#include "ui/views/INotificationViewFactory.h"

namespace rooftop {

void DistrictProgressionExperienceNotificationViewMediator::SetPayload(const INotificationPayload& payload)
{
	const auto& gains = PayloadAs<DistrictProgressionExperienceNotificationPayload>(payload);
	Sum(gains.DistrictProgressionProgressSnapshots);
	// The first snapshot speaks for all, so the list must not be empty and must not mix districts.
	// The controller groups the gains by district and makes no empty group.
	_district = gains.DistrictProgressionProgressSnapshots.front().DistrictId;
}

std::shared_ptr<ProgressionExperienceNotificationViewModel>
DistrictProgressionExperienceNotificationViewMediator::GetViewModel(INotificationViewFactory& views, Ref<ViewBase>& view)
{
	const DistrictProgression progression = _progressions.GetProgression(_district);
	const IDistrictProgressionViewInfo& look = progression.ViewInfo();
	auto viewModel = std::make_shared<DistrictProgressionExperienceNotificationViewModel>();
	viewModel->TitleKey.Set(progression.DistrictInfo().LocalizedNameKey);
	viewModel->DistrictIcon.Set(_assets.GetSprite(progression.DistrictInfo().ActiveIconId));
	viewModel->Background.Set(_assets.GetSprite(look.ExperienceBgSpriteId));
	viewModel->SliderBg.Set(_assets.GetSprite(look.SliderBarBgSpriteId));
	viewModel->SliderFill.Set(_assets.GetSprite(look.SliderFillSpriteId));
	// The values above are set before the view is made, so that it finds them when it binds. The
	// colours below are sent as commands, which need a view that already listens.
	view = views.Get(viewModel);
	viewModel->SetBarBgColor.Execute(look.SliderBgFirstColor, look.SliderBgSecondColor);
	viewModel->SetBarFillColor.Execute(look.SliderFillFirstColor, look.SliderFillSecondColor);
	// The handler holds a plain reference into the view model and doesn't keep it alive, so the
	// model has to live as long as this subscription.
	_languageChanged = Localization::Current().LanguageChanged.Subscribe(
		[&changed = viewModel->ChangeLocalization] { changed.Execute(); });
	return viewModel;
}

int DistrictProgressionExperienceNotificationViewMediator::GetLevelRequiredExperience(int level) const
{
	return ExperienceToNextLevel(_progressions.GetProgression(_district), level);
}

void DistrictProgressionExperienceNotificationViewMediator::HighlightButton()
{
	_signals.Tell(HighlightProgressionButtonSignal{});
}

void DistrictProgressionExperienceNotificationViewMediator::ShowNewLevel(int level)
{
	// Level 1 of Business opens the unlock popup. Level 2 of Business, or level 1 of another
	// district, goes to the notifier.
	if (level == 1 && _district == DistrictId::Business)
		_popups.Show<UnlockBusinessProgressionViewModel>({}, true);
	else
		_levelUp.Notify(_district, level);
}

} // namespace rooftop
