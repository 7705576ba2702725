/*
 * Fights waves of enemies on the street and checks who is made, who is let in, who counts as
 * beaten and who is left when a fight ends. The fixture builds a mission loop from a ready mission
 * or from a single phase, and listens to unit births and game metrics to keep its own list of
 * enemies, kills and rewards. Enemies are first made inactive during Prepare and let in after
 * Play, so the tests distinguish those who exist from those who are in. Two tests leave the loop
 * out and drive a WaveFight with a wave controller directly.
 */
#include "engine/assets/Assets.h"
#include "engine/flow/Flows.h"
#include "engine/scene/Scenes.h"
#include "game/combat/DamageObject.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/enemies/IBotsBrain.h"
#include "game/missions/IPhase.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/SpawnPointId.h"
#include "game/missions/kinds/MissionInfo.h"
#include "game/missions/kinds/MissionsStructureConstructor.h"
#include "game/missions/phases/PhasesMissionLoop.h"
#include "game/missions/places/ActionPoint.h"
#include "game/missions/waves/InfiniteWavesPhase.h"
#include "game/missions/waves/SingleWavePhase.h"
#include "game/missions/waves/WaveController.h"
#include "game/missions/waves/WaveFight.h"
#include "game/missions/waves/WavesPhase.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/WaveSignals.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/core/MissionFamily.h"
#include "metagame/core/MissionType.h"
#include "metagame/rules/metrics/IGameMetricObservable.h"
#include "metagame/rules/metrics/IGameMetricWriter.h"
#include "tests/game/combat/FightWorld.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

// A mission of content/missions/ in the middle of the street.
struct WavesTest : FightWorld
{
	WavesTest()
	{
		Build(Mission->GetPhases());
	}

	// Replaces the loop of the constructor when a test wants phases of its own. The metric handed
	// in is the one that Rewards counts.
	void Build(const PhaseConfigs& phases)
	{
		Loop = std::make_unique<PhasesMissionLoop>(
			PhaseList(Get<IPhaseFactory>(), phases), CompleteMissionMetric{}, Get<IGameMetricWriter>());
	}

	// Plays one phase whose enemies stand at the kiosk.
	template<class Config>
	void Play(std::shared_ptr<Config> phase)
	{
		// The caller sets the waves and conditions, while the place and the group are the same for
		// all such phases and are filled in here.
		phase->SpawnPointId = SpawnPointId("StreetMiddle");
		phase->EnemyGroupId = EnemyGroupId("Kiosk");
		PhaseConfigs phases;
		phases.Add(Owned<IPhaseConfig>(std::move(phase)));
		Build(phases);
		Prepare();
		Loop->Play();
		// Enemies come in one a frame, so half a second is ample for the four at the kiosk.
		Pass(0.5f);
	}

	WaveConfig AtTheKiosk(float spawnNext = 0)
	{
		// The threshold decides how much of this wave must be beaten before the next one comes:
		// 0.5 is half of it, 1 is all of it.
		WaveConfig wave{.SpawnNextCondition = spawnNext};
		wave.ActionPoints.Add(Place.FindChild("Kiosk")->Find<ActionPoint>());
		return wave;
	}

	void Prepare()
	{
		Running.Start(Loop->Prepare());
		// Enemies are made one a frame too. The seven of the ready mission need seven frames, and
		// about thirty pass here.
		Pass(0.5f);
	}

	void Beat(IUnit& enemy)
	{
		auto hit = NewHit("LightHit", Hero);
		// Far more than an enemy's health, so one hit is enough.
		hit->Damage = 1000;
		enemy.TakeHit(hit);
	}

	void BeatThoseWhoAreIn(int count)
	{
		// Goes through a copy, because a kill can bring new enemies, whose births append to the
		// list during the loop. Those not yet let in and those already beaten are passed over. If
		// fewer than the wanted number are in, it simply beats fewer, so tests check Kills
		// afterwards.
		for (const Ref<IUnit>& enemy : std::vector(Enemies))
			if (count > 0 && IsIn(enemy) && enemy->Health().CurrentHp() > 0)
			{
				Beat(*enemy);
				--count;
			}
	}

