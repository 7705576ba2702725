/*
 * Checks how arenas, event missions, encounters and car chases are chosen and rewarded from their
 * configuration. The Arenas fixture plays both the provider and the condition service, so the text
 * of the configuration dictates each condition's answer and the test can count the questions.
 * Arenas and event missions share one reward rule: an entry for exactly the asked level, or else
 * the default reward. The remaining tests use a plain GivenConfig.
 */
#include "base/Context.h"
#include "base/Errors.h"
#include "metagame/config/conditions/IConditionConfig.h"
#include "metagame/config/conditions/IConditionService.h"
#include "metagame/config/missions/ArenaConfig.h"
#include "metagame/config/missions/ArenaConfiguration.h"
#include "metagame/config/missions/ArenaSetConfig.h"
#include "metagame/config/missions/CarChaseMissionConfig.h"
#include "metagame/config/missions/CarChaseMissionConfiguration.h"
#include "metagame/config/missions/EncounterMissionConfig.h"
#include "metagame/config/missions/EncounterMissionConfiguration.h"
#include "metagame/config/missions/EventMissionConfiguration.h"
#include "metagame/config/missions/EventMissionSetConfig.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/info/ITextNotificationViewInfo.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/HeroToken.h"
#include "metagame/resources/Toxin.h"
#include "tests/metagame/config/GivenConfig.h"

using namespace rooftop;
using testing::ElementsAre;

namespace rooftop {

// A condition that carries its own answer, so that a test can write the outcome into the
// configuration with "$type": "KnownAnswer". Left out, Holds is false.
struct KnownAnswer : IConditionConfig
{
	bool Holds = false;
	DESCRIBED(KnownAnswer)
};
DESCRIBE(KnownAnswer, Holds)

} // namespace rooftop

namespace {

// Rewards of these tests are gadgets, told apart by their names.
std::string NameOf(const List<Owned<IContent>>& rewards)
{
	// Only the first reward is looked at, so the list must not be empty. The cast throws
	// std::bad_cast if that reward is not a gadget.
	return std::string(dynamic_cast<const GadgetContent&>(*rewards[0]).GadgetId.View());
}

struct Arenas : testing::Test, GivenConfig, IConditionService
{
	Arenas()
	{
		// Roof is available but does not want to be loaded, and Harbor is the reverse. Rift shares
		// Harbor's scene and also wants to be loaded, so it would show up if a search went on past
		// the first match.
		Write(Config.ArenaSet, R"({
			"Items": [
				{ "ArenaId": "Roof", "ArenaSceneId": "ArenaRoof", "SecondsToHideNotification": 90.5,
					"NeedArenaLoadCondition": { "$type": "KnownAnswer" },
					"ArenaAvailabilityCondition": { "$type": "KnownAnswer", "Holds": true },
					"RewardConfig": {
						"DefaultReward": [{ "$type": "GadgetContent", "GadgetId": "Usual" }],
						"ArenaRewardConfigs": [
							{ "ArenaLevel": 1, "Rewards": [{ "$type": "GadgetContent", "GadgetId": "First" }] },
							{ "ArenaLevel": 3, "Rewards": [{ "$type": "GadgetContent", "GadgetId": "Third" }] }] } },
				{ "ArenaId": "Harbor", "ArenaSceneId": "ArenaHarbor",
					"NeedArenaLoadCondition": { "$type": "KnownAnswer", "Holds": true },
					"ArenaAvailabilityCondition": { "$type": "KnownAnswer" } },
				{ "ArenaId": "Rift", "ArenaSceneId": "ArenaHarbor",
					"NeedArenaLoadCondition": { "$type": "KnownAnswer", "Holds": true } }],
			"ResourceViews": [
				{ "Resource": { "$type": "Cash" }, "SpriteAssetId": "Icon_Cash" },
				{ "Resource": { "$type": "Toxin" }, "SpriteAssetId": "Icon_Toxin" }]
		})");
	}

	bool Check(const IConditionConfig& config) override
	{
		// Counting the calls lets a test see where a search stopped, which its result alone does
		// not tell.
		++Asked;
		return dynamic_cast<const KnownAnswer&>(config).Holds;
	}

