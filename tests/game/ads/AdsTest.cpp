#include "base/Errors.h"
#include "base/ids/InterstitialPlacementName.h"
#include "base/ids/RewardedPlacementName.h"
#include "engine/flow/Flows.h"
#include "engine/phone/AdsMediationStandIn.h"
#include "engine/phone/AttributionStandIn.h"
#include "engine/phone/DeviceStandIn.h"
#include "engine/phone/HapticsStandIn.h"
#include "game/ads/IAdsService.h"
#include "game/ads/IInterstitials.h"
#include "game/ads/RewardedAdProcessingUiWrapper.h"
#include "game/audio/IMusicManager.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/ads/AdConfig.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/CampaignProgressState.h"
#include "metagame/state/GameState.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/shop/AdsPopupViewModel.h"
#include "ui/widgets/ProcessingButtonViewModel.h"

using namespace rooftop;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

const InterstitialPlacementName AfterLevel = InterstitialPlacementName::AfterLevel;

// A player at level 5, who sees ads and hears what became of them.
struct AdsTest : UnitWorld
{
	AdsTest()
	{
		Saved.CampaignProgress->CurrentLevel = 5;
		for (InterstitialThrottlingCohort& cohort : Config.InterstitialThrottlingCohorts)
			cohort.ThrottlingDelay = 3; // seconds
		// Lets what starts with the game settle, and then forgets whatever was told by it.
		Pass(1);
		Told.clear();
	}

	ShowAdResult ShowInterstitial(const InterstitialPlacementName& placement = AfterLevel)
	{
		Told.clear();
		const ShowAdResult result = Ads.TryShowInterstitial([this](const std::string&) { Told.push_back("closed"); },
			[this](const std::string&, const std::string& reason) { Told.push_back(reason); }, placement, false);
		Pass(0.1f);
		return result;
	}

	// A payment and the closing have separate callbacks, so Told shows both whether the player was
	// paid and whether the game was let go on.
	ShowAdResult ShowRewarded()
	{
		Told.clear();
		const ShowAdResult result = Ads.TryShowRewarded([this](const std::string&) { Told.push_back("pays"); },
			[this] { Told.push_back("closed"); },
			[this](const std::string&, const std::string& reason) { Told.push_back(reason); }, RewardedPlacementName("Revive"));
		Pass(0.1f);
		return result;
	}

	GameState& Saved = Get<IGameStateStorage>().Get();
	AdConfig& Config = *Get<IGameConfigProvider>().Get().Ad;
	DeviceFacts& Phone = DeviceStandIn::Current().Told;
	AdsMediationStandIn& Network = AdsMediationStandIn::Current();
	IAdsService& Ads = Get<IAdsService>();
	std::vector<std::string> Told;
};

} // namespace

TEST_F(AdsTest, InterstitialsComeWhenTheyMay)
{
	Phone.IsOnline = false;
	EXPECT_EQ(ShowInterstitial(), ShowAdResult::NoInternet);
	EXPECT_THAT(Told, ElementsAre("NoInternet"));
	Phone.IsOnline = true;

	EXPECT_EQ(ShowInterstitial(), ShowAdResult::Success) << "the first one never waits";
	EXPECT_THAT(Told, ElementsAre("closed"));
	EXPECT_EQ(ShowInterstitial(), ShowAdResult::Throttled);
	EXPECT_THAT(Told, ElementsAre("Throttled"));
	Pass(3);
	// Half a second outlasts the helper's 0.1, so the next request arrives while this ad has yet
	// to appear.
	Network.Interstitials().Delay = 0.5;
	EXPECT_EQ(ShowInterstitial(), ShowAdResult::Success);
	EXPECT_EQ(ShowInterstitial(), ShowAdResult::Throttled) << "one is on its way";

	// Covers the half second until the ad appears and the three seconds of throttling after it.
	Pass(4);
	Network.Interstitials().Fails = true;
	EXPECT_EQ(ShowInterstitial(), ShowAdResult::Success);
	// The interstitial asked for above still has 0.4 seconds to go when this helper clears Told.
	// The rewarded ad is over within 0.1 seconds, which is why DisplayFailed comes last in the
	// list.
	ShowRewarded();
	Pass(1);
	EXPECT_THAT(Told, ElementsAre("pays", "closed", "DisplayFailed"));
	EXPECT_EQ(ShowInterstitial(), ShowAdResult::Throttled) << "he has just watched another one";

	Pass(4);
	EXPECT_EQ(ShowInterstitial(InterstitialPlacementName::HeroSenseButtonClick), ShowAdResult::Disabled) << "from level 8";
	Saved.IsNoAdsPurchased = true;
	EXPECT_EQ(ShowInterstitial(), ShowAdResult::Disabled);
	// Disabled calls neither callback, unlike NoInternet and Throttled, which also give their
	// reason through the failure callback.
	EXPECT_THAT(Told, IsEmpty());
	EXPECT_EQ(ShowRewarded(), ShowAdResult::Success) << "which the player chooses himself";
}