	// An enemy is in when his object is active. One who is made but still waiting exists without
	// being in.
	static bool IsIn(const Ref<IUnit>& enemy) { return enemy && enemy->Body().Transform().IsActive(); }

	// Counts whoever still exists, waiting or beaten ones included. It falls only when units are
	// destroyed.
	int CountStanding() const
	{
		return static_cast<int>(std::ranges::count_if(Enemies, [](const auto& enemy) { return bool(enemy); }));
	}
	int CountIn() const { return static_cast<int>(std::ranges::count_if(Enemies, IsIn)); }

	IUnit& Hero = SpawnHero("Korvex", {0, 0, 26});
	// Entries are never removed, they only turn empty. The size therefore tells how many enemies
	// were made since the start, the hero not among them, as he is born before the subscription
	// below.
	std::vector<Ref<IUnit>> Enemies;
	int Kills = 0;
	int Rewards = 0;
	std::shared_ptr<const IMissionInfo> Mission = Get<MissionsStructureConstructor>().ConstructMission(
		{.StartPoint = SpawnPointId("StreetMiddle")}, std::array{GameObjectAssetId("StreetBrawl")});
	SceneObject& Place = *Mission->MissionEnvironmentGameObject();
	Flows Running;
	std::unique_ptr<PhasesMissionLoop> Loop;

private:
	Subscription _births = Get<IUnitFactory>().OnSpawnUnit().Subscribe([this](IUnit& unit) { Enemies.push_back(unit); });
	Subscription _metrics = Get<IGameMetricObservable>().Subscribe([this](const GameMetricSignal& signal) {
		// A comparison adds 0 or 1, so signals with other metrics leave both counters alone.
		Kills += std::holds_alternative<KillEnemyMetric>(signal.GameMetric);
		Rewards += std::holds_alternative<CompleteMissionMetric>(signal.GameMetric);
	});
};

} // namespace