	const ArenaId Roof{"Roof"};
	const ArenaId Harbor{"Harbor"};
	int Asked = 0;
	// The fixture is passed twice, first as the provider and then as the condition service. The
	// object is built before the constructor body writes the arenas, so it has to read them when
	// asked.
	ArenaConfiguration Configuration{*this, *this};
};

} // namespace

TEST_F(Arenas, TheFirstThatWantsToBeLoadedIs)
{
	EXPECT_EQ(Configuration.IsNeedToArenaLoad(), Harbor);
	// Roof says no and Harbor says yes, which makes two questions. A third would mean that Rift
	// was asked although the answer was already known.
	EXPECT_EQ(Asked, 2);
	Write(Config.ArenaSet, R"({ "Items": [] })");
	EXPECT_EQ(Configuration.IsNeedToArenaLoad(), std::nullopt);
}

TEST_F(Arenas, AreFoundByIdAndScene)
{
	// Availability has its own condition, separate from the one for loading, which is why both
	// answers are the opposite of what loading would give.
	EXPECT_TRUE(Configuration.IsArenaAvailable(Roof));
	EXPECT_FALSE(Configuration.IsArenaAvailable(Harbor));
	// Harbor and Rift have the same scene, and the earlier entry is returned. A scene without an
	// arena is an ordinary case and gives an empty result.
	EXPECT_EQ(Configuration.IsArenaScene(SceneId("ArenaHarbor")), Harbor);
	EXPECT_EQ(Configuration.IsArenaScene(SceneId("City")), std::nullopt);
	// The setting is in seconds and may have a fraction: 90.5 must become 90500 milliseconds, not
	// 90000.
	EXPECT_EQ(Configuration.GetNextMissionCooldown(Roof), Duration::FromMilliseconds(90500));
	EXPECT_THAT(Configuration.GetAllArenaIds(), ElementsAre(Roof, Harbor, ArenaId("Rift")));
	// Unlike an unknown scene, an unknown arena id is an error.
	EXPECT_THROW(Configuration.GetArenaScene(ArenaId("Moon")), InvalidOperationException);
}

TEST_F(Arenas, RewardLevelsWithoutAnEntryTheUsualWay)
{
	// Unlike enemy stats, rewards do not hold until the next entry: level 2 gets the default, not
	// the reward of level 1, and level 9 does not get that of level 3.
	for (auto [level, reward] : {std::pair(0, "Usual"), {1, "First"}, {2, "Usual"}, {3, "Third"}, {9, "Usual"}})
		EXPECT_EQ(NameOf(Configuration.GetRewards(Roof, level)), reward) << "level " << level;
	// The view is found by the kind of resource, and the amount does not matter: the entry names
	// none, the question has 12.
	EXPECT_EQ(Configuration.GetResourceSpriteId(Toxin(12)), SpriteAssetId("Icon_Toxin"));
	EXPECT_THROW(Configuration.GetResourceSpriteId(HeroToken(1)), InvalidOperationException);
}

