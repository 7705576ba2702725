/*
 * Turns rewards into the short texts used for analytics, and checks that an unsupported one gives
 * an empty text and a line in the log.
 */
#include "base/Context.h"
#include "base/Log.h"
#include "game/analytics/AnalyticUtility.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterSkinProgressionRewardContent.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/contents/NoAdsContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/contents/TemporarySkillContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/HeroToken.h"

#include <gtest/gtest.h>

using namespace rooftop;

TEST(RewardTexts, NameWhatThePlayerGot)
{
	Context context;
	// A reference to the list being filled, so the checks below see lines added after this point.
	std::vector<LogLine>& log = Log::Current().KeepLines();
	const auto text = [](const IContent& reward) { return AnalyticUtility::GetRewardString(reward); };
	EXPECT_EQ(text(ResourceContent(Make<Cash>(250))), "Cash 250");
	EXPECT_EQ(text(TemporarySkillContent(SkillId("KorvexCombo"), 1)), "Skill KorvexCombo");
	EXPECT_EQ(text(CharacterContent(CharacterId("Varu"), 1)), "Character Varu");
	EXPECT_EQ(text(GadgetContent(GadgetId("KorvexTrap"))), "Gadget KorvexTrap");
	EXPECT_EQ(text(CharacterSkinProgressionRewardContent(CharacterSkinId("KorvexGold"))), "Skin KorvexGold");
	EXPECT_TRUE(log.empty());

	EXPECT_EQ(text(NoAdsContent()), "");
	// Being a resource isn't enough: cash has a text, a hero token has none.
	EXPECT_EQ(text(ResourceContent(Make<HeroToken>(2))), "");
	// One line for each of the two refusals. It has to stop the test when it fails, because log[0]
	// is read next.
	ASSERT_EQ(log.size(), 2u);
	EXPECT_EQ(log[0].Message, "The content type NoAdsContent is not supported");
}
