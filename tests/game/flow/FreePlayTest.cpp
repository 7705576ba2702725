/*
 * Checks when the hero counts as free between missions, and when he counts as inactive. The
 * fixture sets up a state in which he is free; the tests then add a fight, a popup, a restart or a
 * touch, and look at the two status properties.
 */
#include "engine/input/Input.h"
#include "game/flow/IFreePlayStatusProvider.h"
#include "game/flow/IInactiveStatusProvider.h"
#include "game/signals/MissionSignals.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/GameState.h"
#include "metagame/state/MissionChainState.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

using namespace rooftop;

// The hero stands in the street between two missions.
struct FreePlayTest : UnitWorld
{
	FreePlayTest()
	{
		// The members below are initialised before this body runs, so the hero and both providers
		// already exist when the first frames pass.
		Get<IGameStateStorage>().Get().MissionChainState->IsSideMissionChainActive = true;
		Get<IViewNavigationTrackingService>().ShowView("BattleScreenViewMediator");
		Pass(0.1f);
	}

	// Lets a few frames pass before it reads, so that the status can follow the change just made.
	// The check after the restart signal reads the property directly, because there it must change
	// without a frame.
	bool IsFree()
	{
		Pass(0.1f);
		return FreePlay.IsFreePlay().Value();
	}

	IUnit& Hero = SpawnHero("Korvex");
	IFreePlayStatusProvider& FreePlay = Get<IFreePlayStatusProvider>();
	const Property<bool>& IsInactive = Get<IInactiveStatusProvider>().IsInactive();
};

TEST_F(FreePlayTest, ItIsWhileNothingImportantGoesOn)
{
	EXPECT_TRUE(IsFree());
	Hero.State().Attributes().TryApply(UnitAttribute::ForceInBattle);
	EXPECT_FALSE(IsFree());
	Hero.State().Attributes().TryRemove(UnitAttribute::ForceInBattle);
	EXPECT_TRUE(IsFree());
	Get<IViewNavigationTrackingService>().ShowView("SettingsPopupViewMediator");
	EXPECT_FALSE(IsFree());
	Get<IViewNavigationTrackingService>().HideView("SettingsPopupViewMediator");
	EXPECT_TRUE(IsFree());

	Get<SignalBus>().Fire(MissionRestartSignal{});
	EXPECT_FALSE(FreePlay.IsFreePlay().Value()) << "at once";
}

TEST_F(FreePlayTest, WhoPressesNothingMeanwhileIsInactive)
{
	EXPECT_TRUE(IsInactive.Value());
	Input::Current().Touch(0, {10, 10});
	Pass(0.1f);
	EXPECT_FALSE(IsInactive.Value());
	Input::Current().Lift(0);
	Pass(0.1f);
	EXPECT_TRUE(IsInactive.Value());
	// Nobody touches the screen here, so it is the fight alone that ends the inactivity.
	Hero.State().Attributes().TryApply(UnitAttribute::ForceInBattle);
	Pass(0.1f);
	EXPECT_FALSE(IsInactive.Value()) << "he waits for his chance";
}
