/*
 * Checks both the content of the game and the checks that watch over it. The first tests read the
 * default configuration and expect that it has no findings, gives heroes what they need and
 * survives being written and read; the next two spoil it in a few places. The rest read small
 * documents full of mistakes and compare the exact findings. Reading fills Config and must come
 * first; the checks then look at Config and report through Check, and all findings gather in
 * Reader.
 */
#include "base/records/Json.h"
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/heroes/CharacterConfig.h"
#include "metagame/config/heroes/CharacterConfiguration.h"
#include "metagame/config/missions/ArenaConfig.h"
#include "metagame/config/missions/ArenaSetConfig.h"
#include "metagame/config/skills/CharacterSkillConfiguration.h"
#include "metagame/config/skills/CharacterSkillSetConfig.h"
#include "metagame/config/skills/SkillConfig.h"
#include "metagame/config/skins/CharacterSkinUnlockerSetConfig.h"
#include "metagame/config/skins/ICharacterSkinUnlockerConfig.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/ResourcePrice.h"
#include "tests/metagame/config/DefaultConfig.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Reader must be declared before Check, which is built on it. Each test has a fixture of its own
// and so begins without findings.
struct ConfigContent : testing::Test
{
	// Runs the given checks, which all have the signature of CheckWorld, and returns all that the
	// reader has gathered, including complaints from the reading itself. Leaving a check out keeps
	// its findings out too, so a document needs just the parts that its test is about.
	std::vector<std::string> Findings(std::initializer_list<decltype(&CheckWorld)> checks)
	{
		for (auto* check : checks)
			check(Config, Check);
		// Comes last, because references are looked up among the ids that the checks before have
		// defined. Kinds of ids that none of them defined are not looked up.
		Check.CheckReferences(Config);
		return Reader.Errors();
	}

	ContentReader Reader;
	ConfigCheck Check{Reader};
	GameConfig Config;
};

} // namespace

TEST_F(ConfigContent, OfTheGameFitsTogether)
{
	ReadDefaultConfig(Config, Reader);
	CheckGameConfig(Config, Check);
	EXPECT_THAT(Reader.Errors(), IsEmpty());
}

TEST_F(ConfigContent, OfTheGameGivesEveryHeroWhatPlayingNeeds)
{
	ReadDefaultConfig(Config, Reader);
	// The indexes are made from the content, so they are built after it has been read.
	Config.BuildIndexes();
	// Hands out the fixture's own Config and no copy, so both configurations see the indexes built
	// above. Root must be set before the first Get.
	struct : IGameConfigProvider
	{
		GameConfig& Get() override { return *Root; }
		GameConfig* Root;
	} provider;
	provider.Root = &Config;
	CharacterConfiguration heroes(provider);
	CharacterSkillConfiguration skills(provider);
	for (CharacterId hero : heroes.GetAllCharacters())
	{
		EXPECT_EQ(heroes.GetMaxLevel(hero), 10);
		EXPECT_GE(heroes.GetAllSkins(hero).Count(), 3);
		EXPECT_EQ(skills.GetAllUltimates(hero).Count(), 1);
		for (SkillId skill : skills.GetAllSkills(hero)) // random rewards leave out cheaper and dearer ones
		{
			auto* price = dynamic_cast<const ResourcePrice*>(skills.GetLevelUpPrice(skill, 0));
			// A price of zero isn't asked for its cash, so a free skill doesn't have to name any.
			int cash = price->IsZero() ? 0 : price->FindResource<Cash>()->Amount.Value();
			bool isDefault = heroes.GetDefaultSkills(hero)[0] == skill;
			// The first default skill of a hero must be free. Any other must cost from 50 to
			// 15000, so a second free one fails too, as 0 is below 50. The whole range belongs to
			// the other skills, since && binds tighter than the conditional.
			EXPECT_TRUE(isDefault ? cash == 0 : cash >= 50 && cash <= 15000) << skill.View();
		}
	}
}

TEST_F(ConfigContent, OfTheGameIsTheSameAfterATripAsADocument)
{
	ReadDefaultConfig(Config, Reader);
	// The texts are compared and not the records, so whatever reading drops or changes shows up as
	// a difference in the second document.
	std::string document = WriteDocument(Config);
	EXPECT_EQ(WriteDocument(*ReadDocument<GameConfig>(document)), document);
}

