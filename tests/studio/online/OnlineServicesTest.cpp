#include "engine/phone/AppServicesStandIn.h"
#include "engine/phone/RemoteValuesStandIn.h"
#include "studio/online/FirebaseAnalyticService.h"
#include "studio/online/FirebaseAppService.h"
#include "studio/online/FirebaseRemoteDataService.h"
#include "studio/online/MockRemoteDataService.h"
#include "tests/studio/RunsFixture.h"

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace rooftop {

namespace {

// As a delay it means that no answer comes.
constexpr double Never = std::numeric_limits<double>::infinity();

class OnlineServicesTest : public RunsFixture
{
protected:
	// As the boot does.
	void StartServices()
	{
		Container& services = Run->Services();
		// Single makes later calls of Resolve return the same object, so the tests see the state
		// of the service that was started.
		services.Bind<FirebaseAppService>().As<IFirebaseAppService>().Single();
		services.Bind<FirebaseAnalyticService>().As<IFirebaseAnalyticService>().Single();
		services.Bind<FirebaseRemoteDataService>().As<IRemoteDataService>().Single();
		Run->Start();
		Boot.Start(services.Resolve<IFirebaseAppService>().Initialize());
		// Gives the initialisation time to finish before a test goes on.
		Pass(0.1);
	}

	IRemoteDataService& RemoteData() { return Run->Services().Resolve<IRemoteDataService>(); }

	// Clears Result first, so that a value in it belongs to this load and not to the one before.
	// The parameter is taken by value because the flow outlives the call that started it.
	Flow<> Load(Duration cacheExpiration)
	{
		Result.reset();
		Result = co_await RemoteData().LoadData(cacheExpiration);
	}

	// Turns a missing key into "none", which keeps it apart from a key whose text is empty.
	std::string ValueOf(std::string_view key)
	{
		const std::string* value = RemoteData().GetData(key);
		return value ? *value : "none";
	}

	std::optional<DataLoadResult> Result;
	Flows Boot;
};

} // namespace

TEST_F(OnlineServicesTest, TheFirstLaunchIsToldInEveryRun)
{
	StartServices();
	EXPECT_THAT(AppServicesStandIn::Current().Asked, ElementsAre("CheckDependencies",
		"SetUserProperty custom_first_open_time=1772452800",
		"SetUserProperty custom_first_open_time_2=1772452800"));

	// The clock is a month further, so a time taken anew would differ. The old one has to be told
	// again.
	Restart(Duration::FromDays(30));
	StartServices();
	EXPECT_THAT(AppServicesStandIn::Current().Asked,
		Contains("SetUserProperty custom_first_open_time=1772452800"));
}

TEST_F(OnlineServicesTest, WithoutAppServicesTheGameGoesOn)
{
	// Set before the services start, because the check runs during their initialisation.
	AppServicesStandIn::Current().Status = DependencyStatus::UpdateRequired;
	StartServices();
	// The event is dropped quietly: the list of requests still holds the check alone.
	Run->Services().Resolve<IFirebaseAnalyticService>().SendEvent("level_up", {});
	EXPECT_THAT(AppServicesStandIn::Current().Asked, ElementsAre("CheckDependencies"));
	EXPECT_THAT(TakeLog(), Contains("Could not resolve all Firebase dependencies: UpdateRequired"));

	Boot.Start(Load(Duration::FromHours(12)));
	// No time has passed since the flow began, so the refusal comes without waiting for a timeout.
	ASSERT_TRUE(Result) << "at once";
	EXPECT_FALSE(Result->IsSuccess);
	EXPECT_EQ(Result->FailureReason, "ServiceNotInitialized");
	// Finished means no longer busy, not successful, so whoever waits for it isn't held up by a
	// failure.
	EXPECT_TRUE(RemoteData().IsLoadingFinished());
	EXPECT_EQ(ValueOf("config_version"), "none");

	Restart();
	AppServicesStandIn::Current().Fails = true;
	StartServices();
	EXPECT_FALSE(RemoteData().IsInitialized());
	EXPECT_THAT(TakeLog(), Contains(HasSubstr("An error has occurred while initialize Firebase App")));
}

TEST_F(OnlineServicesTest, EventsKeepTheTypesOfTheirParameters)
{
	StartServices();
	IFirebaseAnalyticService& analytics = Run->Services().Resolve<IFirebaseAnalyticService>();
	// A reference, so back() shows the newest request after each SendEvent.
	const std::vector<std::string>& asked = AppServicesStandIn::Current().Asked;
	analytics.SendEvent("hit", {{"damage", 2.5f}, {"combo", 3}, {"is_last", true}, {"skin", Text()}});
	// Numbers go out as numbers, while the flag and the text go out as quoted strings.
	EXPECT_EQ(asked.back(), R"(SendEvent hit damage=2.5 combo=3 is_last="True" skin="")");
	analytics.SendEvent("quit", {});
	EXPECT_EQ(asked.back(), "SendEvent quit");
}

TEST_F(OnlineServicesTest, RemoteValuesArrive)
{
	StartServices();
	RemoteValuesStandIn::Current().Offered = {{"config_version", "7"}};
	// The load waits for this delay twice, which makes the 4 seconds expected below.
	RemoteValuesStandIn::Current().Delay = 2;
	Boot.Start(Load(Duration::FromHours(12)));
	Pass(1);
	EXPECT_FALSE(RemoteData().IsLoadingFinished());
	Pass(3.5);
	ASSERT_TRUE(Result);
	EXPECT_TRUE(Result->IsSuccess);
	// Leaves room for the length of the frames.
	EXPECT_NEAR(Result->Duration.TotalSeconds(), 4, 0.2);
	EXPECT_EQ(ValueOf("config_version"), "7");
	EXPECT_EQ(ValueOf("config_transform"), "none");
	EXPECT_THAT(TakeLog(), Contains("Key: config_version, Value: 7"));
}

TEST_F(OnlineServicesTest, LateValuesCountToo)
{
	StartServices();
	RemoteValuesStandIn::Current().Offered = {{"config_version", "7"}};
	RemoteValuesStandIn::Current().Delay = 6;
	Boot.Start(Load(Duration()));
	// The limit lies between 4.8 and 5.2 seconds. The fetch itself goes on after it.
	Pass(4.8);
	EXPECT_FALSE(Result);
	Pass(0.4);
	ASSERT_TRUE(Result);
	EXPECT_EQ(Result->FailureReason, "RequestTimeout");
	EXPECT_EQ(ValueOf("config_version"), "none");
	// The fetch ends at 6 seconds. Without a delay, what follows it is done within the next
	// second, and the values arrive although the load was reported as failed.
	RemoteValuesStandIn::Current().Delay = 0;
	Pass(1);
	EXPECT_EQ(ValueOf("config_version"), "7");
}

TEST_F(OnlineServicesTest, AFailedFetchLeavesTheValuesOfTheLastOne)
{
	StartServices();
	RemoteValuesStandIn& remote = RemoteValuesStandIn::Current();
	remote.Offered = {{"config_version", "7"}};
	Boot.Start(Load(Duration()));
	Pass(0.5);
	ASSERT_TRUE(Result && Result->IsSuccess);
	// Offered but not successfully fetched from here on, so "8" must not show up.
	remote.Offered = {{"config_version", "8"}};

	// Replaces the answer to the coming fetch, so it is set again before each kind of failure.
	remote.NextFetch = {.Status = FetchStatus::Failure, .FailureReason = FetchFailureReason::Throttled};
	Boot.Start(Load(Duration()));
	Pass(0.5);
	EXPECT_EQ(Result->FailureReason, "RequestThrottled");
	EXPECT_THAT(TakeLog(), Contains(HasSubstr("loading data ERROR: Fetch throttled until ")));

	remote.NextFetch = {.Status = FetchStatus::Pending};
	Boot.Start(Load(Duration()));
	Pass(0.5);
	EXPECT_EQ(Result->FailureReason, "Pending");

	// An error thrown by the phone is reported with the same reason as a timeout.
	remote.Fails = true;
	Boot.Start(Load(Duration()));
	Pass(0.5);
	EXPECT_EQ(Result->FailureReason, "RequestTimeout");
	// Empties the log, so that the count below belongs to the last load.
	TakeLog();

	remote.Delay = Never;
	Boot.Start(Load(Duration()));
	Pass(60);
	EXPECT_EQ(Result->FailureReason, "RequestTimeout");
	EXPECT_EQ(TakeLog().size(), 3);
	EXPECT_EQ(ValueOf("config_version"), "7");
}

TEST_F(OnlineServicesTest, BuildsWithoutRemoteValuesReadEmptyTexts)
{
	MockRemoteDataService remoteData;
	// A text comes back instead of null, so it can be read without a check.
	EXPECT_EQ(*remoteData.GetData("config_version"), "");
	EXPECT_TRUE(remoteData.IsLoadingFinished());
}

} // namespace rooftop
