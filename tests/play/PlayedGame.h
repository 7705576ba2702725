/*
 * Starts a game, takes it through its login and lets a simulated player act in it. The constructor
 * seeds the random numbers, starts the game, attaches the reporter and logs in before it creates
 * the player. Play then starts the player's flow in _hands, and the waits push the game on frame
 * by frame until something has happened. The reporter's lines gather in Story, where waits and
 * tests look for them.
 */
#pragma once

#include "app/player/PhonePlayer.h"
#include "app/player/PlayReporter.h"
#include "app/testing/IDebugOptionsPanel.h"
#include "base/text/Format.h"
#include "engine/flow/Flows.h"
#include "game/combat/DamageObject.h"
#include "game/missions/CampaignMissions.h"
#include "game/missions/ICampaignMissionDatabase.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "tests/app/GameRuns.h"

namespace rooftop {

// The game from its login on, in the hands of a player with a phone.
struct PlayedGame : GameRun
{
	explicit PlayedGame(const std::filesystem::path& folder, int seed = 0) : GameRun(folder)
	{
		// Comes before StartGame, so that the random numbers drawn during the start follow the
		// seed as well.
		Random::OfEngine() = Random(seed);
		StartGame(Engine);
		Reporter = std::make_unique<PlayReporter>(
			Engine.Services(), [this](const std::string& line) { Story.push_back(line); });
		EXPECT_TRUE(RunToLogin(Engine));
		Player = std::make_unique<PhonePlayer>(Engine.Services(), seed);
	}

	// For a few minutes at most. Whether it came to that.
	bool Until(auto condition)
	{
		// 5 * 60 * 60 is 18000 frames, five minutes at 60 a second. A condition that already holds
		// costs no frame. It is asked once more after the loop, so it has to bear being called
		// again after it came true.
		for (int frame = 0; frame < 5 * 60 * 60 && !condition(); ++frame)
			Engine.Frames(1);
		return condition();
	}

	// To the level at which the campaign has it first.
	void GoTo(std::string_view mission)
	{
		int level = 1;
		while (Get<ICampaignMissionDatabase>()->GetMission(level).Name != mission)
			++level;
		Get<IDebugOptionsPanel>()->Use(Format("SetLevel = {0}; Set Level", level));
	}

	void Play() { _hands.Start(Player->Play()); }
	void Rest() { _hands.Stop(); }
	bool ComesToAMission()
	{
		return Until([&] { return std::ranges::any_of(Story, [](const auto& line) { return line.starts_with("Mission"); }); });
	}
	bool PlayMissions(int count) { return Until([&] { return Reporter->EndedMissions() >= count; }); }

	IUnit* Hero() { return Engine.Services().Resolve<IPlayerProvider>().Player(); }
	bool IsHeroAlive() { return Hero() && Hero()->Health().CurrentHp() > 0; }
	void KillHero()
	{
		// The condition also does the deed: it strikes in each frame until a blow counts. Once he
		// is dead the closing call strikes nobody.
		ASSERT_TRUE(Until([&] { // nobody dies in a cutscene
			auto hit = std::make_shared<DamageObject>();
			hit->Damage = 1000;
			if (IsHeroAlive())
				Hero()->TakeHit(hit);
			return !IsHeroAlive();
		}));
	}
	int Level() { return Get<ICampaignLevelProvider>()->CurrentLevel(); }
	int Cash() { return Get<IInventoryService>()->GetCash().Amount.Value(); }

	// Declared before Reporter, whose callback writes into it, and so destroyed after it.
	std::vector<std::string> Story;
	std::unique_ptr<PlayReporter> Reporter;
	std::unique_ptr<PhonePlayer> Player;

private:
	// Declared last and so destroyed first: the flow ends before the Player it came from.
	Flows _hands;
};

} // namespace rooftop