TEST(EventMissions, FollowTheirLevels)
{
	GivenConfig given;
	given.Write(given.Config.EventMissionSet, R"({ "Items": [
		{ "EventMissionId": "Hunt", "CampaignLevelRequired": 1 },
		{ "EventMissionId": "Heist", "IsEnabled": true, "CampaignLevelRequired": 4,
			"LevelRewardSetConfig": {
				"DefaultReward": [{ "$type": "GadgetContent", "GadgetId": "Usual" }],
				"LevelRewardConfigs": [
					{ "EventMissionLevel": 0, "Rewards": [{ "$type": "GadgetContent", "GadgetId": "Start" }] },
					{ "EventMissionLevel": 2, "Rewards": [{ "$type": "GadgetContent", "GadgetId": "Second" }] }] },
			"EventMissionLevelViewSetConfig": [{ "EventMissionLevel": 1, "NotificationConfig": {
				"NotificationLocalizationId": "Notification/Heist" } }] }
	] })");
	EventMissionConfiguration events(given);
	const EventMissionId hunt("Hunt"), heist("Heist"), unknown("Picnic");

	EXPECT_THAT(events.GetAllEventMissionIds(), ElementsAre(hunt, heist));
	// Hunt does not set IsEnabled, so it stays unavailable however far the player's level is above
	// the required 1.
	EXPECT_FALSE(events.IsEventMissionAvailable(hunt, 100));
	// The required level itself is enough: Heist needs 4, so 3 is too low and 4 will do.
	EXPECT_FALSE(events.IsEventMissionAvailable(heist, 3));
	EXPECT_TRUE(events.IsEventMissionAvailable(heist, 4));
	// Level 0 is a level like the others and can have its own entry. Level 1 lies between two
	// entries and gets the default.
	for (auto [level, reward] : {std::pair(0, "Start"), {1, "Usual"}, {2, "Second"}})
		EXPECT_EQ(NameOf(events.GetRewards(heist, level)), reward) << "level " << level;
	EXPECT_EQ(events.FindNotificationViewInfo(heist, 1)->NotificationLocalizationId,
		LocalizationId("Notification/Heist"));
	// A known mission without a view for the level gives null, which callers have to expect. An
	// unknown mission throws, as the checks below show.
	EXPECT_EQ(events.FindNotificationViewInfo(heist, 0), nullptr);

	EXPECT_THROW(events.IsEventMissionAvailable(unknown, 1), InvalidOperationException);
	EXPECT_THROW(events.FindNotificationViewInfo(unknown, 1), InvalidOperationException);
	EXPECT_THROW(events.GetRewards(unknown, 1), InvalidOperationException);
}

TEST(Encounters, GiveWayToSomeCampaignMissions)
{
	Context context;
	GivenConfig given;
	EncounterMissionConfiguration encounters(given);
	given.Write(given.Config.EncounterMissionConfig, R"({ "SkipConfig": [
		{ "CampaignMissionType": "Fight", "DistanceToCampaignMissionPoint": 60 },
		{ "CampaignMissionType": "Fight", "DistanceToCampaignMissionPoint": 70 }] })");
	// Delivery is not in the list, yet asking for it fails, because the doubled Fight entry spoils
	// the lookup as a whole. The second call must fail as well, so a failed attempt may not leave
	// a half-filled lookup behind.
	EXPECT_THROW(encounters.CanSkipForCampaignMission(MissionType::Delivery), DuplicateKeyException);
	EXPECT_THROW(encounters.CanSkipForCampaignMission(MissionType::Delivery), DuplicateKeyException);

	// With the duplicate gone, the same object answers.
	given.Config.EncounterMissionConfig->SkipConfig[1]->CampaignMissionType = MissionType::BossFight;
	EXPECT_TRUE(encounters.CanSkipForCampaignMission(MissionType::BossFight));
	EXPECT_EQ(encounters.GetDistanceToCampaignMissionForSkip(MissionType::BossFight), 70);
	EXPECT_FALSE(encounters.CanSkipForCampaignMission(MissionType::Delivery));
	// A mission type without an entry has the distance -1, so callers should ask
	// CanSkipForCampaignMission before using the number.
	EXPECT_EQ(encounters.GetDistanceToCampaignMissionForSkip(MissionType::Delivery), -1);
}

TEST(CarChases, WebHandlesHaveOneSizeButForSomeHeroes)
{
	GivenConfig given;
	given.Write(given.Config.CarChaseMissionConfig, R"({
		"OverrideWebHandleSizeForCharacter": [{ "CharacterId": "Varu", "Size": 8 }] })");
	CarChaseMissionConfiguration chases(given);

	// The text sets no general size, so Korvex gets the default of 5.
	EXPECT_EQ(chases.GetWebHandleSizeForCharacter(CharacterId::Korvex), 5);
	chases.SetDefaultCarTargetColliderSize(6);
	// The new size is written into the shared configuration, not kept in the object that set it: a
	// second object over the same provider sees 6.
	EXPECT_EQ(CarChaseMissionConfiguration(given).GetWebHandleSizeForCharacter(CharacterId::Korvex), 6);
	// A unit id finds the override of the hero with the same name, and the changed default does
	// not touch it.
	EXPECT_EQ(chases.GetWebHandleSizeForCharacter(UnitId("Varu")), 8);
}
