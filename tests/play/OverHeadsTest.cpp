/*
 * Checks the bars and the flying numbers above units and cars, from the view models down to the
 * views on the canvas. The fixture opens the battle screen over a world with one hero; a test then
 * spawns foes, adds cars or sends combat messages, lets time pass and compares what Bars(),
 * Shown() and Texts() give. Time has to pass between a change and a look at the views, while
 * several view model values are read at once.
 */
#include "engine/cameras/Camera.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Label.h"
#include "engine/scene/Scenes.h"
#include "game/city/ICar.h"
#include "game/city/IMissionCarsRepository.h"
#include "game/combat/ICombatMessagesReceiver.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "tests/game/units/UnitWorld.h"
#include "tests/ui/LooksRight.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/bars/HealthBarSetPopupView.h"
#include "ui/battle/messages/CombatMessageView.h"
#include "ui/battle/messages/CombatMessagesViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/popups/LoadingPopupViewModel.h"
#include "ui/popups/SettingsPopupViewModel.h"

// What a player reads over the heads of those who fight.

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// A car with just enough to be chased: a name, a body and a status that the test changes by hand.
// It never moves, and asking for its configuration throws, so a bar that came to need it would
// fail loudly.
struct ChasedCar final : ICar, Referable
{
	const std::string& Id() const override { return Name; }
	SceneObject& Body() const override { return *Object; }
	IWebHandle* Handle() const override { return nullptr; }
	CarType Type() const override { return CarType::Mission; }
	float Velocity() const override { return 0; }
	const CarConfiguration& Configuration() const override { throw NotImplementedException("Configuration"); }
	CarStatus& Status() override { return State; }

	std::string Name = "Van";
	Ref<SceneObject> Object = Scenes::Current().Create("Van");
	CarStatus State{.Health = Property<int>(10), .MaxHealth = 10};
};

struct OverHeadsTest : UnitWorld
{
	OverHeadsTest()
	{
		Get<IUINavigator>().Show<LoadingPopupViewModel>(true);
		Get<IUINavigator>().Show<BattleScreenViewModel>();
	}

	HealthBarSetPopupViewModel& Bars() { return *Get<IWindowProvider>().GetPopup<HealthBarSetPopupViewModel>(true); }

	// Pooled views stay on the canvas after use, so being there is not enough: one that is
	// inactive or wholly transparent is left out.
	template<class View>
	static std::vector<View*> Shown()
	{
		std::vector<View*> views = Scenes::Current().Find<Canvas>()->Object().FindAllInChildren<View>();
		std::erase_if(views, [](const View* view) {
			return !view->Object().IsActiveInHierarchy() || CanvasGroup::OpacityOf(view->Object()) == 0;
		});
		return views;
	}

	static std::vector<std::string> Texts()
	{
		std::vector<std::string> texts;
		for (const CombatMessageView* message : Shown<CombatMessageView>())
			texts.push_back(message->Label->Text);
		return texts;
	}

	IUnit& Hero = SpawnHero("Korvex");
};

} // namespace

// The hero's bar is Units[0] and the thug's is Units[1], which the indices here rely on.
TEST_F(OverHeadsTest, EverybodyHasABarThatFollowsHim)
{
	Ref<IUnit> thug = SpawnEnemy("Thug", {0, 0, 4});
	Pass(1);
	EXPECT_EQ(Bars().Units.Count(), 2);
	thug->State().SetHealth(thug->State().HealthLimit().Value() / 2);
	EXPECT_NEAR(Bars().Units[1]->Health.Value(), 0.5f, 0.05f);
	Pass(0.5f);
	const auto bars = Shown<HealthBarView>();
	ASSERT_EQ(bars.size(), 2u);
	// The view's place is compared with the head's place on the screen, its own offset included,
	// to within 5 units.
	const Vector3 head = Camera::FindMain()->WorldToScreen(Bars().Units[1]->HeadPosition.Value() + bars[1]->HeadOffset);
	EXPECT_NEAR(bars[1]->Object().Position().x, head.x, 5);
	EXPECT_NEAR(bars[1]->Object().Position().y, head.y, 5);

	IUnit& brute = SpawnEnemy("Brute", {2, 0, 4});
	Pass(0.5f);
	EXPECT_EQ(Bars().Units.Count(), 2) << "a strong one has a panel";
	ASSERT_EQ(Shown<EliteEnemyHealthBarView>().size(), 1u);
	EXPECT_THAT(FindFaultsOfLook(Shown<EliteEnemyHealthBarView>()[0]->Object()), IsEmpty());
	// The panel itself is still there at 500 m; what goes inactive is the part with his health.
	brute.Body().Transform().SetPosition({0, 0, 500});
	Pass(0.1f);
	EXPECT_FALSE(Shown<EliteEnemyHealthBarView>()[0]->EliteEnemyHealthView->IsActive()) << "he is far away";

	// Another window takes the thug's bar away and leaves the hero's. The foes are destroyed after
	// going back, so the next counts show that their bars don't return.
	Get<IUINavigator>().Show<SettingsPopupViewModel>(true);
	EXPECT_EQ(Bars().Units.Count(), 1) << "the hero's comes with the fight";
	Get<IUINavigator>().Back();
	thug->Body().Transform().Destroy();
	brute.Body().Transform().Destroy();
	Pass(0.5f);
	EXPECT_EQ(Bars().Units.Count(), 1);
	EXPECT_EQ(Bars().EliteUnits.Count(), 0);
	Hero.State().SetHealth(1);
	EXPECT_TRUE(Bars().IsDanger.Value());
	EXPECT_THAT(Complaints(), IsEmpty());
}

