/*
 * Runs single kinds of mission phases in a world with real units and checks what each does to
 * windows, heroes and signals, and when it completes. Each test fills a config, hands it to Begin,
 * enters the phase and lets time pass where the phase needs it. IsOver and the state of the phase
 * then tell how it ended. Some tests call Enter and look at once, because the effect must come
 * without a frame in between.
 */
#include "engine/assets/Assets.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/phases/DelayPhase.h"
#include "game/missions/phases/PhaseActions.h"
#include "game/missions/phases/PlayerLaunchSkillPhase.h"
#include "game/missions/phases/ReachPointPhase.h"
#include "game/missions/phases/SetActiveScreenPhase.h"
#include "game/missions/phases/ShowMissionNarrativePhase.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/MissionMessageSignals.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/units/IUnit.h"
#include "tests/game/missions/AnyMission.h"
#include "tests/game/missions/PhaseWorld.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IWindowProvider.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct PhaseKindsTest : PhaseWorld {};

} // namespace

TEST_F(PhaseKindsTest, ADelayEndsInItsTimeAndOnlyIfItIsWaitedFor)
{
	auto delay = std::make_shared<DelayPhaseConfig>();
	delay->Duration = 0.5f;
	Begin(delay);
	Phase->Enter();
	// The delay of 0.5 is still running after 0.4 seconds and is over after 0.6.
	Pass(0.4f);
	EXPECT_FALSE(IsOver);
	Pass(0.2f);
	EXPECT_TRUE(IsOver);
	EXPECT_EQ(Phase->State(), MissionState::CompleteWithSuccess);

	// The same config makes a second phase, and Begin sets IsOver back. Once cleared, the delay
	// must not complete, however long one waits.
	Begin(delay);
	Phase->Enter();
	Phase->Clear();
	Pass(1);
	EXPECT_FALSE(IsOver);
}

TEST_F(PhaseKindsTest, WindowsComeAndGo)
{
	std::vector<std::string> told;
	// The subscriptions come before Begin, because a screen with StartOnPrepare is shown there
	// already.
	auto battle = Get<IWindowProvider>().GetScreen<BattleScreenViewModel>();
	const Subscription shown = battle->TryShow.Subscribe([&] { told.push_back("show"); });
	const Subscription hidden = battle->Hide.Subscribe([&] { told.push_back("hide"); });
	const Subscription visible = battle->MakeVisible.Subscribe([&] { told.push_back("visible"); });

	auto screens = std::make_shared<SetActiveScreenPhaseConfig>();
	// This entry comes first in the list but acts only on Enter, so "show" of the second entry is
	// told before "hide" and "visible".
	screens->Screens.Add({.ScreenShowType = ScreenShowType::HideAndMakeVisible});
	screens->Screens.Add({.ScreenShowType = ScreenShowType::Show, .StartOnPrepare = true});
	Begin(screens);
	EXPECT_THAT(told, ElementsAre("show"));
	Phase->Enter();
	EXPECT_THAT(told, ElementsAre("show", "hide", "visible"));
	// Entering acts on the windows at once, but the phase completes only when time passes.
	EXPECT_FALSE(IsOver);
	Pass(0.05f);
	EXPECT_TRUE(IsOver);
}

TEST_F(PhaseKindsTest, ThePlayerUsesASkillAndStandsElsewhere)
{
	IUnit& hero = SpawnHero("Korvex");
	Pass(0.5f);
	auto launch = std::make_shared<PlayerLaunchSkillPhaseConfig>();
	launch->Skill = Assets::Current().Get<ActiveSkillModel>("KorvexDash");
	Begin(launch);
	Phase->Enter();
	// The phase ends with the launch and does not wait for the skill, which is still running here.
	EXPECT_TRUE(IsOver);
	EXPECT_TRUE(hero.CombatManager().ActiveSkills().HasRunningSkill());

	// The action is invoked directly on the services, without a phase around it. It has to stop
	// the running dash as well as place the hero.
	MovePlayerToPointAction move;
	move.PointId = SpawnPointId("Quay");
	move.Invoke(Game.Engine.Services());
	EXPECT_EQ(hero.Body().Position(), Vector3(0, 0.15f, 53));
	EXPECT_FALSE(hero.CombatManager().ActiveSkills().HasRunningSkill()) << "it would take him back";
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(PhaseKindsTest, SomethingHappensWhenThePlayerHasReachedAPlace)
{
	IUnit& hero = SpawnHero("Korvex", {0, 0, 10});
	auto way = std::make_shared<ReachPointPhaseConfig>();
	way->TargetPoint = SpawnPointId("StreetMiddle");
	auto move = Make<MovePlayerToPointAction>();
	move->PointId = SpawnPointId("Quay");
	way->PhaseCompleteActions.Add(std::move(move));
	Begin(way);
	// Begin only starts the preparation; this gives it time before the phase is entered.
	Pass(0.1f);
	Phase->Enter();
	Pass(0.5f);
	EXPECT_FALSE(IsOver);
	// The hero is put right onto the target. Until then he stood away from it for half a second
	// and nothing completed.
	hero.Body().Transform().SetPosition(Get<ISpawnPointsProvider>().Get(way->TargetPoint).Position());
	Pass(0.2f);
	EXPECT_TRUE(IsOver);
	// By now the completion action has moved him on to Quay. Time has passed since, so he only has
	// to be within 1 of it.
	EXPECT_LT(Distance(hero.Body().Position(), Get<ISpawnPointsProvider>().Get(SpawnPointId("Quay")).Position()), 1);
}

TEST_F(PhaseKindsTest, WhatFailsIsToldAndTheMissionGoesOn)
{
	std::shared_ptr<const IMissionInfo> told;
	const Subscription narrative = Game.Engine.Services().Signals().Subscribe<ShowMissionNarrativeSignal>(
		[&](const ShowMissionNarrativeSignal& signal) { told = signal.MissionInfo; });
	auto show = std::make_shared<ShowMissionNarrativePhaseConfig>();
	show->MissionInfo = std::make_shared<AnyMission>();
	Begin(show);
	Phase->Enter();
	EXPECT_EQ(told, show->MissionInfo);

	Begin(std::make_shared<ShowMissionNarrativePhaseConfig>()); // of no mission
	Phase->Enter();
	EXPECT_TRUE(IsOver);
	EXPECT_EQ(Phase->State(), MissionState::CompleteWithSuccess);
	// The one complaint comes from the phase without a mission; it still ends as a success, so the
	// mission can go on.
	EXPECT_EQ(Complaints().size(), 1u);
}
