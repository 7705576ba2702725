/*
 * Plays the mission with the car that has to be stopped, through its film, the hero's flight to
 * the car, the tapping on it and the ways it can end. The fixture brings the game to that mission,
 * waits for the car and lets the player act; a test then makes him rest or interferes at a chosen
 * moment. The small questions of the fixture tell the phases apart, and Until waits for them. What
 * matters afterwards is that the hero can move again at normal speed and that the mission can
 * still be won.
 */
#include "engine/canvas/EventSystem.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/scene/SceneObject.h"
#include "game/city/ICar.h"
#include "game/city/IMissionCarsRepository.h"
#include "game/city/cars/CarController.h"
#include "game/city/cars/CarTrafficService.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "tests/play/PlayedGame.h"
#include "ui/battle/input/QTEButtonView.h"
#include "ui/battle/marks/IndicatorsPopupViewModel.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/tutorials/ITutorialTargetObjectRegistry.h"

#include <algorithm>

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct ChaseTest : GameRuns
{
	// Game is a member and so is built before this body runs. EXPECT stands here because
	// GoogleTest's ASSERT can't be used in a constructor.
	ChaseTest()
	{
		Game.GoTo("Somebody else at the wheel");
		EXPECT_TRUE(Game.Until([&] { return bool(Car()); }));
		Game.Play();
	}

	// Asked anew at each call, and empty until the mission has its car.
	Ref<ICar> Car() { return Game.Get<IMissionCarsRepository>()->HidingFromChaseCar(); }
	bool IsDragged() { return Game.Hero()->State().Attributes().Has(UnitAttribute::CinematicPlaying); }
	// Slow motion counts as not free, even if he could move: the time scale has to be exactly 1.
	bool IsFree()
	{
		return Game.Hero() && !Game.Hero()->State().DisableMovementInput() && FrameLoop::Current().Time().TimeScale() == 1;
	}
	// Tells the flight by the wind at his back: without a hero, or without a Headwind child, the
	// answer is no.
	bool IsOnHisWayToTheCar()
	{
		const SceneObject* wind = Game.Hero() ? Game.Hero()->Body().Transform().FindChild("Headwind") : nullptr;
		return wind && wind->IsActive();
	}
	// Static, so that Until can take it as a condition without a lambda.
	static bool HasButtonToTap()
	{
		const std::vector<PointerEvents*> shown = EventSystem::Current().FindPressable();
		return std::ranges::any_of(shown, [](const PointerEvents* part) { return part->Object().Find<QTEButtonView>(); });
	}

	PlayedGame Game{Folder};
};

} // namespace

