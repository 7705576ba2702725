#include "app/windows/heroes/HeroHuntGuide.h"

#include "base/ids/LocalizationId.h"
#include "base/maths/Vector3.h"
#include "engine/rendering/Screen.h"
#include "game/city/IHeroBoxService.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/hints/UIHintService.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/progress/BattlePassScreenModel.h"
#include "ui/progress/DistrictProgressionViewModel.h"

namespace rooftop {

void HeroHuntGuide::ShowReward(const CharacterId& hero, int battlePassLevel)
{
	_navigator.Show<BattleScreenViewModel>();
	if (_features.Get().IsBattlePassEnabled)
		return _navigator.Show<BattlePassScreenModel>()->SnapToCurrentElement.Execute(battlePassLevel);
	const auto screen = _windows.GetScreen<DistrictProgressionViewModel>();
	screen->SelectedDistrictId.Set(_progressions.GetAllProgressions().front().DistrictId());
	screen->OpenRewardCharacterId.Set(hero);
	screen->OpenedFrom.SetAndTell("HeroScreen");
	_navigator.Show<DistrictProgressionViewModel>();
}

void HeroHuntGuide::ShowHeroBox(const CharacterId& hero)
{
	const Ref<IHeroBox> box = _boxes.FindHeroBox(hero);
	if (box && box->IsLocked())
	{
		const Rect screen = Screen::Current().SafeArea();
		const Vector3 middle(screen.x + screen.width / 2, screen.y + screen.height / 2, 0);
		return _hints.ShowDefault(middle, LocalizationId("Progress/DistrictLocked"));
	}
	_navigator.Show<BattleScreenViewModel>();
	if (box)
		box->EnableHighlight();
}

} // namespace rooftop
