/*
 * Checks when the community links are offered, when the offer ends, and what a visit pays. The
 * fixture starts a new game at level 7, where finishing a mission brings the offer, so most tests
 * begin with it available. Showing the offer and clicking the links are separate steps, and either
 * can bring it to an end.
 */
#include "metagame/resources/Cash.h"
#include "metagame/rules/analytics/AnalyticSignals.h"
#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/rules/promotions/ICommunityLinkService.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;
using enum OfferShowReason;

namespace {

struct CommunityLinks : testing::Test, TestMetagame
{
	CommunityLinks()
	{
		StartNewGame();
		Campaign.Get().SetLevel(7);
		Told();
	}

	ICommunityLinkService& Links() { return Get<ICommunityLinkService>(); }
};

} // namespace

TEST_F(CommunityLinks, AreOfferedAtTheirLevelAndLaterAtTheSecondLoginOfADay)
{
	for (int level : {6, 7, 8})
		for (int logins : {1, 2, 3})
		{
			Campaign.Get().SetLevel(level);
			// A new day begins before each case, so logins of the previous case don't count toward
			// this one.
			Wait(Duration::FromDays(1));
			for (int login = 0; login < logins; ++login)
				Logins.RegisterLogin();
			EXPECT_EQ(Links().CanShowOffer(MissionComplete), level == 7) << level;
			// Exactly the second login counts: at level 8 one login is too few and three are too
			// many.
			EXPECT_EQ(Links().CanShowOffer(Startup), level == 8 && logins == 2) << level << ", " << logins;
			EXPECT_FALSE(Links().CanShowOffer(AnyActivityComplete));
		}
}

TEST_F(CommunityLinks, AreOfferedTwiceAtMost)
{
	for (int shown = 0; shown < 2; ++shown)
	{
		EXPECT_TRUE(Links().CanShowOffer(MissionComplete));
		// Only showing uses up one of the two times; asking whether the offer can be shown does
		// not.
		Links().ShowOffer();
	}
	EXPECT_FALSE(Links().CanShowOffer(MissionComplete));
}

TEST_F(CommunityLinks, AreOfferedUntilBothWereVisited)
{
	Links().ClickLink(CommunityType::Instagram);
	EXPECT_TRUE(Links().IsLinkVisited(CommunityType::Instagram));
	EXPECT_FALSE(Links().IsLinkVisited(CommunityType::Facebook));
	EXPECT_TRUE(Links().CanShowOffer(MissionComplete));
	Links().ClickLink(CommunityType::Facebook);
	EXPECT_TRUE(Links().IsAllLinkVisited());
	EXPECT_FALSE(Links().CanShowOffer(MissionComplete));
	// One save for each of the two clicks.
	EXPECT_THAT(Told(), ElementsAre("Save", "Save"));

	// The refused link must fail before anything is saved, as the empty record below shows.
	EXPECT_EQ(ErrorOf([&] { Links().ClickLink(CommunityType::Telegram); }),
		"The community link of type Telegram is not supported");
	EXPECT_THAT(Told(), IsEmpty());
}

TEST_F(CommunityLinks, PayForTheVisit)
{
	int cash = Wallet.GetCash().Amount.Value();
	// Has to listen before the reward is applied, or the signal would be missed.
	Heard<CashFlowAnalyticSignal> flows(*this);
	EXPECT_EQ(Links().CashReward().Amount.Value(), 300);
	Links().ApplyReward();
	EXPECT_EQ(Wallet.GetCash().Amount.Value(), cash + 300);
	// An assertion that stops the test, because reading the first flow of an empty list would be
	// invalid.
	ASSERT_EQ(flows.size(), 1u);
	EXPECT_EQ(flows[0].Source, "CommunityLink");
}
