/*
 * Fills what surrounds the rewards on the district screen: the background, the counters and
 * progress of one district, and a tab for each district. The constructor takes the view model and
 * subscribes to it before any tab is added here, so RefreshTabs can add tabs and have them heard
 * at once. Tabs are made once and then only updated, which relies on the progressions coming in
 * the same order each time.
 */
#include "app/windows/progress/DistrictPage.h"

#include "app/windows/progress/DistrictPanels.h"
#include "base/ids/DistrictId.h"
#include "game/analytics/IAnalytics.h"
#include "game/core/IAssetDatabase.h"
#include "metagame/info/IDistrictInfo.h"
#include "metagame/info/IDistrictProgressionViewInfo.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/player/ITutorialService.h"
#include "ui/core/InputLocker.h"
#include "ui/navigation/IWindowModelsFactory.h"
#include "ui/progress/DistrictProgressionViewModel.h"

namespace rooftop {

// The analytics reference lives on only inside the first listener, so that object has to outlive
// the page although no field shows it.
DistrictPage::DistrictPage(IWindowModelsFactory& windows, const IDistrictProgressionProvider& progressions,
	const IAssetDatabase& assets, ITutorialService& tutorials, InputLocker& input, IAnalytics& analytics)
	: _screen(windows.Build<DistrictProgressionViewModel>(true)), _progressions(progressions), _assets(assets),
	  _tutorials(tutorials), _input(input)
{
	// This is told before the screen opens.
	_listeners.push_back(_screen->OpenedFrom.Subscribe([this, &analytics](const std::string& openedFrom) {
		// The district is read when the event comes, so SelectedDistrictId has to be set before
		// OpenedFrom is told. DistrictProgressionViewMediator::SwitchTo keeps that order.
		if (!openedFrom.empty())
			analytics.ProgressionScreenOpened(_screen->SelectedDistrictId.Value().View());
	}));
	_listeners.push_back(
		_screen->HeaderButtonsViewModel.Items.Added.Subscribe([this](int, const auto& tab) { HearTab(*tab); }));
}

void DistrictPage::HearTab(DistrictProgressionHeaderButtonViewModel& tab)
{
	// The mediator locks input before a district's unlock animation; this is where the tab gives
	// it back.
	_listeners.push_back(tab.UnlockInput.Subscribe([this] { _input.Unlock(); }));
	_listeners.push_back(tab.UnlockDistrictAnimationCompleted.Subscribe([this](const DistrictId& district) {
		if (district == DistrictId::Chinatown)
			_tutorials.AddEvent(TutorialEventId::StartChinatownProgressionTutorial);
	}));
}

void DistrictPage::Fill(const DistrictProgression& progression)
{
	_screen->Background.Set(_assets.GetSprite(progression.ViewInfo().BgSpriteId));
	FillCounters(_screen->CountersViewModel, progression, _assets);
	FillProgress(_screen->ProgressViewModel, progression, _assets);
}

void DistrictPage::RefreshTabs()
{
	auto& tabs = _screen->HeaderButtonsViewModel.Items;
	for (int i = 0; const DistrictProgression& progression : _progressions.GetAllProgressions())
	{
		using enum DistrictProgressionHeaderButtonState;
		const IDistrictInfo& district = progression.DistrictInfo();
		// A tab is found by its position. With 2 tabs and 4 progressions, steps 0 and 1 reuse a
		// tab and steps 2 and 3 add one. What cannot change for a district is set only here.
		if (i == tabs.Count())
		{
			auto added = std::make_shared<DistrictProgressionHeaderButtonViewModel>();
			// Set before Add, so that those who hear of the new tab find its id in place.
			added->DistrictId.Set(district.Id);
			added->Glow.Set(_assets.GetSprite(district.GlowIconId));
			added->Title.Set(district.LocalizedNameKey);
			tabs.Add(std::move(added));
		}
		DistrictProgressionHeaderButtonViewModel& tab = *tabs[i++];
		const bool isUnlocked = progression.IsUnlocked();
		// A locked district does not become Active even when it is the selected one; its tab stays
		// Disabled.
		const bool isShown = isUnlocked && district.Id == _screen->SelectedDistrictId.Value();
		tab.State.Set(isShown ? Active : isUnlocked ? Enabled : Disabled);
		tab.IsRewardAvailable.Set(progression.CanCollectAnyRewards());
		tab.Icon.Set(_assets.GetSprite(isUnlocked ? district.ActiveIconId : district.DisableIconId));
		tab.SetScale.Execute(isShown);
		// Asked at each refresh, so the tab is told to blink again until the tutorial sequence is
		// completed.
		if (district.Id == DistrictId::Chinatown && isUnlocked
			&& !_tutorials.IsSequenceCompleted(TutorialSequenceId::ChinatownProgression))
			tab.StartBlinkAnimation.Execute();
	}
	_screen->HeaderButtonsViewModel.MoveEmptyElementToEnd.Execute();
}

} // namespace rooftop
