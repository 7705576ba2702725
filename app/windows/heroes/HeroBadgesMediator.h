#pragma once

#include "app/windows/WindowPart.h"
#include "ui/heroes/SkillsScreenViewModel.h"

namespace rooftop {

class IViewCharacterSelectionProvider;
class IVisualNotificationsService;
struct CharacterResourceConfig;
struct ResourcesPopupViewModel;

// On the screen of the heroes: which tabs have something new for the selected one, and how much he has to spend.
class HeroBadgesMediator final : public WindowPart<SkillsScreenViewModel>
{
public:
	HeroBadgesMediator(IWindowModelsFactory& windows, IViewCharacterSelectionProvider& selection,
		IVisualNotificationsService& badges, const CharacterResourceConfig& resources);

protected:
	void AfterShow() override;

private:
	void ShowHero(const CharacterId& hero);

	IViewCharacterSelectionProvider& _selection;
	IVisualNotificationsService& _badges;
	const CharacterResourceConfig& _resources;
	std::shared_ptr<ResourcesPopupViewModel> _counter;
	std::vector<Subscription> _heroBadges;
};

} // namespace rooftop