// The bar exists from the moment the car is added and is merely invisible until damage comes, so
// the count is 2 before anybody has hit it.
TEST_F(OverHeadsTest, AChasedCarHasABarFromItsFirstDamageUntilItStands)
{
	ChasedCar car;
	auto& cars = Get<IMissionCarsRepository>();
	cars.Add(car, true);
	ASSERT_EQ(Bars().Units.Count(), 2);
	const HealthBarViewModel& bar = *Bars().Units[1];
	EXPECT_TRUE(bar.IsInvisible.Value());
	car.State.Health.Set(5);
	EXPECT_FALSE(bar.IsInvisible.Value());
	EXPECT_EQ(bar.Health.Value(), 0.5f);
	// The flag goes up before the health changes, so whoever hears of the 0 already finds a wreck.
	car.State.IsWrecked = true;
	car.State.Health.Set(0);
	EXPECT_TRUE(bar.IsInvisible.Value());
	Pass(0.1f);
	ChasedCar police;
	// Added with false, it gets no bar: the 2 are still the hero's and the wreck's, and Clear()
	// leaves the hero's alone.
	cars.Add(police, false);
	EXPECT_EQ(Bars().Units.Count(), 2);
	cars.Clear();
	EXPECT_EQ(Bars().Units.Count(), 1);
}

TEST_F(OverHeadsTest, EachBlowIsANumberThatFliesOff)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 2});
	Pass(1);
	auto& messages = Get<ICombatMessagesReceiver>();
	// The second round repeats the first to see the pool at work: six numbers are shown in all,
	// yet three items exist in the end.
	for (int time = 0; time < 2; ++time)
	{
		messages.BuildMessage(thug, CombatMessageType::Damage, 25, &Hero);
		messages.BuildMessage(Hero, CombatMessageType::Damage, 10, &thug);
		messages.BuildMessage(Hero, CombatMessageType::Block, 0, &thug);
		messages.BuildMessage(thug, CombatMessageType::Focus, 0, nullptr); // nobody reads that
		// What he deals is a bare number, what he takes has a minus, and a block is a word.
		EXPECT_THAT(Texts(), ElementsAre("25", "-10", "Blocked"));
		Pass(1.2f);
		EXPECT_THAT(Texts(), IsEmpty());
	}
	EXPECT_EQ((Get<IWindowProvider>().GetPopup<CombatMessagesViewModel>(true)->Items.Count()), 3) << "they are used again";
	EXPECT_THAT(Complaints(), IsEmpty());
}

// Two seconds pass first, so that what the bars need to appear is not counted. The check for 13,
// twelve thugs and the hero, makes sure that the 0 is measured with a full screen.
TEST_F(OverHeadsTest, TakeNoMemoryBetweenBlows)
{
	for (int i = 0; i < 12; ++i)
		SpawnEnemy("Thug", {static_cast<float>(i % 4), 0, 10 + static_cast<float>(i)});
	Pass(2);
	EXPECT_EQ(Shown<HealthBarView>().size(), 13u);
	EXPECT_EQ(Game.CountAllocationsOfASecond(), 0);
}
