/*
 * Wins a fight in the running game and then has the player do something disruptive at once, to
 * check that he still gets exactly one reward. The fights and the disruptions stand in two tables,
 * and the test combines each fight with the disruptions that apply to it. Win plays until the
 * completion metric arrives and returns without running another frame, so the disruption falls
 * between the victory and the moment the town notices it.
 */
#include "app/testing/IDebugOptionsPanel.h"
#include "base/events/SignalBus.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/DamageObject.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/flow/ISceneLoadService.h"
#include "game/missions/EncounterStatus.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/MissionProviders.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/EncounterSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/missions/DazuCampMissionConfig.h"
#include "metagame/rules/metrics/IGameMetricObservable.h"
#include "tests/app/GameRuns.h"

#include <gmock/gmock.h>

using namespace rooftop;

namespace {

// Fights of the town whose end is noticed about once a second.
struct Fight
{
	MissionFamily Family;
	// Commands for the debug panel that bring the fight about, or nothing if it is there by
	// itself.
	const char* Spawn;
	// The spawn point of the fight. Left empty for the portal, whose place is read from the
	// mission once it has appeared.
	const char* Place;
};

const Fight Fights[] = {
	{MissionFamily::Encounter,
		"Encounters/Encounter Prefab = LooseChange; Encounters/Spawn Point = RingSouthEast; Encounters/Try spawn", "RingSouthEast"},
	{MissionFamily::DazuCamp, "", "TempleYard"},
	{MissionFamily::Portal, "Portals/Portal Mission = 3; Spawn Portal", ""},
};

void BeginAnew(GameRun& game) { game.Engine.Services().Signals().Tell(MissionRestartSignal{}); }
void LeaveTown(GameRun& game) { game.Get<ISceneLoadService>()->Load(SceneId("City")); }
void GoFarAway(GameRun& game)
{
	game.Get<IPlayerProvider>()->Player()->Body().Transform().SetPosition({-95, 0.2f, -108});
}

// Pairs a name for the failure trace with a plain function. The test also compares these pointers
// to leave out a combination.
const std::pair<const char*, void (*)(GameRun&)> WhatComesNext[] = {
	{"he begins the campaign's mission anew", BeginAnew}, {"he is far away", GoFarAway}, {"he leaves the town", LeaveTown}};

struct WonFightsTest : GameRuns, testing::WithParamInterface<Fight>
{
	// Beats everybody there, and stops in the very frame in which the fight is won.
	static void Win(GameRun& game, const Fight& fight)
	{
		game.Get<IGameConfigProvider>()->Get().DazuCampMission->CampaignLevelRequired = 1; // later levels begin with offers
		game.Get<IDebugOptionsPanel>()->Use("SetLevel = 4; Set Level");
		game.Engine.Frames(600);
		game.Get<IDebugOptionsPanel>()->Use(fight.Spawn);
		game.Engine.Frames(30);
		const std::string_view place = fight.Place;
		// Has to wait until the spawn command and the frames after it are done, since the portal's
		// mission doesn't exist earlier.
		const SpawnPointId point = place.empty() ? game.Get<IPortalMissionInfoProvider>()->CurrentMissionInfo()->MissionStartPoint()
												 : SpawnPointId(place);
		const Vector3 there = game.Get<ISpawnPointsProvider>()->Get(point).Position();
		game.Get<IPlayerProvider>()->Player()->Body().Transform().SetPosition(there + Vector3{6, 0.1f, -6});
		game.Engine.Frames(90); // he accepts it

		bool isWon = false;
		const Subscription end = game.Get<IGameMetricObservable>()->Subscribe([&](const GameMetricSignal& signal) {
			const auto* mission = std::get_if<CompleteMissionMetric>(&signal.GameMetric);
			// Compares the family, so that another mission completed meanwhile doesn't pass for
			// this fight.
			isWon |= mission && mission->MissionFamily == fight.Family;
		});
		const auto enemies = game.Get<IActiveEnemyProvider>();
		// At most 3600 frames, a minute at 60 a second. After the win neither this loop nor the
		// one inside goes on, so no frame follows it.
		for (int frame = 0; frame < 60 * 60 && !isWon; ++frame)
		{
			game.Engine.Frames(1);
			const auto alive = enemies->AliveEnemies();
			// A copy, because hits change the list of the living. Each reference is tested again
			// before use, as an earlier hit may have removed its unit. The distance of 40 keeps
			// enemies elsewhere in the town out of it.
			for (const Ref<IUnit>& enemy : std::vector(alive.begin(), alive.end()))
				if (!isWon && enemy && Distance(enemy->Body().Position(), there) < 40)
				{
					auto hit = std::make_shared<DamageObject>();
					hit->Damage = 1000;
					enemy->TakeHit(hit);
				}
		}
		ASSERT_TRUE(isWon);
	}
};

} // namespace

TEST_P(WonFightsTest, AreRewardedWhateverThePlayerDoesNext)
{
	for (const auto& [name, goOn] : WhatComesNext)
	{
		SCOPED_TRACE(name);
		if (goOn == LeaveTown && GetParam().Family != MissionFamily::Encounter)
			continue; // the others are there again when he comes back
		// Wipes what the previous round saved, so that each disruption starts with a new player.
		std::filesystem::remove_all(Folder);
		GameRun game(Folder);
		ASSERT_TRUE(game.Login());
		SignalBus& signals = game.Engine.Services().Signals();
		int rewards = 0;
		// The kinds of fights report their end through different signals. All of them raise the
		// same counter, so expecting 1 also rules out a second reward.
		const Subscription ends[] = {
			signals.Subscribe<EncounterStatusChangedSignal>(
				[&](const EncounterStatusChangedSignal& signal) { rewards += signal.Status == EncounterStatus::Complete; }),
			signals.Subscribe<CampCompletedSignal>([&] { ++rewards; }),
			signals.Subscribe<PortalMissionCompletedSignal>([&] { ++rewards; }),
		};
		Win(game, GetParam());
		EXPECT_EQ(rewards, 0) << "nobody has noticed it yet";
		goOn(game);
		// Two seconds at 60 frames each, longer than the roughly one second between two looks at
		// the fight.
		game.Engine.Frames(120);
		EXPECT_EQ(rewards, 1);
		EXPECT_THAT(game.LoggedAs(LogType::Exception), testing::IsEmpty());
	}
}

// The family serves as the name of the test, which works because each family stands in the table
// once.
INSTANTIATE_TEST_SUITE_P(Town, WonFightsTest, testing::ValuesIn(Fights),
	[](const auto& fight) { return std::string(NameOf(fight.param.Family)); });
