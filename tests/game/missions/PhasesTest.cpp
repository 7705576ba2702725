/*
 * Checks the order in which a mission loop and its groups prepare, enter, leave and clear their
 * phases, and what is paid at the end. The phases are FatedPhase objects, which write each step
 * into one shared Story and end by a known fate or when the test calls End. The reward and the end
 * of the loop go into the same text, so a single comparison covers the whole order. Begin builds
 * and prepares a loop, Play also starts it, and TakeStory returns what was told since the last
 * time and empties it.
 */
#include "base/Log.h"
#include "base/container/Container.h"
#include "base/records/JsonNode.h"
#include "engine/Engine.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/missions/phases/CompleteAnyPhase.h"
#include "game/missions/phases/EmptyPhase.h"
#include "game/missions/phases/NonLoosePhasesQueuePhase.h"
#include "game/missions/phases/ParallelPhasesPhase.h"
#include "game/missions/phases/PhaseFactory.h"
#include "game/missions/phases/PhasesMissionLoop.h"
#include "game/missions/phases/SequenceOfPhasesPhase.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "metagame/core/MissionFamily.h"
#include "metagame/core/MissionType.h"
#include "metagame/rules/metrics/IGameMetricWriter.h"

using namespace rooftop;

namespace {

// A phase whose end is known, or which the test ends.
struct FatedPhaseConfig : IPhaseConfig
{
	// Later waits for the test to end the phase. Won and Lost end it on entry, Broken throws on
	// entry and Unready throws while it is prepared.
	static constexpr int Later = 0, Won = 1, Lost = 2, Broken = 3, Unready = 4;

	FatedPhaseConfig() = default;
	explicit FatedPhaseConfig(std::string name, int fate = Later) : Name(std::move(name)), Fate(fate) {}

	std::shared_ptr<IPhase> CreatePhase(Container&) const override;

	std::string Name;
	int Fate = Later;

	DESCRIBED(FatedPhaseConfig)
};

struct FatedPhase final : AbstractPhase
{
	explicit FatedPhase(const FatedPhaseConfig& config) : AbstractPhase(config), Config(config)
	{
		// The phase is found by its name, and a later one with the same name takes its place. The
		// map does not own it, so End may only name a phase that still lives.
		Playing[config.Name] = this;
	}

	using AbstractPhase::CompletePhase;
	using AbstractPhase::SetProgress;

	Flow<> OnPrepare() override
	{
		// Waiting a frame makes the preparation something that can be interrupted or started
		// twice, which some tests rely on.
		co_await NextFrame();
		if (Config.Fate == FatedPhaseConfig::Unready)
			throw InvalidOperationException("It can't be prepared.");
		Tell("ready");
	}

	void OnEnter() override
	{
		// This is told before the fate strikes, so even a broken phase has "entered" in its story.
		Tell("entered");
		if (Config.Fate == FatedPhaseConfig::Broken)
			throw InvalidOperationException("It broke.");
		if (Config.Fate != FatedPhaseConfig::Later)
			CompletePhase(Config.Fate == FatedPhaseConfig::Won);
	}

	void OnExit() override { Tell("left"); }
	void OnClear() override { Tell("cleared"); }
	void Tell(const char* what) { Story += Config.Name + " " + what + ", "; }

	// This is a reference, so the config has to outlive the phase.
	const FatedPhaseConfig& Config;

	static inline std::map<std::string, FatedPhase*> Playing;
	static inline std::string Story;
};

std::shared_ptr<IPhase> FatedPhaseConfig::CreatePhase(Container&) const { return std::make_shared<FatedPhase>(*this); }

using Fated = FatedPhaseConfig;

// Makes a group config of the given type and adds the children in the order of the arguments.
template<class Group, class... Children>
std::shared_ptr<IPhaseConfig> Together(Children... children)
{
	auto group = std::make_shared<Group>();
	(group->Phases.Add(Owned<IPhaseConfig>(std::make_shared<Children>(std::move(children)))), ...);
	return group;
}

struct PhasesTest : testing::Test, IGameMetricWriter
{
	PhasesTest()
	{
		// The story is static and would otherwise still hold what an earlier test left behind.
		FatedPhase::Story.clear();
		Engine.Services().Signals().DeclareOptional<AnalyticEventSignal>();
		Engine.Services().BindInstance<IPhaseFactory>(Factory);
	}

	// The test is its own metric writer: "reward" in the story marks the moment when the mission
	// pays.
	void WriteMetric(const IGameMetric&) override { FatedPhase::Story += "reward, "; }

	using Configs = std::vector<std::shared_ptr<IPhaseConfig>>;

	std::unique_ptr<PhasesMissionLoop> NewLoop(const Configs& phases)
	{
		PhaseConfigs list;
		for (const std::shared_ptr<IPhaseConfig>& phase : phases)
			list.Add(Owned<IPhaseConfig>(phase));
		return std::make_unique<PhasesMissionLoop>(PhaseList(Factory, list), CompleteMissionMetric{}, *this);
	}