// The player stops as soon as there is something to tap, so the hero has to fall off. StopForce
// has to be back at 0, so the next try begins from nothing, and with the player acting again the
// mission is won.
TEST_F(ChaseTest, WhoeverIsTooSlowFallsOffAndTriesAgain)
{
	ASSERT_TRUE(Game.Until(HasButtonToTap));
	Game.Rest();
	EXPECT_TRUE(IsDragged());
	EXPECT_LT(Distance(Game.Hero()->Body().Position(), Car()->Body().Position()), 8);
	ASSERT_TRUE(Game.Until([&] { return !IsDragged(); }));
	EXPECT_EQ(Car()->Status().StopForce, 0);
	EXPECT_FALSE(Car()->Status().IsCrashed());
	Game.Engine.Frames(60);
	EXPECT_TRUE(PhoneHands(0).FindButton("Joystick")) << "he has his buttons back";
	EXPECT_TRUE(Game.Until([&] { return IsFree(); })) << "the car has left his sight";

	Game.Play();
	EXPECT_TRUE(Game.PlayMissions(1));
	EXPECT_THAT(Game.Story.back(), testing::HasSubstr("won"));
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(ChaseTest, InItsFilmTheCarDrivesThroughNobody)
{
	const CarTrafficService& traffic = Game.Engine.Services().Resolve<CarTrafficService>();
	int frames = 0;
	// Looks at each frame of the film, for 1200 at most, so a film that doesn't end can't hang the
	// test.
	for (; Car()->Status().IsCutscenePlaying && frames < 1200; ++frames)
	{
		for (const CarController* other : traffic.TrafficCars())
			EXPECT_GT(Distance(other->Object().Position(), Car()->Body().Position()), 2) << frames;
		Game.Engine.Frames(1);
	}
	// With no film the loop wouldn't run once and nothing would have been compared.
	EXPECT_GT(frames, 200);
}

TEST_F(ChaseTest, WhoeverAimsAtTheCarIsHelped)
{
	const auto marks = Game.Get<IWindowProvider>()->GetPopup<IndicatorsPopupViewModel>(true);
	ASSERT_TRUE(Game.Until([&] { return marks->IsWebIndicatorHasMissionStyle.Value(); }));
	// Kept from here on, so the same object that is lit now can be seen to go dark once the car is
	// away.
	const auto highlights = Game.Get<ITutorialTargetObjectRegistry>()->FindGameObjects("ChaseCar_ZipHighlight");
	ASSERT_FALSE(highlights.empty());
	EXPECT_TRUE(highlights.front()->IsActiveInHierarchy());
	Game.Rest();
	EXPECT_TRUE(Game.Until([] { return FrameLoop::Current().Time().TimeScale() < 1; }));
	EXPECT_TRUE(marks->ZipButton.Value());
	EXPECT_TRUE(marks->CarIndicator.Value());
	EXPECT_TRUE(Game.Until([&] { return IsFree(); })) << "it gets away";
	EXPECT_FALSE(highlights.front()->IsActiveInHierarchy());
}

// The car is beaten to pieces instead of being braked by taps. The mission has to count as won all
// the same, and the hero has to be free.
TEST_F(ChaseTest, ACarThatIsDestroyedIsStoppedToo)
{
	while (Car()->Status().Health.Value() > 0)
		HitCar(*Car());
	EXPECT_TRUE(Game.PlayMissions(1));
	EXPECT_THAT(Game.Story.back(), testing::HasSubstr("won"));
	EXPECT_TRUE(Game.Until([&] { return IsFree(); }));
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), IsEmpty());
}

// The level changes in the middle of the flight. Both its wind and its hold on his movement have
// to end, although he doesn't reach the car.
TEST_F(ChaseTest, NothingBlowsBehindHimWhenItEndsOnHisWayToTheCar)
{
	ASSERT_TRUE(Game.Until([&] { return IsOnHisWayToTheCar(); }));
	Game.Rest();
	Game.Get<IDebugOptionsPanel>()->Use("SetLevel = 2; Set Level");
	EXPECT_TRUE(Game.Until([&] { return IsFree() && !IsOnHisWayToTheCar(); }));
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(ChaseTest, NoKeyChangesTheHeroOnHisWayToTheCar)
{
	Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(CharacterId::Varu, 1));
	auto& squad = *Game.Get<IHeroesSquadService>();
	squad.RemoveAllTemporary(); // as if nobody were lent for it
	// There have to be two in the squad, or the key would have nobody to change to and the test
	// would pass for nothing.
	ASSERT_TRUE(Game.Until([&] { return squad.Members().Count() > 1 && IsOnHisWayToTheCar(); }));
	Game.Get<IInputManager>()->Press("Hero1");
	EXPECT_EQ(squad.SelectedMember().CharacterId(), CharacterId::Korvex);
}

TEST_F(ChaseTest, AnotherHeroCanTakeOverWhileTheCarIsBraked)
{
	ASSERT_TRUE(Game.Until(HasButtonToTap));
	// Changes the hero while the old one is being dragged. The new one has to finish the mission,
	// and he mustn't be left with the marks of the drag.
	Game.Get<IDebugOptionsPanel>()->Use("Select Character = Varu; Unlock Character; Play Character");
	EXPECT_TRUE(Game.PlayMissions(1));
	EXPECT_THAT(Game.Story.back(), testing::HasSubstr("won"));
	EXPECT_TRUE(Game.Until([&] { return IsFree() && !IsDragged(); }));
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), IsEmpty());
}