TEST_F(ConfigContent, CanTakeSkillsAndHeroesOutOfTheGame)
{
	ReadDefaultConfig(Config, Reader);
	// For the checks, hidden is as good as removed: the skill's id is no longer defined, so
	// unlocking it from another skill is a finding, and without the hero the first pack no longer
	// surely gives one.
	FindFirst(Config.CharactersSkillSet[0]->Skills, &SkillConfig::Id, SkillId("KorvexWebStorm"))->IsHidden = true;
	FindFirst(Config.CharacterSet, &CharacterConfig::Id, CharacterId::Korvex)->IsHidden = true;
	CheckGameConfig(Config, Check);
	// Just the ends are compared, because the file and line before them depend on where the
	// default content stands.
	EXPECT_THAT(Reader.Errors(), ElementsAre(
		testing::EndsWith("StartGameContentPackId: A new game needs a pack that surely gives a hero."),
		testing::EndsWith("Skills[5].UnlockSkills[0]: There is no \"KorvexWebStorm\".")));
}

TEST_F(ConfigContent, SaysOfSkinsOnlyWhatIsTrue)
{
	ReadDefaultConfig(Config, Reader);
	const auto& ways = Config.CharacterSkinUnlockerSet->Items;
	const int count = ways.Count();
	// The two swaps turn the last three skins round by one: A, B, C become B, C, A. Each of these
	// ways then promises a skin that its offer or reward doesn't give, which makes the last three
	// findings.
	std::swap(ways[count - 3]->CharacterSkinId, ways[count - 2]->CharacterSkinId);
	std::swap(ways[count - 2]->CharacterSkinId, ways[count - 1]->CharacterSkinId);
	// Seven steps end before level 8, for which the arena has a reward.
	Config.ArenaSet->Items[0]->ArenaViewConfig->ProgressBarCount = 7;
	CheckGameConfig(Config, Check);
	EXPECT_THAT(Reader.Errors(), ElementsAre(
		testing::EndsWith("ProgressBarCount: The bar ends before the reward of level 8."),
		testing::EndsWith("OfferId: ZuveruzoMidnight isn't given here."),
		testing::EndsWith("KorvexNeon isn't given here."),
		testing::EndsWith("DailyRewardSequenceId: KorvexNight isn't given here.")));
}