TEST_F(AdsTest, RewardedAdsPayWhoWatchesThemToTheEnd)
{
	FullScreenAdsStandIn& network = Network.RewardedAds();
	ShowRewarded();
	EXPECT_THAT(Told, ElementsAre("pays", "closed"));
	network.IsLeftEarly = true;
	ShowRewarded();
	EXPECT_THAT(Told, ElementsAre("closed"));

	// IsLeftEarly is still set, but an ad that fails to appear tells only of the failure, not of a
	// closing.
	network.Fails = true;
	ShowRewarded();
	EXPECT_THAT(Told, ElementsAre("DisplayFailed"));
	EXPECT_EQ(ShowRewarded(), ShowAdResult::NotReady) << "since the next one couldn't be loaded";
	network.Fails = false;
	// Gives the service time to try loading again. Success here means only that an ad was shown:
	// IsLeftEarly is still set, so it wouldn't pay.
	Pass(3.2f);
	EXPECT_EQ(ShowRewarded(), ShowAdResult::Success);
}

TEST_F(AdsTest, WhoseAdPlaysIsPaidAndTheStudioHearsFirst)
{
	auto& buttons = Get<RewardedAdProcessingUiWrapper>();
	Network.RewardedAds().Delay = 0.5;
	const auto press = [&](const std::string& name) {
		const auto button = std::make_shared<ProcessingButtonViewModel>();
		// Notes its name and then throws, so a report sent only after the payment would never
		// arrive. That is how the last check proves the order.
		buttons.Initialize(button, RewardedPlacementName::ShopSkin, [this, name](const std::string&) {
			Told.push_back(name);
			throw InvalidOperationException("Nothing is in it");
		});
		button->Click.Execute();
	};
	// No time passes between the two presses, and the ad takes half a second to appear, so the
	// second button is pressed while the first one's ad is on its way.
	press("first");
	press("second"); // before the ad covers the screen
	Pass(1);
	EXPECT_THAT(Told, ElementsAre("first"));
	EXPECT_THAT(AttributionStandIn::Current().Asked, Contains(HasSubstr("AdWatched")));
}

TEST_F(AdsTest, MusicAndHapticsRestUnlessThePlayerHadSwitchedThemOff)
{
	std::vector<std::string>& felt = HapticsStandIn::Current().Asked;
	auto& music = Get<IMusicManager>();
	// After the helper's 0.1 seconds the ad is still on screen; the later Pass(5) brings the total
	// to 5.1 and closes it.
	Network.Interstitials().SecondsShown = 5;
	ShowInterstitial();
	EXPECT_TRUE(music.IsMuted());
	EXPECT_EQ(felt.back(), "Release");
	Pass(5);
	EXPECT_FALSE(music.IsMuted());
	EXPECT_EQ(felt.back(), "Initialize");
}

