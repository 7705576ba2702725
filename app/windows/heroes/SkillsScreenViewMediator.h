#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "ui/heroes/SkillsScreenViewModel.h"

namespace rooftop {

class CharacterSkillTreeViewMediator;
class GadgetSkillTreeViewMediator;
class IAnalytics;
class ICampaignLevelProvider;
class IGameFeaturesConfiguration;
class IHeroesSquadService;
class ITutorialService;
class IUINavigator;
class IViewCharacterSelectionProvider;

// The screen of the heroes. Its parts have mediators of their own; this one opens and closes them and does what concerns
// them all. The game is paused meanwhile.
class SkillsScreenViewMediator final : public PausingWindowMediator<SkillsScreenViewModel>
{
public:
	SkillsScreenViewMediator(CharacterSkillTreeViewMediator& skillTree, GadgetSkillTreeViewMediator& gadgetTree,
		IWindowModelsFactory& windows, IUINavigator& navigator, IViewNavigationTrackingService& tracking,
		IViewCharacterSelectionProvider& selection, const IHeroesSquadService& squad, ITutorialService& tutorials,
		const ICampaignLevelProvider& campaign, IPauseService& pause, const IGameFeaturesConfiguration& features,
		IAnalytics& analytics);

protected:
	void OnShow() override;
	void AfterShow() override;
	void OnHide() override;

private:
	void OnHeroSelected(const CharacterId& hero);
	CharacterId SelectedHero() const;

	CharacterSkillTreeViewMediator& _skillTree;
	GadgetSkillTreeViewMediator& _gadgetTree;
	IUINavigator& _navigator;
	IViewCharacterSelectionProvider& _selection;
	const IHeroesSquadService& _squad;
	ITutorialService& _tutorials;
	const ICampaignLevelProvider& _campaign;
	const IGameFeaturesConfiguration& _features;
	IAnalytics& _analytics;
	Subscription _heroSelected;
};

} // namespace rooftop
