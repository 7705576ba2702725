/*
 * Asks the update service whether to show its request while the installed version, the campaign
 * level and the config change around it. The fixture is itself the config provider, so a test
 * edits Asked and the next CanShow() goes by it.
 */
#include "metagame/config/settings/ForceUpdateConfig.h"
#include "metagame/config/settings/IForceUpdateConfigProvider.h"
#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/rules/settings/IForceUpdateService.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;

namespace {

// Version 1.5 has to be installed from the second level on.
struct ForceUpdates : testing::Test, TestMetagame, IForceUpdateConfigProvider
{
	ForceUpdates()
	{
		// Bound before the game starts, in place of whatever the game would otherwise ask for its
		// config.
		Services().BindInstance<IForceUpdateConfigProvider>(*this);
		StartNewGame();
		Campaign.Get().SetLevel(2);
		State().ClientVersion = "1.4.2";
	}

	const ForceUpdateConfig& Get() override { return Asked; }
	// Get() above hides the one that finds services, so that one has to be named in full.
	IForceUpdateService& Update() { return TestMetagame::Get<IForceUpdateService>(); }

	ForceUpdateConfig Asked{
		.IsActive = true,
		.CampaignLevelRequired = 2,
		.RequiredUpdateVersion = "1.5",
		.CooldownHours = 24,
		.CanSkip = true,
	};
};

} // namespace

TEST_F(ForceUpdates, AreAskedOfOlderVersions)
{
	struct
	{
		const char *Installed, *Required;
		bool IsAsked;
	} cases[] = {
		{"1.4.2", "1.5", true},
		{"1.5", "1.5", false},
		{"1.5.0", "1.5", false},
		{"1.5", "1.5.0", true}, // a missing part is lower than 0
		{"1.10", "1.9", false},
		{"development", "1.5", false},
		{"1.4", "next", false},
	};
	// Parts are compared as numbers, so 1.10 is above 1.9. If either side isn't a version, nothing
	// is asked.
	for (const auto& [installed, required, isAsked] : cases)
	{
		State().ClientVersion = installed;
		Asked.RequiredUpdateVersion = required;
		EXPECT_EQ(Update().CanShow(), isAsked) << installed << " where " << required << " is required";
	}
}

TEST_F(ForceUpdates, AreNotAskedOfBeginnersOrWhileTheyAreOff)
{
	Campaign.Get().SetLevel(1);
	EXPECT_FALSE(Update().CanShow());
	Campaign.Get().SetLevel(2);
	EXPECT_TRUE(Update().CanShow());
	Asked.IsActive = false;
	EXPECT_FALSE(Update().CanShow());
}

TEST_F(ForceUpdates, WaitADayWhenTheyWereSkipped)
{
	// Showing it starts the cooldown of 24 hours, which is over at exactly 24.
	Update().OnShow();
	EXPECT_FALSE(Update().CanShow());
	Wait(Duration::FromHours(24));
	EXPECT_TRUE(Update().CanShow());

	Update().OnShow();
	// The cooldown has just begun again, but it doesn't hold for an update that can't be skipped.
	Asked.CanSkip = false;
	EXPECT_TRUE(Update().CanShow());
}
