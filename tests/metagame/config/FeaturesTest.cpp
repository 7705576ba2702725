/*
 * Checks the switches and level requirements that decide which parts of the game are open. Feature
 * flags are read through a provider or found by name, buttons are compared with a campaign level,
 * and unlock entries are found by feature. The tests also settle what a missing entry means, which
 * differs: an error for unlocks, an empty result for flags, and visible for buttons.
 */
#include "base/Errors.h"
#include "metagame/config/features/ButtonVisibilityConfig.h"
#include "metagame/config/features/ButtonVisibilityConfiguration.h"
#include "metagame/config/features/FeatureUnlockConfig.h"
#include "metagame/config/features/FeatureUnlockConfiguration.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/GameFeaturesConfiguration.h"
#include "tests/metagame/config/GivenConfig.h"

using namespace rooftop;
using testing::ThrowsMessage;

TEST(GameFeatures, AreReadWhenAsked)
{
	GivenConfig given;
	GameFeaturesConfiguration features(given);
	// Building the configuration without GameFeatures is fine; only asking for them throws. Once
	// the part is there, the same object serves it, along with later changes.
	EXPECT_THAT([&] { features.Get(); },
		ThrowsMessage<ConfigurationException>("The configuration has no GameFeatures"));
	given.Config.GameFeatures = Make<GameFeaturesConfig>();
	EXPECT_FALSE(features.Get().IsBattlePassEnabled);
	given.Config.GameFeatures->IsBattlePassEnabled = true;
	EXPECT_TRUE(features.Get().IsBattlePassEnabled);
}

TEST(GameFeatures, AreFoundByTheirNames)
{
	GameFeaturesConfig features;
	features.IsBattlePassEnabled = true;
	EXPECT_EQ(features.Find(FeatureId("IsBattlePassEnabled")), true);
	EXPECT_EQ(features.Find(FeatureId("IsMRECEnabled")), false);
	// PortalMissions is a member too, but not a plain flag, so it is not found. A null id gives
	// the same empty result instead of an exception.
	EXPECT_EQ(features.Find(FeatureId("PortalMissions")), std::nullopt);
	EXPECT_EQ(features.Find(FeatureId()), std::nullopt);
}

TEST(GameFeatures, PortalsOpenByMissionsOrTime)
{
	EXPECT_FALSE(GameFeaturesConfig().PortalMissions.IsAnyEnabled());
	// The extra parentheses keep the preprocessor from splitting the braces at their comma into
	// two macro arguments.
	EXPECT_TRUE((PortalMissionsActivation{true, false}.IsAnyEnabled()));
	EXPECT_TRUE((PortalMissionsActivation{false, true}.IsAnyEnabled()));
}

TEST(ActionButtons, AppearAtTheirLevel)
{
	GivenConfig given;
	given.Write(given.Config.ButtonVisibilitySet, R"([
		{ "ButtonFamily": "Throw", "CampaignLevelRequired": 5 },
		{ "ButtonFamily": "Throw", "CampaignLevelRequired": 1 }])");
	ButtonVisibilityConfiguration buttons(given);
	// The first Throw entry, with level 5, decides. If the second counted, the button would
	// already be visible at level 4.
	EXPECT_FALSE(buttons.IsButtonVisible(4, "Throw"));
	EXPECT_TRUE(buttons.IsButtonVisible(5, "Throw"));
	// A button without an entry has no level to wait for: it is excluded from the check and
	// visible from the start.
	EXPECT_TRUE(buttons.IsButtonVisible(1, "HeroSense"));
	EXPECT_FALSE(buttons.IsButtonCheckExcluded("Throw"));
	EXPECT_TRUE(buttons.IsButtonCheckExcluded("HeroSense"));
}

TEST(FeatureUnlocks, AreFoundByFeature)
{
	GivenConfig given;
	given.Write(given.Config.FeatureUnlockSet, R"([{ "FeatureName": "Heroes", "BodyIcon": "Icon_Heroes" }])");
	FeatureUnlockConfiguration unlocks(given);
	EXPECT_EQ(unlocks.GetFeatureUnlockInfo(FeatureName::Heroes).BodyIcon, SpriteAssetId("Icon_Heroes"));
	EXPECT_THAT([&] { unlocks.GetFeatureUnlockInfo(FeatureName::Progression); },
		ThrowsMessage<ConfigurationException>("Can't find FeatureUnlockConfig for feature name Progression"));
}
