/*
 * Strikes blows between a hero and others, lets time pass and counts the signals that show an
 * enemy group. The hero's own blows start the wait, and each new one starts it over. Disabling the
 * highlighter drops a wait that is under way.
 */
#include "base/events/SignalBus.h"
#include "game/camera/IEnemiesCombatHighlighter.h"
#include "game/enemies/IEnemyController.h"
#include "game/signals/IndicatorSignals.h"
#include "game/units/IUnit.h"
#include "tests/game/combat/FightWorld.h"

using namespace rooftop;

namespace {

struct CombatHighlightTest : FightWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	IUnit& Thug = SpawnEnemy("Thug", {0, 0, 1.5f});
	IEnemiesCombatHighlighter& Highlighter = Get<IEnemiesCombatHighlighter>();
	int Shown = 0;
	// Held as a member, so the handler listens for as long as the fixture lives.
	Subscription Groups = Get<SignalBus>().Subscribe<ActivateEnemyGroupIndicatorsSignal>(
		[this](const ActivateEnemyGroupIndicatorsSignal& signal) {
			EXPECT_EQ(signal.GroupId, Thug.EnemyController()->EnemyGroup());
			++Shown;
		});
};

} // namespace

TEST_F(CombatHighlightTest, APauseAfterTheLastBlowShowsWhoBelongsTogether)
{
	Highlighter.Enable();
	Strike(Thug, Hero, "LightHit");
	Pass(6);
	EXPECT_EQ(Shown, 0) << "the hero struck nobody";
	// Nine seconds of fighting show nothing, as no gap exceeds three. Three more complete the
	// pause.
	for (int i = 0; i < 3; ++i)
	{
		Strike(Hero, Thug, "LightHit");
		Pass(3);
	}
	EXPECT_EQ(Shown, 0);
	Pass(3);
	EXPECT_EQ(Shown, 1);
	Pass(6);
	EXPECT_EQ(Shown, 1);

	// Takes out earlier complaints, so the check below sees new ones alone.
	Complaints();
	Strike(Hero, SpawnNeutral("Passerby", {0, 0, 3}), "LightHit");
	Pass(6);
	EXPECT_EQ(Shown, 1) << "he belongs to nobody";
	EXPECT_THAT(Complaints(), testing::IsEmpty());

	Strike(Hero, Thug, "LightHit");
	Highlighter.Disable();
	Pass(6);
	EXPECT_EQ(Shown, 1) << "the mission is over";
}