// Covers heroes, their skills and skins, gadgets and packs in one document, as they refer to each
// other: a skill may exist and still belong to somebody else.
TEST_F(ConfigContent, OfHeroesThatDoesntFitIsFound)
{
	// Slam unlocks with Rage and Rage with Slam, so both lead back to themselves; Claw needs Rage
	// but is outside the ring and gets no such finding. Zap is a skill of the gadget Taser, so it
	// is known, but neither the hero nor his skills may use it, and the same goes for Slam in the
	// gadget. The pack may drop 2 contents, but its two Varu differ just in their level and the
	// third entry has no content.
	Reader.Read("a.json", R"({
		"CharacterSet": [
			{ "Id": "Varu", "Levels": [{ "Level": 0 }, { "Level": 2 }], "DefaultSkills": ["Zap"] },
			{ "Id": "Varu", "Levels": [{ "Level": 0 }], "DefaultSkills": ["Slam"], "DefaultSkin": "Gold" }],
		"CharacterUnlockSequenceSet": { "Items": [{ "Id": "A", "Sequence": [{ "CharacterId": "Ruved" }] }] },
		"SquadConfig": {},
		"CharactersSkillSet": [{ "CharacterId": "Varu", "Skills": [
			{ "Id": "Slam", "Levels": [{ "Level": 0 }, { "Level": 1 }], "UnlockSkills": ["Zap", "Rage"] },
			{ "Id": "Rage", "Levels": [{ "Level": 0 }], "UnlockSkills": ["Slam"] },
			{ "Id": "Claw", "Levels": [], "UnlockSkills": ["Rage"] }] }],
		"GadgetsSkillSet": [{ "GadgetId": "Taser", "Skills": [{ "Id": "Zap", "Levels": [{ "Level": 0 }] }] }],
		"GadgetSet": [{ "Id": "Taser", "DefaultSkills": ["Slam"] }],
		"CharactersSkinSet": [{ "CharacterId": "Varu", "CharacterSkinConfigs": [{ "Id": "Gold" }] }],
		"CharacterSkinUnlockerSet": { "Items": [
			{ "$type": "CharacterSkinGoalUnlockerConfig", "CharacterSkinId": "Gold" }] },
		"CharacterSkinNotificationSet": { "ProgressNotificationConfig": [{ "SkinId": "Gold" }] },
		"StartGameContentPackId": "Crate",
		"ContentPackSet": [{ "Id": "Crate",
			"DropCountSet": [{ "Count": 1 }, { "Count": 2 }],
			"DropRaritySet": [{ "Rarity": "Rare" }],
			"DropSet": [{ "Rarity": "Rare", "ContentDrop": [
				{ "Weight": 1, "Content": { "$type": "CharacterContent", "CharacterId": "Varu", "Level": 1 } },
				{ "Weight": 1, "Content": { "$type": "CharacterContent", "CharacterId": "Varu", "Level": 2 } },
				{ "Weight": 1 }] }] }]
	})", Config);
	EXPECT_THAT(Findings({CheckHeroes, CheckSkills, CheckSkins, CheckGadgets, CheckRewards}), ElementsAre(
		"a.json:1: HeroSenseConfig: This is missing.",
		"a.json:3: CharacterSet[0].Levels: There is no level 1.",
		"a.json:3: CharacterSet[0].DefaultSkills[0]: The hero has no such skill.",
		"a.json:3: CharacterSet[0].DefaultSkin: The hero has no such skin.",
		"a.json:4: CharacterSet[1].Id: \"Varu\" is defined twice.",
		"a.json:5: CharacterUnlockSequenceSet.DefaultSequenceId: There is no such sequence.",
		"a.json:5: CharacterUnlockSequenceSet.Items[0].Sequence[0].CharacterId: There is no \"Ruved\".",
		"a.json:8: CharactersSkillSet[0].Skills[0].Levels[0].LevelUpPrice: This is missing.",
		"a.json:8: CharactersSkillSet[0].Skills[0].UnlockSkills: These skills lead back to this one.",
		"a.json:8: CharactersSkillSet[0].Skills[0].UnlockSkills[0]: Its owner has no such skill.",
		"a.json:9: CharactersSkillSet[0].Skills[1].UnlockSkills: These skills lead back to this one.",
		"a.json:10: CharactersSkillSet[0].Skills[2].Levels: The list is empty.",
		"a.json:12: GadgetSet[0]: The gadget has no hero.",
		"a.json:12: GadgetSet[0].DefaultSkills[0]: The gadget has no such skill.",
		"a.json:13: CharactersSkinSet[0].CharacterSkinConfigs[0].Price: This is missing.",
		"a.json:13: CharactersSkinSet[0].CharacterSkinConfigs[0].SkinAssetId: Whoever wears this skin wouldn't be seen.",
		"a.json:15: CharacterSkinUnlockerSet.Items[0].Goal: This is missing.",
		"a.json:15: CharacterSkinUnlockerSet.Items[0].GoalIconId: The skins window shows nothing here.",
		"a.json:15: CharacterSkinUnlockerSet.Items[0].GoalLocalizedDescriptionKey: The skins window shows nothing here.",
		"a.json:16: CharacterSkinNotificationSet.ProgressNotificationConfig[0].NotificationConfig: This is missing.",
		"a.json:17: StartGameContentPackId: A new game needs a pack that surely gives a hero.",
		"a.json:19: ContentPackSet[0].DropCountSet: One of these needs a weight above 0.",
		"a.json:20: ContentPackSet[0].DropRaritySet: One of these needs a weight above 0.",
		"a.json:20: ContentPackSet[0].DropRaritySet[0]: The pack has too few different contents of this rarity.",
		"a.json:24: ContentPackSet[0].DropSet[0].ContentDrop[2].Content: This is missing."));
}

