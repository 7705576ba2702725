/*
 * Checks what follows the hero's death: after some seconds the player is offered a respawn, unless
 * the hero was revived or healed, or his mission restarted or was won before that. The fixture
 * kills him with one great hit and counts the offers and the signals that let the campaign
 * continue. The last test repeats the case of a won mission in a whole game.
 */
#include "game/combat/DamageObject.h"
#include "game/combat/IDeathHandler.h"
#include "game/flow/IReviveCharacterRequest.h"
#include "game/missions/ICampaignMissionService.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionState.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IsDead.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "tests/game/combat/FightWorld.h"
#include "ui/battle/squad/RespawnViewModel.h"
#include "ui/navigation/IPopupProvider.h"

using namespace rooftop;

namespace {

struct PlayerDeathTest : FightWorld
{
	PlayerDeathTest() { Pass(0.5f); }

	void Kill()
	{
		auto hit = NewHit("LightHit", Thug);
		hit->Damage = 1000;
		Hero.TakeHit(hit);
	}

	IUnit& Hero = SpawnHero("Korvex");
	IUnit& Thug = SpawnEnemy("Thug", {0, 0, 20});
	int Offers = 0;
	int Continued = 0;

private:
	// The counters are declared above the subscriptions that count in them, so they are set to 0
	// before anything can be told.
	Subscription _offers = Get<IPopupProvider>().Get<RespawnViewModel>(true)->TryShow.Subscribe([this] { ++Offers; });
	Subscription _continued = Game.Engine.Services().Signals().Subscribe<CampaignMissionContinueSignal>([this] { ++Continued; });
};

} // namespace

TEST_F(PlayerDeathTest, WhenAllAreDeadThePlayerIsAskedHowItGoesOn)
{
	Kill();
	Pass(3);
	// The offer is due between the third and the fourth second. The other tests step in before
	// that and then wait past it.
	EXPECT_EQ(Offers, 0);
	Pass(1);
	EXPECT_EQ(Offers, 1);
}

TEST_F(PlayerDeathTest, NobodyAsksForSomebodyWhoLivesAgain)
{
	Kill();
	Pass(3);
	ASSERT_TRUE(Has(Hero, UnitAttribute::Dead));
	Hero.DeathHandler().Revive();
	Pass(1);
	EXPECT_EQ(Offers, 0);
	EXPECT_EQ(Continued, 1) << "whatever stood still meanwhile goes on";

	Pass(3);
	Kill();
	Pass(1);
	// The restart comes one second after the second death, and four more go by, so an offer that
	// was still pending would show.
	Game.Engine.Services().Signals().Tell(MissionRestartSignal{});
	Pass(4);
	EXPECT_EQ(Offers, 0) << "the next mission is for the living";
}

TEST_F(PlayerDeathTest, WhoeverIsHealedWhereHeLiesGetsUp)
{
	Kill();
	Pass(1);
	Get<IHeroesSquadService>().RestoreSquadHealth(); // he fell with his last enemy, and the next mission is there
	Pass(3);
	EXPECT_FALSE(Has(Hero, UnitAttribute::Dead));
	EXPECT_EQ(Offers, 0);
	EXPECT_EQ(Continued, 1);
}

TEST_F(GameRuns, WhoeverLiesThereWhenHisMissionIsWonGetsUp)
{
	GameRun game(Folder);
	ASSERT_TRUE(game.Login());
	int offers = 0;
	const Subscription asked = game.Get<IPopupProvider>()->Get<RespawnViewModel>(true)->TryShow.Subscribe([&] { ++offers; });
	const auto missions = game.Get<ICurrentMissionLoopProvider>();
	const auto isMissionAt = [&](MissionState state) {
		const Ref<IMissionLoop> mission = missions->CurrentMissionLoop();
		return mission && mission->State() == state;
	};
	IUnit& hero = *game.Get<IPlayerProvider>()->Player();
	// He is hit anew in every frame, because hits are without effect while a cutscene plays. The
	// loop ends when he is dead and the mission is in progress, or after 3600 frames.
	for (int frame = 0; frame < 60 * 60 && !(isMissionAt(MissionState::InProgress) && IsDead(hero)); ++frame)
	{
		auto hit = std::make_shared<DamageObject>();
		hit->Damage = 1000;
		hero.TakeHit(hit); // nobody dies in a cutscene
		game.Engine.Frames(1);
	}
	ASSERT_TRUE(IsDead(hero));
	game.Engine.Frames(3 * 60);
	// He must still lie there after three seconds, or the check after the victory would prove
	// nothing.
	ASSERT_TRUE(IsDead(hero));
	game.Get<ICampaignMissionCheatService>()->CompleteCurrentCampaignByCheats(); // his turret has beaten the last one
	game.Engine.Frames(50);
	EXPECT_FALSE(IsDead(hero));
	EXPECT_EQ(offers, 0);
}
