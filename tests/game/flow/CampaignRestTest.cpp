/*
 * Plays the whole game from login to show how a player who has turned to side missions is called
 * back to the campaign. Experience is sent as signals until enough is collected; the call then has
 * to wait for the end of a fight and for the windows that come first. The steps build on each
 * other, since the same chain state, call counter and hero are used to the end.
 */
#include "engine/scene/SceneObject.h"
#include "game/flow/ICutsceneManager.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionState.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/MissionSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/skins/ICharacterSkinService.h"
#include "metagame/state/GameState.h"
#include "metagame/state/MissionChainState.h"
#include "tests/app/GameRuns.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

#include <gmock/gmock.h>

using namespace rooftop;

struct CampaignRestTest : GameRuns {};

TEST_F(CampaignRestTest, AfterEnoughExperienceAPhoneCallLeadsBackToTheCampaign)
{
	GameRun run(Folder);
	ASSERT_TRUE(run.Login());
	SignalBus& signals = run.Engine.Services().Signals();
	const auto missions = run.Get<ICurrentMissionLoopProvider>();
	const auto isInMission = [&] {
		const Ref<IMissionLoop> mission = missions->CurrentMissionLoop();
		return mission && mission->State() == MissionState::InProgress;
	};
	// Asks before every frame and once more at the end, so a condition that already holds costs no
	// frame. It gives up after 1800 frames.
	const auto passUntil = [&](const auto& condition) {
		constexpr int HalfAMinute = 30 * 60;
		for (int frame = 0; frame < HalfAMinute && !condition(); ++frame)
			run.Engine.Frames(1);
		return condition();
	};
	ASSERT_TRUE(passUntil(isInMission));

	MissionChainState& chain = *run.Get<IGameStateStorage>()->Get().MissionChainState;
	chain.IsSideMissionChainActive = true;
	signals.Tell(MissionRestartSignal{});
	run.Engine.Frames(120);
	EXPECT_FALSE(isInMission()) << "he chooses a side mission";

	int calls = 0;
	const Subscription listening = run.Get<ICutsceneManager>()->OnStart.Subscribe([&] { ++calls; });
	BattlePassCounterExperienceEarnedSignal experience;
	experience.ProgressionCounterId = ProgressionCounterId("KillEnemies");
	// The call is due at 3000: 2999 bring none, and the single point sent later completes it.
	experience.ExperienceEarned = 2999;
	signals.Tell(experience);
	run.Engine.Frames(60);
	EXPECT_EQ(calls, 0);
	const IUnit& hero = *run.Get<IPlayerProvider>()->Player();
	hero.Body().Transform().SetPosition({0, 12, 0}); // above a crossing
	experience.ExperienceEarned = 1;
	// The fight has to begin before the last point is told, or the call could start at once.
	hero.State().Attributes().TryApply(UnitAttribute::ForceInBattle);
	signals.Tell(experience);
	run.Engine.Frames(600);
	EXPECT_EQ(calls, 0) << "he is in the middle of a fight";
	hero.State().Attributes().TryRemove(UnitAttribute::ForceInBattle);
	run.Engine.Frames(60);
	EXPECT_EQ(calls, 0) << "its windows come first";
	EXPECT_TRUE(passUntil([&] { return calls > 0; }));
	run.Engine.Frames(60);
	EXPECT_NEAR(hero.Body().Position().y, 0, 0.2f) << "nobody phones in the air";
	const CharacterSkinId neon("KorvexNeon"); // he changes while he phones
	// The skin is given to the player before it is selected.
	run.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterSkinContent>(neon));
	run.Get<ICharacterSkinService>()->SelectSkin(neon);
	EXPECT_TRUE(passUntil(isInMission));
	// The player is asked for anew, because a change of skin replaces the unit and the reference
	// from before may no longer be valid.
	EXPECT_FALSE(run.Get<IPlayerProvider>()->Player()->State().IsCinematicPlaying()) << "he could never move again";
	EXPECT_EQ(calls, 1);
	EXPECT_FALSE(chain.IsSideMissionChainActive);
	// The collected experience is used up, so the next call has to be earned from 0.
	EXPECT_EQ(chain.CollectedProgressionExperience, 0);
	EXPECT_TRUE(passUntil([&] { return run.Get<IViewNavigationTrackingService>()->IsCurrentViewBattleScreen(); }));
	EXPECT_THAT(run.LoggedAs(LogType::Exception), testing::IsEmpty());
}
