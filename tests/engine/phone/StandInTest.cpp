#include "engine/phone/StandIn.h"

#include "base/Context.h"
#include "base/Errors.h"
#include "base/Log.h"
#include "engine/phone/AdsMediationStandIn.h"
#include "engine/phone/AppServicesStandIn.h"
#include "engine/phone/InAppReviewStandIn.h"
#include "engine/phone/RemoteValuesStandIn.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

class PhoneTest : public testing::Test
{
protected:
	void Frames(int count, float seconds = 0.1f)
	{
		for (int i = 0; i < count; ++i)
			FrameLoop::Current().RunFrame(seconds);
	}

	// Has to stand before _lines: members are built in this order, and the next one already asks
	// for Log::Current().
	Context _context;
	std::vector<LogLine>& _lines = Log::Current().KeepLines();
};

// Waits for the fetch no longer than two seconds, but takes what comes later.
struct Asker
{
	Flow<> Load()
	{
		// Both flows are started in Mine, so the fetch goes on and activates its values even after
		// the delay has won the race.
		Task<> fetch = Mine.Start(FetchAndActivate());
		Task<> delay = Mine.Start(Wait());
		IsInTime = co_await FirstOf(fetch, delay) == 0;
		HasEnded = true;
	}
	Flow<> FetchAndActivate()
	{
		co_await IRemoteValues::Current().Fetch(Duration());
		co_await IRemoteValues::Current().Activate();
	}
	Flow<> Wait() { co_await RealSeconds(2); }

	bool IsInTime = false;
	bool HasEnded = false;
	Flows Mine;
};

} // namespace

TEST_F(PhoneTest, AnswersComeLaterThroughTheFrameLoop)
{
	Task<DependencyStatus> check = IAppServices::Current().CheckDependencies();
	EXPECT_TRUE(check.IsPending());
	Frames(1);
	EXPECT_EQ(check.Status(), TaskStatus::Succeeded);

	InAppReviewStandIn::Current().Fails = true;
	Task<> review = IInAppReview::Current().Request();
	Frames(1);
	EXPECT_EQ(review.Status(), TaskStatus::Failed);

	InAppReviewStandIn::Current().Delay = std::numeric_limits<double>::infinity();
	Task<> never = IInAppReview::Current().Request();
	Frames(100, 1000);
	EXPECT_TRUE(never.IsPending());
}

TEST_F(PhoneTest, ASlowAnswerStillCountsAndMayOutliveItsAsker)
{
	auto& remote = RemoteValuesStandIn::Current();
	remote.Offered = {{"config_version", "7"}};
	remote.Delay = 3;
	auto asker = std::make_unique<Asker>();
	asker->Mine.Start(asker->Load());
	// 25 frames of 0.1 are 2.5 seconds: past the two the asker waits, but short of the three the
	// answer takes.
	Frames(25);
	EXPECT_TRUE(asker->HasEnded);
	EXPECT_FALSE(asker->IsInTime);
	EXPECT_TRUE(remote.ActiveValues().IsEmpty());
	Frames(40);
	EXPECT_EQ(remote.ActiveValues(), remote.Offered);
	EXPECT_EQ(remote.LastFetch().Status, FetchStatus::Success);

	asker->Mine.Start(asker->Load());
	// Destroys the flows in Mine while the second fetch is unanswered. That is why the list below
	// ends with a fetch and has no second "Activate".
	asker.reset();
	Frames(40);
	EXPECT_THAT(remote.Asked, ElementsAre("Fetch 0", "Activate", "Fetch 0"));
	EXPECT_TRUE(_lines.empty());
}

TEST_F(PhoneTest, AdsTellOfThemselvesInOrder)
{
	auto& ads = IAdsMediation::Current().RewardedAds();
	std::vector<std::string> heard;
	auto note = [&](const char* what) { return [&heard, what] { heard.push_back(what); }; };
	Subscription subscriptions[] = {
		ads.LoadFailed.Subscribe(note("LoadFailed")),
		ads.DisplayFailed.Subscribe(note("DisplayFailed")),
		ads.Displayed.Subscribe(note("Displayed")),
		ads.RevenuePaid.Subscribe(note("RevenuePaid")),
		ads.RewardReceived.Subscribe(note("RewardReceived")),
		ads.Hidden.Subscribe(note("Hidden")),
	};
	ads.Show("unit", "Revive");
	Frames(20);
	EXPECT_TRUE(heard.empty()) << "it was not ready";

	ads.Load("unit");
	EXPECT_FALSE(ads.IsReady("unit"));
	Frames(1);
	EXPECT_TRUE(ads.IsReady("unit"));
	ads.Show("unit", "Revive");
	EXPECT_FALSE(ads.IsReady("unit"));
	Frames(20);
	EXPECT_THAT(heard, ElementsAre("Displayed", "RevenuePaid", "RewardReceived", "Hidden"));

	heard.clear();
	ads.Load("unit");
	Frames(1);
	// Set only after the load has ended, so the ad is ready and it is the showing that fails,
	// followed by the new load.
	AdsMediationStandIn::Current().RewardedAds().Fails = true;
	ads.Show("unit", "Revive");
	ads.Load("unit");
	Frames(2);
	EXPECT_THAT(heard, ElementsAre("DisplayFailed", "LoadFailed"));
}

TEST_F(PhoneTest, NotedEventsKeepTheTypesOfTheirParameters)
{
	// Three kinds of two: the text must tell them apart as 2.0, 2 and "2".
	IAppServices::Current().SendEvent("ad_impression", {{"value", 2.0}, {"level", std::int64_t(2)}, {"unit", "2"}});
	EXPECT_EQ(AppServicesStandIn::Current().Asked.back(), R"(SendEvent ad_impression value=2.0 level=2 unit="2")");
}