	void Begin(const Configs& phases)
	{
		// The old loop goes first. Its end still tells of phases left and cleared, and that must
		// not mix with the new ones.
		Loop.reset();
		Loop = NewLoop(phases);
		_end = Loop->OnComplete.Subscribe([] { FatedPhase::Story += "over, "; });
		Running.Start(Loop->Prepare());
		// Each fated phase needs a frame to prepare, so there is one for each entry and five to
		// spare: two phases get 7.
		Engine.Frames(static_cast<int>(phases.size()) + 5);
		// What was told by the old loop and by the preparation is dropped, so tests see only what
		// follows.
		TakeStory();
	}

	void Play(const Configs& phases)
	{
		Begin(phases);
		Loop->Play();
	}

	static void End(const char* phase, bool isWon) { FatedPhase::Playing[phase]->CompletePhase(isWon); }
	static std::string TakeStory() { return std::exchange(FatedPhase::Story, {}); }

	static std::shared_ptr<IPhaseConfig> One(Fated phase) { return std::make_shared<Fated>(std::move(phase)); }

	// The engine is declared before the factory, which is built from its services, and before the
	// loop, so it is destroyed after both.
	rooftop::Engine Engine;
	PhaseFactory Factory{Engine.Services()};
	Flows Running;
	std::unique_ptr<PhasesMissionLoop> Loop;

private:
	Subscription _end;
};

} // namespace

DESCRIBE_DERIVED(FatedPhaseConfig, IPhaseConfig, Name, Fate)

TEST_F(PhasesTest, AMissionIsPlayedPhaseByPhase)
{
	Begin({One(Fated("A")), One(Fated("B", Fated::Won)), One(Fated("C"))});
	EXPECT_EQ(Loop->State(), MissionState::Prepared);
	Loop->Play();
	EXPECT_EQ(TakeStory(), "A entered, ");
	EXPECT_EQ(Loop->State(), MissionState::InProgress);
	End("A", true);
	// All this happens inside one call: B is won as soon as it is entered, so the loop goes
	// straight on to C.
	EXPECT_EQ(TakeStory(), "A left, B entered, B left, C entered, ");
	End("C", true);
	EXPECT_EQ(TakeStory(), "C left, reward, over, ");
	EXPECT_EQ(Loop->State(), MissionState::CompleteWithSuccess);

	Running.Start(Loop->Clear());
	// Each phase was left when it ended, so clearing does not tell "left" again.
	EXPECT_EQ(TakeStory(), "A cleared, B cleared, C cleared, ");
}

TEST_F(PhasesTest, WhatIsLostOrBrokenEndsTheMission)
{
	Play({One(Fated("A", Fated::Lost)), One(Fated("B"))});
	// B is never entered, and a lost mission ends without a reward.
	EXPECT_EQ(TakeStory(), "A entered, A left, over, ");
	EXPECT_EQ(Loop->State(), MissionState::CompleteWithFail);

	const auto& logged = Log::Current().KeepLines();
	Play({One(Fated("A", Fated::Broken)), One(Fated("B"))});
	// An exception on entry counts as a loss: the story is the same as above, but it is also
	// logged.
	EXPECT_EQ(TakeStory(), "A entered, A left, over, ");
	ASSERT_EQ(logged.size(), 1u);
	EXPECT_EQ(logged[0].About, "FatedPhase");

	// The failed preparation is logged at once, which makes two lines, but the mission can still
	// start. It is lost only when B has its turn, and B is left without having been entered.
	Play({One(Fated("A")), One(Fated("B", Fated::Unready))});
	EXPECT_EQ(logged.size(), 2u);
	End("A", true);
	EXPECT_EQ(TakeStory(), "A entered, A left, B left, over, ");
	EXPECT_EQ(Loop->State(), MissionState::CompleteWithFail);
}

TEST_F(PhasesTest, NothingIsLeftHoweverItEnds)
{
	const Configs phases{One(Fated("A")), One(Fated("B"))};
	Play(phases);
	// The mission is won while A is still running. A is not left here but only when the loop is
	// cleared.
	Loop->Complete(); // by a cheat
	EXPECT_EQ(TakeStory(), "A entered, reward, over, ");
	End("A", true);
	EXPECT_EQ(TakeStory(), "") << "nobody listens any more";
	Running.Start(Loop->Clear());
	EXPECT_EQ(TakeStory(), "A left, A cleared, B cleared, ");

	Play(phases);
	// This leaves the running phase but neither pays nor reports the end.
	Loop->CompleteWithoutPostBattleScreen();
	EXPECT_EQ(TakeStory(), "A entered, A left, ");

	Play(phases);
	TakeStory();
	Loop.reset(); // the mission is dropped
	EXPECT_EQ(TakeStory(), "A left, A cleared, B cleared, ");

	Begin({});
	Loop = NewLoop(phases);
	Running.Start(Loop->Prepare());
	// No frame has passed since Prepare, so no phase gets to tell "ready", and the cleared loop
	// stays in its first state. Play and Complete then do nothing.
	Running.Start(Loop->Clear()); // in the middle of its preparation
	Engine.Frames(5);
	EXPECT_EQ(TakeStory(), "A cleared, B cleared, ");
	Loop->Play(); // whoever prepared it may not know
	Loop->Complete();
	EXPECT_EQ(TakeStory(), "") << "it pays nobody";
	EXPECT_EQ(Loop->State(), MissionState::Initialization);

	// Without phases the mission is won as soon as it is played, and it pays.
	Play({});
	EXPECT_EQ(TakeStory(), "reward, over, ") << "there was nothing to do";
}