// Covers missions, enemies and what stands in the streets by campaign level. Much of it is about
// levels: where they begin, that they rise and that things last for a while.
TEST_F(ConfigContent, OfTheWorldThatDoesntFitIsFound)
{
	// The empty objects are there so that the parts themselves don't count as missing; what they
	// lack inside can still be found, as in PortalMission. Both stats of the Thug are for level 2:
	// the first should begin at 1, and the second doesn't rise above it. The environment comes and
	// goes at level 5, and equal levels are already a mistake.
	Reader.Read("a.json", R"({
		"Campaign": { "CampaignChainOverrideSet": [] },
		"EncounterMissionConfig": {}, "PortalMission": {}, "CarChaseMissionConfig": {}, "TokenTransferConfig": {},
		"DazuCampMission": { "SuitcaseRarity": "Rare" },
		"ArenaSet": { "Items": [{ "ArenaId": "Roof", "ArenaSceneId": "Roof",
			"NeedArenaLoadCondition": { "$type": "CampaignLevelEqualsConditionConfig" },
			"ArenaAvailabilityCondition": null,
			"RewardConfig": { "DefaultReward": [
				{ "$type": "ResourceContent", "Resource": { "$type": "Cash" } }] },
			"ArenaViewConfig": {} }] },
		"EventMissionSet": {},
		"EnemySet": {
			"EnemyStatsSet": [{ "Units": ["Thug"], "StatSet": [
				{ "CampaignLevel": 2 },
				{ "CampaignLevel": 2 }] }],
			"EnemyDropSet": [
				{ "Units": ["Thug"] },
				{ "Units": ["Thug"] }] },
		"LootBoxConfig": {},
		"EnvironmentByCampaignLevelSet": [{ "SpawnAtCampaignLevel": 5, "DespawnAtCampaignLevel": 5 }]
	})", Config);
	EXPECT_THAT(Findings({CheckMissions, CheckEnemies, CheckWorld}), ElementsAre(
		"a.json:2: Campaign.CampaignChainOverrideSet: The list is empty.",
		"a.json:3: PortalMission.ActivationNotificationConfig: This is missing.",
		"a.json:4: DazuCampMission.SuitcaseRarity: There is no suitcase of this rarity.",
		"a.json:7: ArenaSet.Items[0].ArenaAvailabilityCondition: This is missing.",
		"a.json:9: ArenaSet.Items[0].RewardConfig.DefaultReward[0]: ResourceViews has no picture for this.",
		"a.json:10: ArenaSet.Items[0].ArenaViewConfig.ContentItemView: The list is empty.",
		"a.json:10: ArenaSet.Items[0].ArenaViewConfig.ProgressBarCount: The bar needs a length.",
		"a.json:14: EnemySet.EnemyStatsSet[0].StatSet[0].CampaignLevel: Enemies need stats from level 1 on.",
		"a.json:15: EnemySet.EnemyStatsSet[0].StatSet[1].CampaignLevel: Levels must rise.",
		"a.json:18: EnemySet.EnemyDropSet[1].Units[0]: An enemy can't drop two rewards.",
		"a.json:20: EnvironmentByCampaignLevelSet[0].DespawnAtCampaignLevel: It is gone before it comes."));
}