TEST_F(WavesTest, EnemiesAreMadeAndComeInOneAFrame)
{
	// Started by hand, since the Prepare helper would let half a second pass and hide the single
	// frames.
	Running.Start(Loop->Prepare());
	for (int count = 1; count <= 7; ++count)
	{
		// The first enemy is made within Start itself, before a frame has passed, so the count is
		// checked ahead of Pass: one at once, seven after six frames.
		EXPECT_EQ(CountStanding(), count);
		Pass(1.0f / 60);
	}
	Pass(0.1f);
	EXPECT_EQ(CountStanding(), 7);
	EXPECT_EQ(CountIn(), 0);
	EXPECT_EQ(Loop->State(), MissionState::Prepared);

	Loop->Play();
	for (int count = 1; count <= 4; ++count)
	{
		// Letting in follows the same rhythm, with the first one coming during Play. Four come in
		// and three of the seven stay outside until enough of the first are beaten.
		EXPECT_EQ(CountIn(), count);
		Pass(1.0f / 60);
	}
	Pass(1);
	EXPECT_EQ(CountIn(), 4) << "the others are still to come";
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(WavesTest, AKindOfWaveDecidesWhoComesInAndWhere)
{
	// A controller with rules of its own: it makes two enemies beforehand, lets them in one at a
	// time and puts them at a door instead of an action point.
	struct ThroughTheDoor final : AbstractWaveController
	{
		explicit ThroughTheDoor(WaveFight& fight) : AbstractWaveController(fight) {}

		Flow<> SpawnUnits(bool) override
		{
			for (int i = 0; i < 2; ++i)
				AddEnemy(Fight().SpawnEnemy(Assets::Current().Get<UnitPreset>("Thug"), {}));
			co_return;
		}
		void LetFirstIn() override { LetNextIn(); }
		void LetNextIn() override
		{
			// A negative number means that nobody is waiting outside, and then there is nothing to
			// do.
			const int next = FindNextOutside();
			if (next < 0)
				return;
			// Set before he is let in, because this is also where he is brought back to if he
			// falls out of the world.
			SetBirthplace(next, Door);
			LetIn(next);
		}
		void Activate(IUnit& enemy, int) override
		{
			enemy.Body().Transform().SetPosition(Door);
			enemy.Body().Transform().SetActive(true);
			enemy.SetActive(true);
		}
		// The door is a mere position, so no scene object can vanish and lose the fight.
		bool IsPlaceGone() const override { return false; }

		Vector3 Door{0, 0.1f, 20};
	};
	SingleWavePhaseConfig config;
	config.SpawnPointId = SpawnPointId("StreetMiddle");
	auto fight = Game.Get<WaveFight>();
	fight->SetUp(config);
	fight->Begin();
	{
		// The wave keeps a reference to the fight, so the inner block ends it before the fight is
		// ended.
		ThroughTheDoor wave(*fight);
		wave.PrepareSync();
		wave.Enter();
		ASSERT_EQ(wave.AliveEnemies().size(), 1u);
		const Ref<IUnit> first = wave.AliveEnemies()[0];
		first->Body().Transform().SetPosition({60, 20, 0});
		Pass(7);
		EXPECT_LT(Distance(first->Body().Position(), wave.Door), 5) << "who fell out of the world returns by the door";
		// Beating the first calls in the second. One enemy is alive before and after, so only the
		// comparison below shows that it is another one.
		Beat(*first);
		Pass(0.1f);
		EXPECT_EQ(wave.AliveEnemies().size(), 1u);
		EXPECT_NE(wave.AliveEnemies()[0], first);
	}
	fight->End();
}

TEST_F(WavesTest, OrAllAtOnceIfTheGameSaysSo)
{
	// Features with their default values, under which the whole wave is made in one go. The fight
	// is put together by hand because it takes the features in its constructor.
	struct : IGameFeaturesConfiguration
	{
		const GameFeaturesConfig& Get() const override { return Features; }
		GameFeaturesConfig Features;
	} features;
	WaveFight fight(Get<IPlayerProvider>(), Get<IUnitFactory>(), Get<IBotsBrainFactory>(), Get<IBotsBrainProvider>(),
		Get<IBotsBrainConfigStorage>(), Get<IBotTargetsStorage>(), Get<ISpawnPointsProvider>(), Get<IGameMetricWriter>(),
		features, Game.Engine.Services().Signals());
	SingleWavePhaseConfig config;
	config.SpawnPointId = SpawnPointId("StreetMiddle");
	config.Wave = AtTheKiosk();
	fight.SetUp(config);
	fight.Begin();
	{
		WaveController wave(config.Wave, fight);
		wave.PrepareSync();
		// No time has passed since PrepareSync, and yet all four exist. They join AliveEnemies
		// only when they are let in by Enter.
		EXPECT_EQ(CountStanding(), 4);
		EXPECT_THAT(wave.AliveEnemies(), IsEmpty());
		wave.Enter();
		EXPECT_EQ(wave.AliveEnemies().size(), 4u);
		EXPECT_EQ(wave.Progress(), 0);
	}
	fight.End();
	EXPECT_EQ(CountStanding(), 0);
}

TEST_F(WavesTest, AFightIsWonWhenEverybodyIsBeaten)
{
	Prepare();
	Loop->Play();
	Pass(0.5f);
	BeatThoseWhoAreIn(1);
	Pass(0.5f);
	EXPECT_EQ(CountIn(), 4);
	BeatThoseWhoAreIn(1);
	Pass(0.5f);
	// The beaten ones still count as in while their bodies lie there: two beaten, two standing and
	// three newcomers make seven.
	EXPECT_EQ(CountIn(), 7) << "half of the first are beaten";
	// Five were left standing, so one remains after these four and the fight must still be in
	// progress.
	BeatThoseWhoAreIn(4);
	Pass(0.1f);
	EXPECT_EQ(Loop->State(), MissionState::InProgress);
	BeatThoseWhoAreIn(1);
	Pass(1.5f);
	EXPECT_EQ(Loop->State(), MissionState::CompleteWithSuccess);
	EXPECT_EQ(Kills, 7);
	EXPECT_EQ(Rewards, 1);

	Running.Start(Loop->Clear());
	Pass(0.1f);
	EXPECT_EQ(CountStanding(), 0);
	// Clearing away the bodies must not count as killing them again.
	EXPECT_EQ(Kills, 7);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(WavesTest, NobodyIsLeftHoweverTheFightEnds)
{
	Running.Start(Loop->Prepare());
	// About three frames, so some of the seven exist and others are still to be made when Clear
	// begins.
	Pass(0.05f);
	EXPECT_GT(CountStanding(), 1);
	Running.Start(Loop->Clear()); // before all are made
	Pass(0.5f);
	EXPECT_EQ(CountStanding(), 0);
}

TEST_F(WavesTest, AMissionThatIsDroppedTakesEverybodyAlong)
{
	Prepare();
	Loop->Play();
	Pass(0.5f);
	// Destroys the loop without Clear, so whatever it started has to be undone by its destruction
	// alone.
	Loop.reset();
	Pass(0.1f);
	EXPECT_EQ(CountStanding(), 0);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(WavesTest, TheLastBlowMayDropTheWholeMission)
{
	Prepare();
	// The loop itself is calling this handler, so it isn't destroyed on the spot but handed to the
	// frame loop. Moving it out also leaves Loop null, which is checked below.
	const Subscription end = Loop->OnComplete.Subscribe([this] { FrameLoop::Current().Discard(std::move(Loop)); });
	Loop->Play();
	Pass(0.5f);
	BeatThoseWhoAreIn(4);
	Pass(0.5f);
	BeatThoseWhoAreIn(3);
	Pass(2);
	EXPECT_EQ(Loop, nullptr);
	EXPECT_EQ(Kills, 7);
	EXPECT_EQ(CountStanding(), 0);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(WavesTest, AFightWhoseSceneIsGoneIsLost)
{
	Prepare();
	Loop->Play();
	Pass(0.5f);
	// Loading takes the place of the fight away along with its enemies. They vanish unbeaten, so
	// neither kills nor a reward may be counted.
	Scenes::Current().Load("Street");
	Pass(0.5f);
	EXPECT_EQ(Loop->State(), MissionState::CompleteWithFail);
	EXPECT_EQ(CountStanding(), 0);
	EXPECT_EQ(Kills + Rewards, 0);
	Running.Start(Loop->Clear());
	Pass(0.1f);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(WavesTest, WhoVanishesFallsOutOfTheWorldOrStandsOnARoofHoldsNothingUp)
{
	Prepare();
	Loop->Play();
	Pass(0.5f);
	IUnit& fallen = *Enemies[0];
	const Vector3 home = fallen.Body().Position();
	fallen.Body().Transform().SetPosition({60, 20, 0}); // far from the street
	Pass(7);
	// Not exactly home, as he has already set off again by then.
	EXPECT_LT(Distance(fallen.Body().Position(), home), 4) << "and goes for the hero again";
	Pass(3);
	EXPECT_GT(fallen.State().Health().Value(), 0) << "he comes back alive";

	Hero.State().Attributes().TryApply(UnitAttribute::Invulnerable); // the others go on
	fallen.Body().Transform().SetPosition({-14, 12.1f, -8});         // on the cinema, from which he knows no way down
	Pass(60);
	EXPECT_LT(fallen.Body().Position().y, 4);

	// He vanishes without being beaten. Three of the first four remain, then the three others
	// come, so six kills out of seven enemies win the fight.
	Enemies[1]->Body().Destroy();
	BeatThoseWhoAreIn(3);
	Pass(0.5f);
	BeatThoseWhoAreIn(3);
	Pass(2);
	EXPECT_EQ(Loop->State(), MissionState::CompleteWithSuccess);
	EXPECT_EQ(Kills, 6);
}

TEST_F(WavesTest, EachOfSeveralEqualWavesComes)
{
	auto fight = std::make_shared<WavesPhaseConfig>();
	for (int i = 0; i < 3; ++i)
		fight->WavesConfig.Add(AtTheKiosk(1));
	Play(fight);
	for (int kills = 4; kills <= 12; kills += 4)
	{
		// Half a second after each round the next four have to be made and let in, or the
		// following round would find too few to beat.
		BeatThoseWhoAreIn(4);
		Pass(0.5f);
		EXPECT_EQ(Kills, kills);
	}
	EXPECT_EQ(Loop->State(), MissionState::CompleteWithSuccess);
}

TEST_F(WavesTest, WhoIsBeatenTogetherWithTheLastOneCountsToo)
{
	auto fight = std::make_shared<WavesPhaseConfig>();
	fight->WavesConfig.Add(AtTheKiosk());
	fight->CompleteCondition = 0.5f;
	Play(fight);
	// All three are hit within one frame. The second already reaches the condition, half of four,
	// and yet the third must be counted.
	BeatThoseWhoAreIn(3);
	Pass(0.1f);
	EXPECT_EQ(Kills, 3);
	EXPECT_EQ(CountStanding(), 0) << "the last one gives up";
}

TEST_F(WavesTest, OfASingleWaveTheOthersStay)
{
	auto fight = std::make_shared<SingleWavePhaseConfig>();
	fight->Wave = AtTheKiosk();
	fight->CompleteCondition = 0.5f;
	Play(fight);
	EXPECT_EQ(CountIn(), 4);
	BeatThoseWhoAreIn(2);
	Pass(0.1f);
	// Two of four fulfil the condition. Unlike in the phase with several waves, the remaining two
	// stay and can still be beaten until Clear removes them.
	EXPECT_EQ(Loop->State(), MissionState::CompleteWithSuccess);
	BeatThoseWhoAreIn(2);
	Pass(0.1f);
	EXPECT_EQ(Kills, 4) << "who is beaten afterwards counts too";
	Running.Start(Loop->Clear());
	Pass(0.1f);
	EXPECT_EQ(CountStanding(), 0);
}

TEST_F(WavesTest, EndlessWavesComeFromOneSignalToTheNext)
{
	SignalBus& signals = Game.Engine.Services().Signals();
	auto siege = std::make_shared<InfiniteWavesPhaseConfig>();
	siege->WavesConfig.Add(AtTheKiosk(0.5f));
	siege->StartBySignal = true;
	Play(siege);
	// The phase is already playing, but with StartBySignal nobody is even made before the signal.
	EXPECT_EQ(CountStanding(), 0);
	signals.Fire(StartInfinityWavesSignal{});
	for (int waves = 1; waves <= 3; ++waves)
	{
		Pass(0.5f);
		// Counts everybody made so far, the beaten included: 4, 8 and 12.
		EXPECT_EQ(Enemies.size(), waves * 4u);
		BeatThoseWhoAreIn(4);
	}
	// About three frames, in which the fourth wave is made one by one. Stopping now must keep it
	// from reaching sixteen enemies in total.
	Pass(0.05f);
	signals.Fire(StopInfinityWavesSignal{}); // while the next ones are being made
	Pass(0.5f);
	EXPECT_LT(Enemies.size(), 16u);
	// The signal only stops the supply. It doesn't finish the phase, which lasts until Clear.
	EXPECT_EQ(Loop->State(), MissionState::InProgress);
	Running.Start(Loop->Clear());
	Pass(0.1f);
	EXPECT_EQ(CountStanding(), 0);
	EXPECT_THAT(Complaints(), IsEmpty());
}
