/*
 * Checks how the main or the alternate reward of a level is turned into what is shown, for
 * progression, daily and battle pass rewards. A small configuration record defined here stands for
 * a real level, and NoAdsOrCash fills it with both rewards. The same record shows how inherited
 * members are written to a document. A separate test covers the value behaviour of
 * ProgressionLevelInfo.
 */
#include "base/records/Json.h"
#include "base/records/Print.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/contents/NoAdsContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/info/BattlePassRewardInfo.h"
#include "metagame/info/DailyRewardInfo.h"
#include "metagame/info/IBattlePassContentInfo.h"
#include "metagame/info/IDailyRewardContentInfo.h"
#include "metagame/info/IProgressionRewardInfo.h"
#include "metagame/info/ProgressionLevelInfo.h"
#include "metagame/info/ProgressionReward.h"
#include "metagame/resources/Cash.h"

using namespace rooftop;

namespace rooftop {

// A configuration record takes the contract's members over and lists them all, in the order of its document.
struct SomeLevelConfig : IProgressionRewardInfo
{
	int ExperienceRequired = 0;
	DESCRIBED(SomeLevelConfig)
};
// ExperienceRequired is the record's own member and the rest come from the base, yet it is listed
// second. The document test below expects the keys in exactly this order.
DESCRIBE(SomeLevelConfig, Level, ExperienceRequired, LocalizedMainRewardLabelKey, MainRewardContent,
	LocalizedAlternateRewardLabelKey, AlternateRewardContent, IsHighlighted, IsAdWatch, RewardItemIconScale)

} // namespace rooftop

namespace {

SomeLevelConfig NoAdsOrCash()
{
	SomeLevelConfig level;
	level.Level = 3;
	level.ExperienceRequired = 500;
	level.LocalizedMainRewardLabelKey = LocalizationId("Reward/NoAds");
	level.MainRewardContent = Make<ContentItem>(Make<NoAdsContent>(), Rarity::Epic, false);
	level.LocalizedAlternateRewardLabelKey = LocalizationId("Reward/Cash");
	level.AlternateRewardContent = Make<ContentItem>(Make<ResourceContent>(Make<Cash>(1500)), Rarity::Common, false);
	return level;
}

} // namespace

TEST(RewardInfo, IsTheMainOrTheAlternateReward)
{
	SomeLevelConfig level = NoAdsOrCash();
	// The first flag asks for the alternate reward and the second says whether it is collected, so
	// this is the main reward, already taken.
	ProgressionReward main = ProgressionReward::FromInfo("Business", level, false, true);
	EXPECT_EQ(main.LocalizedRewardLabelKey, LocalizationId("Reward/NoAds"));
	// The reward must be the level's own item as handed out by Share(), not a newly made one.
	EXPECT_EQ(main.RewardContent, level.MainRewardContent.Share());
	EXPECT_EQ(main.Level, 3);
	EXPECT_TRUE(main.IsCollected);

	ProgressionReward alternate = ProgressionReward::FromInfo("Business", level, true, false);
	EXPECT_EQ(alternate.LocalizedRewardLabelKey, LocalizationId("Reward/Cash"));
	EXPECT_EQ(alternate.RewardContent, level.AlternateRewardContent.Share());
}

TEST(RewardInfo, LabelAndRewardAreChosenIndependently)
{
	IDailyRewardContentInfo day;
	day.LocalizedMainRewardLabelKey = LocalizationId("Reward/NoAds");
	day.MainRewardContent = Make<ContentItem>(Make<NoAdsContent>(), Rarity::Epic, false);
	day.LocalizedAlternateRewardLabelKey = LocalizationId("");
	// The alternate label is set, but this item has no content.
	day.AlternateRewardContent = Make<ContentItem>();
	DailyRewardInfo shown = DailyRewardInfo::FromContentInfo(day, true);
	// The label follows the alternate while the reward falls back to the main one, since each is
	// chosen by what is present on its own side.
	EXPECT_EQ(shown.LocalizedRewardLabelKey, LocalizationId(""));
	EXPECT_EQ(shown.RewardContent, day.MainRewardContent.Share());
}

TEST(RewardInfo, BattlePassIconsShrinkWheneverTheAlternateIsAskedFor)
{
	// This level has no alternate label or reward.
	IBattlePassContentInfo level;
	level.IconScale = 1.2f;
	level.LocalizedMainRewardLabelKey = LocalizationId("Reward/NoAds");
	EXPECT_EQ(BattlePassRewardInfo::FromContentInfo(level, false, false).IconScale, 1.2f);
	BattlePassRewardInfo shown = BattlePassRewardInfo::FromContentInfo(level, true, false);
	// Asking for the alternate replaces the configured 1.2 with 0.75, even though the label falls
	// back to the main one.
	EXPECT_EQ(shown.IconScale, 0.75f);
	EXPECT_EQ(shown.LocalizedRewardLabelKey, LocalizationId("Reward/NoAds"));
}

TEST(RewardInfo, ContractsStandInDocumentsAsTheirRecordListsThem)
{
	// Rarities are written as numbers, Epic as 8 and Common as 1, and a whole float keeps its
	// decimal as 1.0. Changing either would alter the saved form.
	EXPECT_EQ(WriteDocument(NoAdsOrCash()), R"({"Level":3,"ExperienceRequired":500,)"
		R"("LocalizedMainRewardLabelKey":"Reward/NoAds",)"
		R"("MainRewardContent":{"Content":{"$type":"NoAdsContent"},"Rarity":8,"IsHide":false},)"
		R"("LocalizedAlternateRewardLabelKey":"Reward/Cash","AlternateRewardContent":{"Content":)"
		R"({"$type":"ResourceContent","Resource":{"$type":"Cash","Amount":1500}},"Rarity":1,"IsHide":false},)"
		R"("IsHighlighted":false,"IsAdWatch":false,"RewardItemIconScale":1.0})");
}

TEST(ProgressionLevelInfo, IsAValue)
{
	ProgressionLevelInfo info{2, 30, 100, false};
	// Takes the members out in declaration order; building a second value from them must give an
	// equal one.
	auto [level, inLevel, forNext, isMax] = info;
	EXPECT_EQ(info, (ProgressionLevelInfo{level, inLevel, forNext, isMax}));
	// Booleans are printed with a capital letter, unlike in the JSON documents.
	EXPECT_EQ(Print(info),
		"ProgressionLevelInfo { Level = 2, ExperienceInLevel = 30, ExperienceForNextLevel = 100, IsMaxLevel = False }");
}
