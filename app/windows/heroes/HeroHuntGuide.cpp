/*
 * Takes the player to the place where a hero can be won. Both ways open the battle screen first,
 * then go on to the battle pass, the district progression or a highlighted box.
 */
#include "app/windows/heroes/HeroHuntGuide.h"

#include "game/city/IHeroBoxService.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/progress/BattlePassScreenModel.h"
#include "ui/progress/DistrictProgressionViewModel.h"

namespace rooftop {

void HeroHuntGuide::ShowReward(const CharacterId& hero, int battlePassLevel)
{
	_navigator.Show<BattleScreenViewModel>();
	// With the battle pass on, only the level matters and the hero is ignored; with it off, it is
	// the other way round.
	if (_features.Get().IsBattlePassEnabled)
		return _navigator.Show<BattlePassScreenModel>()->SnapToCurrentElement.Execute(battlePassLevel);
	const auto screen = _windows.GetScreen<DistrictProgressionViewModel>();
	// The screen model is filled before the screen is shown, so it opens on the first district
	// with this hero already set.
	screen->SelectedDistrictId.Set(_progressions.GetAllProgressions().front().DistrictId());
	screen->OpenRewardCharacterId.Set(hero);
	screen->OpenedFrom.SetAndTell("HeroScreen");
	_navigator.Show<DistrictProgressionViewModel>();
}

void HeroHuntGuide::ShowHeroBox(const CharacterId& hero)
{
	_navigator.Show<BattleScreenViewModel>();
	// Without a box for him the player simply stays on the battle screen.
	if (const Ref<IHeroBox> box = _boxes.FindHeroBox(hero))
		box->EnableHighlight();
}

} // namespace rooftop
