#include "app/player/PhonePlayer.h"
#include "app/player/PlayReporter.h"
#include "base/events/SignalBus.h"
#include "engine/flow/Flows.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Scenes.h"
#include "game/camera/beacons/Beacon.h"
#include "game/combat/DamageObject.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/SpawnPointId.h"
#include "game/signals/MissionSignals.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "tests/app/GameRuns.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

using namespace rooftop;
using testing::Contains;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

// The game from its login on, in the hands of a player with a phone.
struct PlayedGame : GameRun
{
	explicit PlayedGame(const std::filesystem::path& folder) : GameRun(folder)
	{
		FrameLoop::Current().Time().SetRealTime(0);
		StartGame(Engine);
		Reporter = std::make_unique<PlayReporter>(
			Engine.Services(), [this](const std::string& line) { Story.push_back(line); });
		EXPECT_TRUE(RunToLogin(Engine));
		Player = std::make_unique<PhonePlayer>(Engine.Services(), 0);
	}

	// For a few minutes at most. Whether it came to that.
	bool Until(auto condition)
	{
		for (int frame = 0; frame < 5 * 60 * 60 && !condition(); ++frame)
			Engine.Frames(1);
		return condition();
	}

	void Play() { _hands.Start(Player->Play()); }
	bool PlayMissions(int count) { return Until([&] { return Reporter->EndedMissions() >= count; }); }

	IUnit* Hero() { return Engine.Services().Resolve<IPlayerProvider>().Player(); }
	bool IsHeroAlive() { return Hero() && Hero()->Health().CurrentHp() > 0; }
	void KillHero()
	{
		auto hit = std::make_shared<DamageObject>();
		hit->Damage = 1000;
		Hero()->TakeHit(hit);
		ASSERT_TRUE(Until([&] { return !IsHeroAlive(); }));
	}
	int Level() { return Get<ICampaignLevelProvider>()->CurrentLevel(); }
	int Cash() { return Get<IInventoryService>()->GetCash().Amount.Value(); }

	std::vector<std::string> Story;
	std::unique_ptr<PlayReporter> Reporter;
	std::unique_ptr<PhonePlayer> Player;

private:
	Flows _hands;
};

struct CampaignTest : GameRuns {};

} // namespace

TEST_F(CampaignTest, OneMissionLeadsToTheNextAlsoAfterARestartOfTheProgram)
{
	int cash = 0;
	{
		PlayedGame game(Folder);
		game.Play();
		ASSERT_TRUE(game.PlayMissions(2)) << testing::PrintToString(game.Story);
		EXPECT_THAT(game.Story, Contains(HasSubstr("won")).Times(2));
		EXPECT_EQ(game.Level(), 3);
		ASSERT_TRUE(game.Until([&] { return game.Story.back().starts_with("Mission 3"); })) << "and he leaves in its middle";
		cash = game.Cash();
		EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
		EXPECT_THAT(game.LoggedAs(LogType::Error), IsEmpty());
	}
	PlayedGame again(Folder);
	EXPECT_EQ(again.Cash(), cash);
	again.Play();
	ASSERT_TRUE(again.PlayMissions(1)) << testing::PrintToString(again.Story);
	EXPECT_THAT(again.Story.front(), HasSubstr("Mission 3"));
	EXPECT_EQ(again.Level(), 4);
}

TEST_F(CampaignTest, TheNextHeroTakesOverAndWhenAllAreDeadThePlayerTriesAgain)
{
	PlayedGame game(Folder);
	game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(CharacterId::Varu, 1));
	ASSERT_TRUE(game.Until([&] { return !game.Story.empty(); }));
	game.KillHero();
	ASSERT_TRUE(game.Until([&] { return game.IsHeroAlive(); })) << "by himself";
	EXPECT_THAT(game.Story.back(), HasSubstr("Varu takes over"));

	game.KillHero();
	game.Play();
	ASSERT_TRUE(game.Until([&] { return game.IsHeroAlive(); })) << "the player pressed a button";
	ASSERT_TRUE(game.PlayMissions(1)) << testing::PrintToString(game.Story);
	EXPECT_EQ(game.Level(), 2);
	EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(CampaignTest, ABeaconStandsOverTheMissionUntilItIsOver)
{
	PlayedGame game(Folder);
	const auto isMarked = [] { return Scenes::Current().Find<Beacon>() != nullptr; };
	ASSERT_TRUE(game.Until(isMarked));
	const auto mission = game.Get<ICampaignMissionInfoProvider>()->CurrentMissionInfo();
	EXPECT_EQ(Scenes::Current().Find<Beacon>()->Object().Position(),
		game.Get<ISpawnPointsProvider>()->Get(mission->MissionStartPoint()).Position());
	game.Play();
	ASSERT_TRUE(game.PlayMissions(1));
	EXPECT_TRUE(game.Until([&] { return !isMarked(); }));
}