// Covers ads, the shop and promotions together, because an offer can be wrong through what another
// part does with the same purchase, pack or level.
TEST_F(ConfigContent, OfTheShopThatDoesntFitIsFound)
{
	// The subscription and the offer Tie both use the purchase Hat, so a payment wouldn't tell
	// which of them was bought. Level 7 belongs to an arena and to a promoted hero at once.
	// MaxCooldownTime is left out and so is less than the minimum of 9. The cohorts go from 24
	// hours down to 0, though they must rise. Both purchases have the product id "hat", and both
	// shop products the offer Hat.
	Reader.Read("a.json", R"({
		"Ad": {
			"InterstitialThrottlingCohorts": [{ "HoursFromSaveCreation": 24 }, { "HoursFromSaveCreation": 0 }],
			"AppLovinAd": {}, "InterstitialAvailability": {}, "MixerCycle": ["MREC"] },
		"ShopAdsConfig": { "Offer": "Hat" }, "SkillScreenAds": {},
		"InstantMoney": { "MinCooldownTime": 9 },
		"InAppPurchaseSet": [{ "Id": "Hat", "ProductId": "hat" }, { "Id": "Cap", "ProductId": "hat" }],
		"OfferSet": [
			{ "Id": "Hat", "IsConstant": true, "Price": { "$type": "InAppPurchasePrice", "PurchaseId": "Shoe" } },
			{ "Id": "Cap" }, { "Id": "Tie", "ContentPackId": "Tie", "IsConstant": true, "Price": { "$type": "InAppPurchasePrice", "PurchaseId": "Hat" } }],
		"Shop": { "ShopCategorySet": [{ "CategoryName": "Hats" }], "ShopProductSet": [
			{ "CategoryName": "Hats", "OfferId": "Hat", "VisualConfig": { "$type": "RegularShopProductVisualConfig" } },
			{ "CategoryName": "Caps", "OfferId": "Hat" }] },
		"PromoNoAds": { "OfferId": "Shoe" },
		"PremiumSubscription": { "PurchaseId": "Hat", "DailyReward": {} },
		"RateUs": {}, "CommunityLink": {},
		"ArenaSet": { "Items": [{ "NeedArenaLoadCondition": { "$type": "CampaignLevelEqualsConditionConfig", "Level": 7 } }] },
		"PromoCharacterSet": [{ "CampaignLevel": 7, "OfferId": "Cap" }],
		"ContentPackSet": [{ "Id": "Tie", "DropSet": [{ "ContentDrop": [{ "Content": { "$type": "NoAdsContent" } }] }] }]
	})", Config);
	EXPECT_THAT(Findings({CheckAds, CheckShop, CheckPromotions}), ElementsAre(
		"a.json:2: Ad.ShowInterstitialOnScreenChange: This is missing.",
		"a.json:3: Ad.InterstitialThrottlingCohorts[1].HoursFromSaveCreation: This must be more than the one before.",
		"a.json:4: Ad.MixerCycle[0]: The mixer can't show rectangles.",
		"a.json:5: ShopAdsConfig.Offer: The shop has no such offer for an ad.",
		"a.json:6: InstantMoney.MaxCooldownTime: This is less than MinCooldownTime.",
		"a.json:7: InAppPurchaseSet[1].ProductId: \"hat\" is defined twice.",
		"a.json:9: OfferSet[0].Price.PurchaseId: There is no \"Shoe\".",
		"a.json:10: OfferSet[1].Price: This is missing.",
		"a.json:10: OfferSet[1]: Nothing gives this offer to players, so it must be constant.",
		"a.json:10: OfferSet[2].Price.PurchaseId: This purchase buys something else already. The store only tells what was paid.",
		"a.json:12: Shop.ShopProductSet[0].VisualConfig.LocalizedPriceKey: The card doesn't say what this costs.",
		"a.json:13: Shop.ShopProductSet[1].OfferId: Hat stands here twice.",
		"a.json:13: Shop.ShopProductSet[1].VisualConfig: This is missing.",
		"a.json:13: Shop.ShopProductSet[1].CategoryName: There is no \"Caps\".",
		"a.json:14: PromoNoAds.OfferId: There is no \"Shoe\".",
		"a.json:15: PremiumSubscription.DailyRewardTimerMinutes: The next reward would never come.",
		"a.json:15: PremiumSubscription.DailyReward.Content: This is missing.",
		"a.json:16: CommunityLink.Reward: This is missing.",
		"a.json:18: PromoCharacterSet[0].CampaignLevel: An arena takes the player away at this level, so he would never see the offer.",
		"a.json:19: ContentPackSet[0].DropSet[0].ContentDrop[0].Content: "
			"Whoever owns this already gets nothing for his money: AlternateContent is missing."));
}

// Covers features, settings and quality levels. Some of these lists must have an entry for certain
// names, so a finding can be about an entry that isn't there.
TEST_F(ConfigContent, OfSettingsThatDoesntFitIsFound)
{
	// The thresholds fall from 4096 to 2048, though they must rise. Low and Medium are complete,
	// High lacks its DynamicObjectsConfig and ExtraLow isn't there at all. The condition stands in
	// an offer although the shop isn't checked here, because CheckReferences goes through the
	// whole of Config.
	Reader.Read("a.json", R"({
		"GameFeatures": {}, "SoundsConfig": {}, "ANRWatchDog": {}, "GameSettings": {},
		"FeatureUnlockSet": [{ "FeatureName": "Heroes" }],
		"LanguageSettings": {},
		"Analytics": {},
		"QualitySettings": {
			"PerformanceRAMThresholds": [4096, 2048],
			"PerformanceSettingsSet": [
				{ "QualityLevel": "Low", "DynamicObjectsConfig": {} },
				{ "QualityLevel": "Medium", "DynamicObjectsConfig": {} },
				{ "QualityLevel": "High" }],
			"DefaultUIFramerate": "High", "DefaultBattleFramerate": "High", "DefaultFixedTimestep": 0.02,
			"DefaultDynamicObjectConfig": {} },
		"OfferSet": [{ "HideCondition": { "$type": "FeatureConditionConfig", "FeatureId": "IsMoonEnabled" } }]
	})", Config);
	EXPECT_THAT(Findings({CheckFeatures, CheckSettings, CheckQuality}), ElementsAre(
		"a.json:2: GameSettings.SpinnerSlowMotionConfig: This is missing.",
		"a.json:3: FeatureUnlockSet: There is none for Progression.",
		"a.json:4: LanguageSettings.Languages: The list is empty.",
		"a.json:5: Analytics.GoodPerformanceDetectedEvent: This is missing.",
		"a.json:7: QualitySettings.PerformanceRAMThresholds[1]: This must be more than the one before.",
		"a.json:8: QualitySettings.PerformanceSettingsSet: There is none for ExtraLow.",
		"a.json:11: QualitySettings.PerformanceSettingsSet[2].DynamicObjectsConfig: This is missing.",
		"a.json:14: OfferSet[0].HideCondition.FeatureId: There is no \"IsMoonEnabled\". Is \"IsMRECEnabled\" meant?"));
}

