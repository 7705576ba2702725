/*
 * Checks what the reporter writes into the story: how a day's sum of cash is explained, and that a
 * player who explores still gets through a mission. The first test makes one change of each kind,
 * then ends two days.
 */
#include "app/payments/Checkout.h"
#include "engine/phone/StoreStandIn.h"
#include "metagame/rules/skills/ICharacterSkillService.h"
#include "tests/play/PlayedGame.h"

using namespace rooftop;

// What `./play` prints, besides missions.
TEST_F(GameRuns, TheStoryExplainsEachChangeOfCash)
{
	PlayedGame game(Folder);
	StoreStandIn::Current().PaymentsLeft = 1;
	const int cash = game.Cash();
	Property<bool> isProcessing;
	game.Get<Checkout>()->Buy(OfferId("CashSmall"), isProcessing, [] {});
	game.Engine.Frames(10);
	game.Get<ICharacterSkillService>()->Obtain(SkillId("KorvexWebStrike"), false);
	game.Get<IInventoryService>()->AddCash(Cash(7));
	game.Reporter->EndDay();
	EXPECT_THAT(game.Story, testing::Contains(testing::EndsWith("New skill: Web strike")));
	// With 500 at the start this is 2407.
	const std::string left = Format("Cash: {0}", cash + 2000 + 7 - 100);
	EXPECT_THAT(game.Story.back(), testing::EndsWith(left + " (+7 found, +2000 for real money, -100 skills)"));
	// Nothing has changed since, so the line must end with the bare sum. The causes of the day
	// before mustn't come back.
	game.Reporter->EndDay();
	EXPECT_THAT(game.Story.back(), testing::EndsWith(left));
}

TEST_F(GameRuns, WhoeverExploresGoesOnWithTheStoryWhereThereIsNothingElse)
{
	PlayedGame game(Folder);
	ASSERT_TRUE(game.ComesToAMission());
	game.GoTo("Don't lose sight of him");
	game.Player->Explore();
	game.Play();
	EXPECT_TRUE(game.PlayMissions(1)) << game.Reporter->Situation();
}
