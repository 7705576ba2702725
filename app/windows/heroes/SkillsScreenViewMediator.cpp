/*
 * Runs the heroes window as a whole: it reports the opening, wires the back button and the tabs,
 * and opens and closes the parts. OnShow picks the starting hero, AfterShow then brings up the
 * parts, and OnHide takes them down. The selection provider holds the state that ties this
 * together: OnShow writes the hero there, SelectedHero reads him back, and OnHeroSelected answers
 * a change by marking his button and setting tabs and labels.
 */
#include "app/windows/heroes/SkillsScreenViewMediator.h"

#include "app/windows/heroes/CharacterSkillTreeViewMediator.h"
#include "app/windows/heroes/GadgetSkillTreeViewMediator.h"
#include "base/ids/TutorialEventId.h"
#include "game/analytics/IAnalytics.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/player/ITutorialService.h"
#include "ui/heroes/IViewCharacterSelectionProvider.h"
#include "ui/navigation/IUINavigator.h"

namespace rooftop {

namespace {

constexpr int TutorialActivationLevel = 3;

} // namespace

// The subscription to the selection is made here and not in OnShow, so it lasts as long as the
// mediator and can fire while the window is hidden. It is the last field, so the others are ready
// before it and outlive it.
SkillsScreenViewMediator::SkillsScreenViewMediator(CharacterSkillTreeViewMediator& skillTree,
	GadgetSkillTreeViewMediator& gadgetTree, IWindowModelsFactory& windows, IUINavigator& navigator,
	IViewNavigationTrackingService& tracking, IViewCharacterSelectionProvider& selection,
	const IHeroesSquadService& squad, ITutorialService& tutorials, const ICampaignLevelProvider& campaign,
	IPauseService& pause, const IGameFeaturesConfiguration& features, IAnalytics& analytics)
	: PausingWindowMediator("SkillsScreenViewMediator"_window, windows, tracking, pause), _skillTree(skillTree),
	  _gadgetTree(gadgetTree), _navigator(navigator), _selection(selection), _squad(squad), _tutorials(tutorials),
	  _campaign(campaign), _features(features), _analytics(analytics),
	  _heroSelected(selection.CharacterSelected.Subscribe([this](const CharacterId& hero) { OnHeroSelected(hero); }))
{
}

void SkillsScreenViewMediator::OnShow()
{
	_analytics.HeroesScreenOpened();
	WhileShown(Window.Back.Subscribe([this] { _navigator.Back(); }));
	// The hero is asked for at the tap, not captured now, so the report names whom the player
	// looks at by then.
	WhileShown(Window.GadgetOpened.Subscribe([this] { _analytics.GadgetScreenOpened(SelectedHero()); }));
	WhileShown(Window.SkinOpened.Subscribe([this] { _analytics.SkinScreenOpened(SelectedHero()); }));
	// Starts each opening from the squad's selected member, whoever was looked at last time. It
	// comes before AfterShow so that the parts open on this hero.
	_selection.SelectCharacter(_squad.SelectedMember().CharacterId());
	// The comparison is strict: at level 2 the event is the one before the tutorial, at level 3
	// the one after it.
	_tutorials.AddEvent(_campaign.CurrentLevel() < TutorialActivationLevel
		? TutorialEventId::VisitedHeroesScreenBeforeTutorial : TutorialEventId::VisitedHeroesScreenAfterTutorial);
}

// The views of the parts must stand before they are filled.
void SkillsScreenViewMediator::AfterShow()
{
	Window.CharacterSelectViewModel.TryShow.Execute();
	Window.PreviewCharacterViewModel.TryShow.Execute();
	_skillTree.Enable();
	Window.GadgetSelectViewModel.TryShow.Execute();
	Window.SkinsSelectViewModel.TryShow.Execute();
	_gadgetTree.Enable();
	// Last, so that labels shown by a selection during the opening are off again.
	Window.DisableUnlockLabels.Execute();
}

void SkillsScreenViewMediator::OnHide()
{
	Window.CharacterSelectViewModel.Hide.Execute();
	Window.PreviewCharacterViewModel.Hide.Execute();
	Window.SkinsSelectViewModel.Hide.Execute();
	Window.GadgetSelectViewModel.Hide.Execute();
	_skillTree.Disable();
	_gadgetTree.Disable();
}

CharacterId SkillsScreenViewMediator::SelectedHero() const { return _selection.SelectedCharacterId(); }

void SkillsScreenViewMediator::OnHeroSelected(const CharacterId& hero)
{
	// Stays null if no button carries this hero; then neither branch below runs.
	const CharacterSelectButtonViewModel* selected = nullptr;
	// No early exit once he is found, since the other buttons have to lose their mark.
	for (const auto& button : Window.CharacterSelectViewModel.Characters)
	{
		button->IsSelected.Set(button->CharacterId.Value() == hero);
		if (button->IsSelected.Value())
			selected = button.get();
	}
	// Follows the pointer without a test, so call it only after selected has been checked.
	const auto isOf = [selected](CharacterSelectButtonType type) { return selected->ButtonType.Value() == type; };
	if (selected && (isOf(CharacterSelectButtonType::Obtain) || isOf(CharacterSelectButtonType::Dead)))
	{
		Window.DisableUnlockLabels.Execute();
		Window.EnableTab.Execute(true);
	}
	else if (selected)
	{
		Window.ShowUnlockLabel.Execute(hero, _features.Get().IsBattlePassEnabled);
		// The move to the details comes before the tabs are disabled, lest the window be left on
		// another tab.
		Window.SelectTab.Execute(TabType::Details);
		Window.EnableTab.Execute(false);
	}
	// Read after the branches, because they may have changed the tab.
	if (Window.CurrentTabType.Value() == TabType::Gadgets)
		_analytics.GadgetScreenOpened(hero);
}

} // namespace rooftop
