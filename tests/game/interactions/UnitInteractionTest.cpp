/*
 * Tests the controller that lets a unit be talked to: when it notices a hero in its zone, and how
 * its idle and start actions run and are cancelled. The controller announces heroes with signals
 * on the bus, which the fixture collects in Heard. Nod stands in for an action in both lists and
 * notes its unit in Seen. Flows started through Talks go on while Pass moves time forward.
 * Noticing a hero requires SetInteractionState(true) first.
 */
#include "base/events/SignalBus.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/interactions/InteractionSignals.h"
#include "game/interactions/UnitInteractionConfiguration.h"
#include "game/interactions/UnitInteractionController.h"
#include "game/movement/ITriggerCollisionDetector.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/UnitLayers.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::Contains;
using testing::ElementsAre;
using testing::Not;

namespace rooftop {

// Takes half a second.
struct Nod final : IInteractionAction
{
	int Times = 0;
	Ref<IUnit> Who;
	// Shared by all instances and kept from one test to the next, so the fixture has to clear it.
	inline static std::vector<const IUnit*> Seen;

	void InitializeUnit(Ref<IUnit> unit) override { Who = unit; }
	Flow<> Invoke(CancellationToken cancellation) override
	{
		// Noted before the delay, so Seen counts the actions that began and not those that
		// finished.
		Seen.push_back(Who.Get());
		co_await Delay(0.5f, cancellation);
	}

	DESCRIBED(Nod)
};
DESCRIBE_DERIVED(Nod, IInteractionAction, Times)

} // namespace rooftop

namespace {

struct UnitInteractionTest : UnitWorld
{
	UnitInteractionTest()
	{
		Nod::Seen.clear();
		Talk.StartActions.Add(Make<Nod>());
		Talk.IdleActions.Add(Make<Nod>());
		Baker.SetConfiguration(Talk);
		Baker.Zone().SetRadius(2);
	}

	static UnitInteractionController& TalkOf(IUnit& unit)
	{
		return *unit.Body().Transform().Find<UnitInteractionController>();
	}

	IUnit& Hero = SpawnHero("Korvex", {0, 0, -6});
	IUnit& Neighbour = SpawnNeutral("Passerby", {0, 0, 0});
	UnitInteractionController& Baker = TalkOf(Neighbour);
	UnitInteractionConfiguration Talk;
	std::vector<std::string> Heard;
	Subscription Entry = Get<SignalBus>().Subscribe<UnitEnterToInteractionZoneSignal>([this] { Heard.emplace_back("comes"); });
	Subscription Exit = Get<SignalBus>().Subscribe<UnitLeaveInteractionZoneSignal>([this] { Heard.emplace_back("goes"); });
	// Declared last and so destroyed first, before the configuration and the subscriptions.
	Flows Talks;
};

} // namespace

TEST_F(UnitInteractionTest, TheHeroIsNoticedWhileHeCanTalk)
{
	EXPECT_FALSE(Baker.IsInteractable()) << "until somebody says so";
	Baker.SetInteractionState(true);
	EXPECT_TRUE(Baker.IsInteractable());
	// Stands 1 away and well inside the zone, but is no hero.
	SpawnNeutral("Passerby", {1, 0, 0});
	Pass(0.2f);
	EXPECT_THAT(Heard, ElementsAre()) << "others may pass";
	Hero.Body().Transform().SetPosition(Neighbour.Body().Position() - Vector3::Forward);
	Pass(0.2f);
	EXPECT_THAT(Heard, ElementsAre("comes"));

	// Arrives inside the zone and is announced, although nobody announced that the first hero
	// left.
	IUnit& next = SpawnHero("Varu", {0, 0, 1});
	Pass(0.2f);
	EXPECT_THAT(Heard, ElementsAre("comes", "comes")) << "the next hero stands there too";
	// Switching off reports the leaving at once, without a frame. When the hero really walks off
	// later, it isn't reported a second time.
	Baker.SetEnabled(false);
	EXPECT_THAT(Heard, ElementsAre("comes", "comes", "goes"));
	next.Body().Transform().SetPosition(Neighbour.Body().Position() + Vector3::Forward * 6);
	Pass(0.2f);
	EXPECT_EQ(Heard.size(), 3u);
}