// Covers the progress of districts, the battle pass and daily rewards, which all have numbered
// steps with rewards.
TEST_F(ConfigContent, OfProgressThatDoesntFitIsFound)
{
	// The levels go from 1 to 3, so the second should be 2, and both require 50, where the second
	// needs more. Harbor is a district without a progression. The battle pass has two slider
	// values, but its track Free has one level, and there is no track Premium. Daily rewards begin
	// with day 2 in place of 1. The hero Varu is defined nowhere, but that is no finding, since
	// heroes aren't checked here.
	Reader.Read("a.json", R"({
		"DistrictSet": [{ "Id": "Business" }, { "Id": "Harbor" }],
		"ProgressionCounterSet": { "Items": [{ "$type": "KillEnemyProgressionCounterConfig", "Id": "Kills" }] },
		"DistrictProgressionSet": [{ "DistrictId": "Business", "ViewConfig": {}, "UnitStandConfig": {},
			"CounterExperienceRewards": [{ "ProgressionCounterId": "Races" }],
			"Levels": [
				{ "Level": 1, "ExperienceRequired": 50, "IsHighlighted": true, "MainRewardContent": {
					"Content": { "$type": "CharacterContent", "CharacterId": "Varu" } } },
				{ "Level": 3, "ExperienceRequired": 50, "MainRewardContent": {
					"Content": { "$type": "ResourceContent", "Resource": { "$type": "HeroToken" } } } }] }],
		"CashIconSet": [],
		"BattlePassSequenceSetConfig": { "ViewConfig": {}, "SliderValues": [0.5, 1], "Items": [
			{ "BattlePassSequenceId": "Free", "BattlePassSet": [{ "Level": 1, "MainRewardContent": {
				"Content": { "$type": "ResourceContent", "Resource": { "$type": "Cash" } } } }] }] },
		"DailyRewardSequenceSet": [{ "DailyRewardSequenceId": "Weekly", "DailyRewardSet": [{ "Day": 2 }] }],
		"DailyRewardViewSet": { "CurrentViewType": "Variant1" }
	})", Config);
	EXPECT_THAT(Findings({CheckProgress, CheckBattlePass, CheckDailyRewards}), ElementsAre(
		"a.json:4: DistrictProgressionSet: There is none for the district Harbor.",
		"a.json:5: DistrictProgressionSet[0].CounterExperienceRewards[0].ProgressionCounterId: There is no \"Races\".",
		"a.json:7: DistrictProgressionSet[0].Levels[0].MainRewardContent: "
			"Whoever owns this already gets nothing: AlternateRewardContent is missing.",
		"a.json:7: DistrictProgressionSet[0].Levels[0].IsHighlighted: "
			"UnitStandVisualConfig doesn't say how this hero stands.",
		"a.json:9: DistrictProgressionSet[0].Levels[1].Level: This should be 2.",
		"a.json:9: DistrictProgressionSet[0].Levels[1].ExperienceRequired: This must be more than the one before.",
		"a.json:10: DistrictProgressionSet[0].Levels[1].MainRewardContent.Content: "
			"Levels can reward only cash, heroes, skills, gadgets and skins.",
		"a.json:11: CashIconSet: The list is empty.",
		"a.json:12: BattlePassSequenceSetConfig.Items: There is no track Premium.",
		"a.json:13: BattlePassSequenceSetConfig.Items[0].BattlePassSet: "
			"All tracks need as many levels as there are SliderValues.",
		"a.json:15: DailyRewardSequenceSet[0].DailyRewardSet[0].Day: This should be 1.",
		"a.json:15: DailyRewardSequenceSet[0].DailyRewardSet[0].MainRewardContent: This is missing.",
		"a.json:16: DailyRewardViewSet.CurrentViewType: There is no view of this type."));
}
