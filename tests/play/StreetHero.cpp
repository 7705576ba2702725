/*
 * Sets up a street fight without a mission for tests that touch the battle screen: the hero is
 * granted, selected, spawned and placed, then followed by the camera and shown under the screen.
 */
#include "tests/play/StreetHero.h"

#include "game/camera/ICameraManager.h"
#include "game/camera/UnitTransformFollower.h"
#include "game/flow/IPlayerFactory.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/popups/LoadingPopupViewModel.h"

namespace rooftop {

// UnitWorld is the first base, so Game already exists when Touches takes its engine.
StreetHero::StreetHero(CharacterId hero) : Touches(Game.Engine)
{
	Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(hero, 1));
	Get<IHeroesSquadService>().TrySelectMember(hero);
	Get<IPlayerFactory>().SpawnPlayer(Get<IHeroesSquadService>().SelectedMember());
	Hero().Body().Transform().SetPosition({0, 0.02f, -30});
	Hero().SetActive(true);
	Get<ICameraManager>().SetTarget(Get<UnitTransformFollower>().FollowTransform());
	Get<ICameraManager>().SetCamera(CameraType::Game);
	Get<IUINavigator>().Show<LoadingPopupViewModel>(true);
	Get<IUINavigator>().Show<BattleScreenViewModel>();
	// A second for the screen to come up before a test looks for its buttons.
	Frames(60);
}

// Asked anew on each call, so it follows a change of player.
IUnit& StreetHero::Hero() { return *Get<IPlayerProvider>().Player(); }

std::vector<std::string> StreetHero::Errors() const
{
	std::vector<std::string> errors = Game.LoggedAs(LogType::Error);
	std::ranges::move(Game.LoggedAs(LogType::Exception), std::back_inserter(errors));
	return errors;
}

} // namespace rooftop
