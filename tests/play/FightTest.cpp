#include "engine/assets/Assets.h"
#include "engine/flow/Flows.h"
#include "engine/input/Input.h"
#include "engine/scene/Scenes.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/SpawnPointId.h"
#include "game/missions/phases/PhasesMissionLoop.h"
#include "game/missions/places/MissionEnvironment.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

namespace {

// A player who knows one trick: the attack key.
struct FightTest : UnitWorld
{
	FightTest() : UnitWorld(PlayedOn::Pc) { Pass(0.5f); }

	IUnit& Hero = SpawnHero("Korvex");

	static bool IsDead(const IUnit& unit) { return unit.State().Attributes().Has(UnitAttribute::Dead); }

	void Tap(Key key)
	{
		Input::Current().Press(key);
		Pass(0.05f);
		Input::Current().Release(key);
		Pass(0.1f);
	}
};

} // namespace

TEST_F(FightTest, AThugIsBeatenByTheKeys)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 2});
	for (int tap = 0; tap < 200 && !IsDead(thug); ++tap)
		Tap(Key::J);
	EXPECT_TRUE(IsDead(thug));
	EXPECT_TRUE(Complaints().empty());
}

TEST_F(FightTest, SevenInTheStreet)
{
	Get<IBotTargetsStorage>().Add(Hero);
	Hero.Body().Transform().SetPosition(Get<ISpawnPointsProvider>().Get(SpawnPointId("StreetMiddle")).Position());
	MissionEnvironment& place = Scenes::Current().Instantiate(*Assets::Current().Get<MissionEnvironment>("StreetBrawl"),
		{.Position = Hero.Body().Position(), .Services = &Game.Engine.Services()});
	std::vector<std::shared_ptr<const IPhaseConfig>> phases;
	for (const Owned<IPhaseConfig>& phase : place.Phases)
		phases.push_back(phase.Share());
	PhasesMissionLoop loop(PhaseList(Get<IPhaseFactory>(), phases), CompleteMissionMetric{}, Get<IGameMetricWriter>());
	Flows running;
	running.Start(loop.Prepare());
	Pass(1);
	loop.Play();
	bool isWon = false;
	const Subscription won = loop.OnComplete.Subscribe([&] { isWon = true; });
	for (int tap = 0; tap < 1200 && !isWon && !IsDead(Hero); ++tap)
	{
		Tap(Key::J);
		if (tap % 20 == 0)
			std::cout << tap * 0.15 << " hero " << Hero.Health().Normalize() << " enemies " << Get<IActiveEnemyProvider>().ActiveEnemy().Count() << "\n";
	}
	EXPECT_TRUE(isWon);
	for (const std::string& line : Complaints())
		ADD_FAILURE() << line;
}
