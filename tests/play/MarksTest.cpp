/*
 * Tells the game's signals about missions and alerts, and checks which marks the battle screen
 * shows for them, where they lie and how they look. The fixture opens the battle screen before any
 * signal is told, so there is something to answer it. MarkMission then sets up a target and
 * announces it, Pass lets time run until the marks have settled, and Names reads back those that
 * can be seen. Checks made without a Pass in between look at what a signal does at once.
 */
#include "base/events/SignalBus.h"
#include "engine/cameras/Camera.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/rendering/Screen.h"
#include "engine/scene/Scenes.h"
#include "game/combat/IDeathHandler.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/SpawnPointId.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/EncounterSignals.h"
#include "game/signals/HeroSenseSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/marks/IndicatorView.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/popups/LoadingPopupViewModel.h"

// What leads a player to his missions and to what his hero senses.

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct MarksTest : UnitWorld
{
	MarksTest()
	{
		Get<IUINavigator>().Show<LoadingPopupViewModel>(true);
		Get<IUINavigator>().Show<BattleScreenViewModel>();
		Pass(0.5f);
	}

	template<class Signal>
	void Tell(const Signal& signal) { Game.Engine.Services().Signals().Tell(signal); }

	// So many metres ahead of the hero, or behind him.
	void MarkMission(
		const char* name, MissionFamily family, float distance, IndicatorType type = IndicatorType::Encounter)
	{
		// The signal carries only an id, so the place has to be in the storage under that id
		// before the signal is told. With the hero's forward direction, 20 lands ahead of him and
		// -50 behind.
		SceneObject& place = Scenes::Current().Create(name);
		place.SetPosition(Hero.Body().Position() + Hero.Body().Forward() * distance);
		Get<ISpawnPointsStorage>().Add(SpawnPointId(name), place);
		Tell(ShowMissionIndicatorSignal{SpawnPointId(name), type, family, MissionType::Fight});
	}

	// Marks that are inactive or fully transparent are left out. The rest keep their order in the
	// canvas, on which the tests rely when they take marks[0] or compare lists of names.
	static std::vector<IndicatorView*> Marks()
	{
		std::vector<IndicatorView*> marks = Scenes::Current().Find<Canvas>()->Object().FindAllInChildren<IndicatorView>();
		std::erase_if(marks, [](const IndicatorView* mark) {
			return !mark->Object().IsActiveInHierarchy() || CanvasGroup::OpacityOf(mark->Object()) == 0;
		});
		return marks;
	}

	static std::vector<std::string> Names()
	{
		std::vector<std::string> names;
		for (const IndicatorView* mark : Marks())
			names.push_back(mark->ViewModel()->Id.Value());
		return names;
	}

	// Members are made before the constructor's body runs, so the hero is there when the battle
	// screen opens.
	IUnit& Hero = SpawnHero("Korvex");
};

} // namespace