TEST_F(UnitInteractionTest, WhoPassesInASkillDoesNotTalk)
{
	Baker.SetInteractionState(true);
	SceneObject& hero = Hero.Body().Transform();
	const Vector3 away = hero.Position();
	const Vector3 near = Neighbour.Body().Position() - Vector3::Forward;
	// On this layer the zone doesn't notice the hero. He goes in and out again before his layer is
	// restored, so he must not be announced.
	SetLayer(Hero, LayerName::Skill);
	hero.SetPosition(near);
	Pass(0.2f);
	hero.SetPosition(away);
	Pass(0.2f);
	RestoreLayer(Hero);
	Pass(0.2f);
	EXPECT_THAT(Heard, Not(Contains("comes")));
	Heard.clear();

	SetLayer(Hero, LayerName::Skill);
	hero.SetPosition(near);
	Pass(0.2f);
	// This time the skill ends inside the zone, and getting his layer back is enough to be noticed
	// without moving.
	RestoreLayer(Hero);
	Pass(0.2f);
	EXPECT_THAT(Heard, ElementsAre("comes")) << "it ended there";
	// Both calls end the interaction, but together they must report the leaving just once.
	Baker.SetInteractionState(false);
	Baker.SetEnabled(false);
	EXPECT_THAT(Heard, ElementsAre("comes", "goes")) << "also from a zone that is off";
}

TEST_F(UnitInteractionTest, EnemiesCanTalkToo)
{
	IUnit& boss = SpawnEnemy("Brute", {0, 0, 8});
	TalkOf(boss).SetConfiguration(Talk);
	TalkOf(boss).Zone().SetRadius(2);
	TalkOf(boss).SetInteractionState(true);
	// He stands at 7, 1 away from the boss and far from the neighbour, so the signal comes from
	// the boss.
	Hero.Body().Transform().SetPosition(boss.Body().Position() - Vector3::Forward);
	Pass(0.2f);
	EXPECT_THAT(Heard, ElementsAre("comes"));
}

TEST_F(UnitInteractionTest, HeIsIdleUntilSomebodyTalksToHim)
{
	Baker.SetInteractionState(true);
	Task<> idle = Talks.Start(Baker.StartIdle());
	// Idle actions repeat: with half a second for each, they begin at 0, 0.5 and 1.0, which makes
	// three in 1.3 seconds.
	Pass(1.3f);
	EXPECT_THAT(Nod::Seen, ElementsAre(&Neighbour, &Neighbour, &Neighbour));
	// Talking cancels the idle flow, which still counts as succeeded, and adds the fourth Nod.
	Task<> talk = Talks.Start(Baker.StartInteraction());
	Pass(0.1f);
	EXPECT_EQ(idle.Status(), TaskStatus::Succeeded);
	EXPECT_TRUE(talk.IsPending());
	// The talk takes 0.5 seconds and is over after 0.7 in all. If idling had resumed, there would
	// be a fifth Nod.
	Pass(0.6f);
	EXPECT_EQ(talk.Status(), TaskStatus::Succeeded);
	EXPECT_EQ(Nod::Seen.size(), 4u) << "he doesn't go on by himself";

	talk = Talks.Start(Baker.StartInteraction());
	Baker.SetInteractionState(false);
	// Far less than the half second the action takes, so the talk can only have ended by being
	// cancelled.
	Pass(0.1f);
	EXPECT_EQ(talk.Status(), TaskStatus::Succeeded) << "cancelled, and quietly";
	Baker.DisableIdleActions();
	EXPECT_FALSE(Talks.Start(Baker.StartIdle()).IsPending());
}

TEST_F(UnitInteractionTest, HeMayGoInTheMiddleOfATalk)
{
	Task<> talk = Talks.Start(Baker.StartInteraction());
	Pass(0.1f);
	// The action is still in its delay when its unit goes. The flow has to end without an error
	// being logged.
	Neighbour.Body().Destroy();
	Pass(1);
	EXPECT_EQ(talk.Status(), TaskStatus::Succeeded);
	EXPECT_THAT(Complaints(), testing::IsEmpty());
}