TEST_F(PhasesTest, ALostMissionIsPreparedAnew)
{
	Play({One(Fated("A", Fated::Lost)), One(Fated("B"))});
	// After the reset each phase is cleared right before it is prepared again, one after another,
	// not all of them first.
	Loop->Reset();
	TakeStory();
	Running.Start(Loop->Prepare());
	Engine.Frames(5);
	EXPECT_EQ(TakeStory(), "A cleared, A ready, B cleared, B ready, ");
	EXPECT_EQ(Loop->State(), MissionState::Prepared);
}

TEST_F(PhasesTest, WhoeverPreparesItTwiceAtOnceFindsEverythingOnce)
{
	Loop = NewLoop({One(Fated("A")), One(Fated("B"))});
	Running.Start(Loop->Prepare());
	// The second call comes while the first still waits for its frame. Each phase must tell
	// "ready" once, not twice.
	Running.Start(Loop->Prepare());
	Engine.Frames(5);
	EXPECT_EQ(TakeStory(), "A ready, B ready, ");
}

TEST_F(PhasesTest, ASequenceGoesOnBehindWhatWasLost)
{
	Play({Together<SequenceOfPhasesPhaseConfig>(Fated("A"), Fated("B"))});
	// Progress leaves no trace in the story and does not end the phase.
	FatedPhase::Playing["A"]->SetProgress(0.5f);
	End("A", false);
	EXPECT_EQ(TakeStory(), "A entered, A left, B entered, ");
	End("B", true);
	EXPECT_EQ(TakeStory(), "B left, over, ");
	// B was won, but the lost A decides for the whole sequence, so there is no reward.
	EXPECT_EQ(Loop->State(), MissionState::CompleteWithFail);
}

TEST_F(PhasesTest, PhasesSideBySideEndWithTheLastOrWithTheFirst)
{
	Play({Together<ParallelPhasesPhaseConfig>(Fated("A"), Fated("B", Fated::Won))});
	// B is won at once but is left only when A has ended too, because the group waits for its last
	// phase.
	EXPECT_EQ(TakeStory(), "A entered, B entered, ");
	End("A", true);
	EXPECT_EQ(TakeStory(), "A left, B left, reward, over, ");

	Play({Together<CompleteAnyPhaseConfig>(Fated("A"), Fated("B"))});
	TakeStory();
	End("B", true);
	// B ended the group, yet the phases are left in the order of the list, A first.
	EXPECT_EQ(TakeStory(), "A left, B left, reward, over, ");

	Play({Together<CompleteAnyPhaseConfig>(Fated("A", Fated::Lost), Fated("B"))});
	EXPECT_EQ(TakeStory(), "A entered, A left, over, ") << "nobody else is entered";
}

TEST_F(PhasesTest, AQueueStartsOverUntilItIsWon)
{
	// Counts the analytic events, of which one lost attempt sends exactly one.
	int attempts = 0;
	const Subscription told = Engine.Services().Signals().Subscribe<AnalyticEventSignal>([&] { ++attempts; });
	Play({Together<NonLoosePhasesQueuePhaseConfig>(Fated("A"), Fated("B"))});
	End("A", true);
	TakeStory();
	End("B", false);
	// The new attempt does not begin within this call but with the next frame. The phases are then
	// cleared from last to first, and A is entered again without a new preparation.
	EXPECT_EQ(TakeStory(), "B left, ");
	Engine.Frames(1);
	EXPECT_EQ(TakeStory(), "B cleared, A cleared, A entered, ");
	EXPECT_EQ(attempts, 1);
	End("A", true);
	End("B", true);
	EXPECT_EQ(TakeStory(), "A left, B entered, B left, reward, over, ");
}

TEST_F(PhasesTest, StagesAreToldUpToTheFirstThatWasLost)
{
	FrameLoop::Current().Time().SetRealTime(0); // it moves with the frames alone
	Play({One(Fated("A")), std::make_shared<EmptyPhaseConfig>(),
		Together<CompleteAnyPhaseConfig>(Fated("B"), Fated("C"))});
	// Four frames of 0.25 seconds make the 1000 of the first stage.
	Engine.Frames(4, 0.25f);
	End("A", true);
	// The first end decides this group, so the lost B makes it lost with no time passed.
	End("B", false);
	std::string stages;
	for (const EventData& stage : Loop->StagesInfo())
		stages += stage.ToJson();
	// The empty phase is passed over and takes no number: the group behind it is stage 2.
	EXPECT_EQ(stages, R"({"Stage":1,"Duration":1000,"Complete":true}{"Stage":2,"Duration":0,"Complete":false})");
}
