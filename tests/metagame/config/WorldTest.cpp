/*
 * Checks how districts, loot boxes and suitcases are found in configuration. Each test writes its
 * own JSON into a GivenConfig and asks the matching configuration object. The documents contain
 * repeated or incomplete entries on purpose, to fix which entry wins and which exception a failed
 * lookup raises.
 */
#include "base/Errors.h"
#include "metagame/config/world/DistrictConfig.h"
#include "metagame/config/world/DistrictConfiguration.h"
#include "metagame/config/world/LootBoxConfiguration.h"
#include "metagame/config/world/LootBoxSetConfig.h"
#include "metagame/config/world/SuitcaseConfig.h"
#include "metagame/config/world/SuitcaseConfiguration.h"
#include "metagame/contents/GadgetContent.h"
#include "tests/metagame/config/GivenConfig.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::ThrowsMessage;

TEST(Districts, AreFoundById)
{
	GivenConfig given;
	// Chinatown stands twice, requiring level 10 and then level 3. A lookup by id takes the first,
	// hence 10.
	given.Write(given.Config.DistrictSet, R"([
		{ "Id": "Chinatown", "CampaignLevelRequiredForUnlock": 10, "LocalizedNameKey": "District/Chinatown" },
		{ "Id": "Business", "CampaignLevelRequiredForUnlock": 1 },
		{ "Id": "Chinatown", "CampaignLevelRequiredForUnlock": 3 }])");
	DistrictConfiguration districts(given);
	const DistrictId chinatown("Chinatown");

	EXPECT_EQ(districts.GetCampaignLevelRequiredForUnlock(chinatown), 10);
	EXPECT_EQ(districts.GetDistrictInfo(chinatown).LocalizedNameKey, LocalizationId("District/Chinatown"));
	// The listing follows the document and keeps the repeated id, unlike a lookup.
	EXPECT_THAT(districts.GetAllDistrictIds(), ElementsAre(chinatown, DistrictId("Business"), chinatown));
	EXPECT_THAT([&] { districts.GetDistrictInfo(DistrictId("Harbor")); },
		ThrowsMessage<ConfigurationException>("Can't find DistrictConfig with id Harbor"));
	EXPECT_THROW(districts.GetCampaignLevelRequiredForUnlock(DistrictId("")), ArgumentException);
}

TEST(LootBoxes, GiveWhatTheirSceneSays)
{
	GivenConfig given;
	// City offers two rewards for Chest and an entry for Graffiti that names no reward; Harbor is
	// listed twice without rewards.
	given.Write(given.Config.LootBoxConfig, R"({
		"LootBoxSceneRewardConfigSet": [
			{ "SceneId": "City", "Rewards": [
				{ "LootBoxType": "Chest", "Reward": { "$type": "GadgetContent", "GadgetId": "WebShot" } },
				{ "LootBoxType": "Chest", "Reward": { "$type": "GadgetContent", "GadgetId": "StunTurret" } },
				{ "LootBoxType": "Graffiti" }] },
			{ "SceneId": "Harbor" },
			{ "SceneId": "Harbor" }],
		"LootBoxTypesLockedByDistrictLocker": ["Dwarf"]
	})");
	LootBoxConfiguration boxes(given);
	const SceneId city("City");

	// The cast to a reference throws if the reward is of another kind, so a wrong type fails the
	// test here.
	auto& reward = dynamic_cast<const GadgetContent&>(*boxes.GetReward(city, LootBoxType::Chest));
	EXPECT_EQ(reward.GadgetId, GadgetId("WebShot"));
	EXPECT_THAT([&] { boxes.GetReward(city, LootBoxType::Dwarf); },
		ThrowsMessage<ConfigurationException>("Can't find lootbox reward for scene City and lootbox type Dwarf"));
	// An entry without a reward fails with the same exception type as a missing entry.
	EXPECT_THROW(boxes.GetReward(city, LootBoxType::Graffiti), ConfigurationException);
	EXPECT_THROW(boxes.GetReward(SceneId("Moon"), LootBoxType::Chest), ConfigurationException);
	// The repeated Harbor raises a different exception from the unknown Moon, so callers can tell
	// them apart.
	EXPECT_THROW(boxes.GetReward(SceneId("Harbor"), LootBoxType::Chest), InvalidOperationException);
	EXPECT_THROW(boxes.GetReward(SceneId(""), LootBoxType::Chest), ArgumentException);
	EXPECT_TRUE(boxes.IsLockedByDistrictLocker(LootBoxType::Dwarf));
	EXPECT_FALSE(boxes.IsLockedByDistrictLocker(LootBoxType::Chest));
}

TEST(Suitcases, AreFoundByTheirExactRarity)
{
	GivenConfig given;
	// A rarity may be written by name or by number; 8 is read as Epic.
	given.Write(given.Config.SuitcaseConfig, R"([
		{ "SuitcaseRarity": "Common", "BlowRange": 3 },
		{ "SuitcaseRarity": 8, "BlowRange": 6 }])");
	SuitcaseConfiguration suitcases(given);

	EXPECT_EQ(suitcases.GetInfo(Rarity::Epic).BlowRange, 6);
	// No record has this rarity, and neither of the existing ones is used in its place.
	EXPECT_THAT([&] { suitcases.GetInfo(Rarity::Rare); },
		ThrowsMessage<ConfigurationException>("Can't find SuitcaseConfig for rarity Rare"));
}