TEST_F(AdsTest, AMixedCycleLeavesNobodyWaiting)
{
	Config.IsAdMixerEnabled = true;
	Config.MixerCycle = {AdType::Rewarded, AdType::Interstitial};
	// The first entry of the cycle is a rewarded ad, yet the caller asked for an interstitial and
	// must hear its own closed callback.
	ShowInterstitial();
	EXPECT_THAT(Told, ElementsAre("closed")) << "a rewarded ad came in its place";
	Pass(3);
	ShowRewarded();
	EXPECT_THAT(Told, ElementsAre("pays", "closed"));

	Config.MixerCycle = {AdType::Rewarded};
	// Leaving early withholds a reward, but an interstitial's caller has none to lose and is told
	// of the closing all the same.
	Network.RewardedAds().IsLeftEarly = true;
	Pass(3);
	ShowInterstitial();
	EXPECT_THAT(Told, ElementsAre("closed"));
}

// Whatever becomes of the ad, the offers behind it have their turn, and what comes next isn't kept waiting.
TEST_F(AdsTest, WhateverBecomesOfAnInterstitialTheGameGoesOn)
{
	AdsPopupViewModel& rectangle = *Get<IPopupProvider>().Get<AdsPopupViewModel>(true);
	// Runs one whole showing and tells whether its task has finished. Each call takes 1.2 seconds,
	// so a second one right after the first still falls within the three seconds of throttling.
	const auto ends = [&] {
		Flows flows;
		const Task<> shown = flows.Start(Get<IInterstitials>().Show(AfterLevel));
		Pass(1);
		rectangle.Close.Execute(); // which is there if no other ad was
		Pass(0.2f);
		return shown.Status() == TaskStatus::Succeeded;
	};
	EXPECT_TRUE(ends());
	EXPECT_TRUE(ends()) << "throttled";
	Pass(3);
	Network.Interstitials().Fails = true;
	EXPECT_TRUE(ends()) << "couldn't be displayed";
	Pass(3);
	EXPECT_TRUE(ends()) << "none is ready";
	Phone.IsOnline = false;
	EXPECT_TRUE(ends());
	Saved.IsNoAdsPurchased = true;
	EXPECT_TRUE(ends());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(AdsTest, NobodyWaitsForAnAdThatIsNeverHeardOfAgain)
{
	FullScreenAdsStandIn& interstitials = Network.Interstitials();
	// Each pair is a duration to make endless and what the caller must hear in the end: an ad that
	// never closes counts as closed, one that never appears as NoAnswer.
	const std::pair<double*, const char*> silences[] = {{&interstitials.SecondsShown, "closed"}, {&interstitials.Delay, "NoAnswer"}};
	for (const auto& [silence, told] : silences)
	{
		*silence = std::numeric_limits<double>::infinity();
		EXPECT_EQ(ShowInterstitial(), ShowAdResult::Success);
		EXPECT_THAT(Told, IsEmpty());
		*silence = 0; // for the next one
		// Long enough for the game to give up on the ad, and for throttling to be over before the
		// next round.
		Pass(15);
		EXPECT_THAT(Told, ElementsAre(told));
		EXPECT_TRUE(Get<IMusicManager>().Enabled());
	}
}

TEST_F(AdsTest, WhoIsRefusedSilencesNobodyElse)
{
	Network.Interstitials().Delay = 0.5;
	Flows flows;
	const Task<> first = flows.Start(Get<IInterstitials>().Show(AfterLevel));
	Phone.IsOnline = false;
	// Refused because the phone is offline by now. The callbacks of the first request must survive
	// this, or its task would still be pending after the second that follows.
	Get<IInterstitials>().Request(InterstitialPlacementName::Inactive); // before the other one covers the screen
	Pass(1);
	EXPECT_EQ(first.Status(), TaskStatus::Succeeded);
}
