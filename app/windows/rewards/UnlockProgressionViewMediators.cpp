/*
 * Runs three popups that announce a progression and, once closed, open it. Each one hides before
 * the guide shows the next screen, so that the popup doesn't stay over it. Two of them share an
 * announcement that clears a stored flag, reports and adds a tutorial event.
 */
#include "app/windows/rewards/UnlockProgressionViewMediators.h"

#include "app/windows/ProgressionGuide.h"
#include "base/ids/TutorialEventId.h"
#include "game/analytics/IAnalytics.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/player/ITutorialService.h"
#include "metagame/state/GameState.h"

namespace rooftop {

static const std::string OpenedFrom = "ProgressionUnlocked";

void ProgressionAnnouncement::Announce(std::string_view progression, const TutorialEventId& tutorial)
{
	// The exchange reads the flag and clears it in one step, so the storage is saved only when
	// something changed. The report and the tutorial event follow either way.
	if (std::exchange(_storage.Get().IsNeedShowProgressionPopup, false))
		_storage.Save();
	_analytics.ProgressionUnlockedScreenOpened(progression);
	_tutorials.AddEvent(tutorial);
}

bool UnlockBattlePassViewMediator::CanShow() { return _features.Get().IsBattlePassEnabled; }

void UnlockBattlePassViewMediator::OnShow()
{
	WhileShown(Window.Close.Subscribe([this] {
		Window.Hide.Execute();
		_guide.ShowBattlePass();
	}));
	_news.Announce("BattlePass", TutorialEventId::StartBattlePassTutorial);
}

void UnlockBusinessProgressionViewMediator::OnShow()
{
	WhileShown(Window.Close.Subscribe([this] {
		Window.Hide.Execute();
		_guide.ShowDistrict(DistrictId::Business, OpenedFrom);
	}));
	_news.Announce(DistrictId::Business.View(), TutorialEventId::StartBusinessProgressionTutorial);
}

void UnlockChinatownProgressionViewMediator::OnShow()
{
	WhileShown(Window.Close.Subscribe([this] {
		Window.Hide.Execute();
		_guide.ShowDistrict(DistrictId::Business, OpenedFrom, DistrictId::Chinatown);
	}));
	// Goes straight to analytics, so this popup neither clears the stored flag nor adds a tutorial
	// event.
	_analytics.ProgressionUnlockedScreenOpened(DistrictId::Chinatown.View());
}

} // namespace rooftop