TEST_F(MarksTest, LieOverTheirTargetsOrPointToThemFromTheEdge)
{
	MarkMission("Ahead", MissionFamily::Campaign, 20);
	MarkMission("Behind", MissionFamily::Side, -50);
	Pass(0.5f);
	const auto marks = Marks();
	ASSERT_EQ(marks.size(), 2u);
	const Vector3 ahead = Camera::FindMain()->WorldToScreen(marks[0]->ViewModel()->Target.Value()->Position());
	EXPECT_NEAR(marks[0]->Object().Position().x, ahead.x, 3);
	EXPECT_NEAR(marks[0]->Object().Position().y, ahead.y, 3);
	EXPECT_EQ(marks[0]->DistanceLabel->Text, "20m");
	EXPECT_FALSE(marks[0]->DirectionArrow->IsActive());

	EXPECT_EQ(marks[1]->DistanceLabel->Text, "50m");
	EXPECT_TRUE(marks[1]->DirectionArrow->IsActive());
	const Vector3 edge = marks[1]->Object().Position();
	// Takes the depth of the mark itself, so the length below is measured across the screen alone.
	const Vector3 middle = {Screen::Current().Width / 2.0f, Screen::Current().Height / 2.0f, edge.z};
	EXPECT_GT((edge - middle).Length(), 400);
	// Twice the middle is the full width and height, so the mark must lie well away from the
	// centre and yet inside the screen.
	EXPECT_TRUE(edge.x > 0 && edge.x < middle.x * 2 && edge.y > 0 && edge.y < middle.y * 2);

	Tell(HideMissionIndicatorSignal(SpawnPointId("Behind")));
	EXPECT_THAT(Names(), ElementsAre("Ahead"));
	// A mark that stays on the screen may not allocate memory while it is kept up to date.
	EXPECT_EQ(Game.CountAllocationsOfASecond(), 0);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(MarksTest, OfOptionalMissionsOneIsShownAndTheSenseShowsAll)
{
	MarkMission("Crime", MissionFamily::Encounter, 30);
	MarkMission("Camp", MissionFamily::DazuCamp, 20);
	MarkMission("Portal", MissionFamily::Portal, 10);
	// No time has passed yet, so the first one still stands although the later ones are nearer.
	EXPECT_THAT(Names(), ElementsAre("Crime")) << "new ones wait";
	Pass(0.5f);
	EXPECT_THAT(Names(), ElementsAre("Portal")) << "the nearest";
	Tell(HeroSenseActivatedSignal{});
	// All three are still shown after 4 seconds and only the nearest after 6, so the effect of the
	// sense ends between the two.
	Pass(4);
	EXPECT_THAT(Names(), ElementsAre("Crime", "Camp", "Portal"));
	Pass(2);
	EXPECT_THAT(Names(), ElementsAre("Portal"));

	// At 90 it is the farthest of the four, yet it is chosen after the win, because those at 30,
	// 20 and 10 were near at that moment.
	MarkMission("Far", MissionFamily::Event, 90); // still in the town
	Tell(EncounterCompletedSignal{});
	Pass(0.5f);
	EXPECT_THAT(Names(), ElementsAre("Far")) << "something else than what was near when he won";
}

TEST_F(MarksTest, TheCampaignsMarkPulsesAndFadesWhereTheHeroArrives)
{
	MarkMission("Next", MissionFamily::Campaign, 20, IndicatorType::Fight);
	Pass(0.5f);
	ASSERT_THAT(Names(), ElementsAre("Next"));
	// Kept for the whole test, as the same view is used again for another mission at the end.
	const SceneObject& light = Marks()[0]->Highlight->Object();
	const float before = light.LocalScale().x;
	Pass(0.3f);
	EXPECT_NE(light.LocalScale().x, before);
	const Vector3 place = Marks()[0]->ViewModel()->Target.Value()->Position();
	// Four from the place the mark is gone, at twelve it is back, so the border lies between them.
	Hero.Body().ForceMoveTo(place + Vector3{0, 0, -4});
	Pass(0.2f);
	EXPECT_THAT(Names(), IsEmpty());
	Hero.Body().ForceMoveTo(place + Vector3{0, 0, -12});
	Pass(0.2f);
	EXPECT_THAT(Names(), ElementsAre("Next"));

	// Waits until the pulse is clearly above 0.4, so that the check at the end proves the size was
	// set anew and not met by chance.
	while (light.LocalScale().x < 0.45f)
		Pass(0.05f);
	Tell(HideMissionIndicatorSignal(SpawnPointId("Next")));
	MarkMission("Crime", MissionFamily::Encounter, 10);
	Pass(0.5f);
	ASSERT_EQ(&Marks().at(0)->Highlight->Object(), &light);
	EXPECT_FLOAT_EQ(light.LocalScale().x, 0.4f) << "others don't pulse, and have their own size";
}

TEST_F(MarksTest, AnEnemysMarkGoesWithHim)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 5});
	Tell(ShowAlertSignal{
		.Name = "Thug", .Target = thug.Body().Transform(), .Unit = thug, .IndicatorType = IndicatorType::EnemyAlert});
	// Has the same target as the other alert but no unit, and shows a timer. The thug stands in
	// view, so this mark stays hidden.
	Tell(ShowAlertSignal{.Name = "Bomb", .Target = thug.Body().Transform(), .IndicatorType = IndicatorType::Suitcase,
		.TimerSeconds = 9, .IsTimerVisible = true});
	Pass(0.5f);
	EXPECT_THAT(Names(), ElementsAre("Thug")) << "a countdown is only for what can't be seen";
	thug.State().Attributes().TryApply(UnitAttribute::Dying);
	thug.DeathHandler().Death();
	EXPECT_THAT(Names(), IsEmpty());
	Tell(HideAlertSignal{"Bomb"});
	// The second time the name is no longer known, which must pass without a complaint.
	Tell(HideAlertSignal{"Bomb"});
	EXPECT_THAT(Complaints(), IsEmpty());
}
