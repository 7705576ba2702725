#include "engine/flow/Flows.h"
#include "engine/phone/DeviceStandIn.h"
#include "engine/phone/OnlineServicesStandIn.h"
#include "engine/phone/WatchdogStandIn.h"
#include "game/ads/IANRCheatOptions.h"
#include "game/ads/IAdsService.h"
#include "game/ads/InterstitialActions.h"
#include "game/ads/showing/ANRWatchDogService.h"
#include "game/ads/showing/AdReadinessMonitoringService.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/ads/AdConfig.h"
#include "metagame/config/ads/IAdConfiguration.h"
#include "metagame/config/settings/ANRWatchDogConfig.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/rules/game/IGameService.h"
#include "metagame/rules/player/IInternalStatsProvider.h"
#include "studio/online/IEngineGameServices.h"
#include "tests/game/units/UnitWorld.h"

#include <thread>

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct Testers final : IANRCheatOptions
{
	bool GenerateANROnAppPause() const override { return Generates; }
	void GenerateANR() override { ++Generated; }

	bool Generates = false;
	int Generated = 0;
};

struct PhoneServicesTest : UnitWorld
{
	GameConfig& Config = Get<IGameConfigProvider>().Get();
	DeviceFacts& Phone = DeviceStandIn::Current().Told;
};

// Only what the monitoring asks for.
struct Ads final : IAdsService
{
	void Initialize() override { IsThere = true; }
	bool IsInitialized() const override { return IsThere; }
	int InterstitialDelaySeconds() const override { return 0; }
	bool IsRewardedReady() const override { return false; }
	// One load is enough to be ready from then on, whereas a rewarded ad never is. A monitor that
	// loads only what isn't ready therefore asks once for the one and at every check for the
	// other.
	bool IsInterstitialReady() const override { return Loads > 0; }
	void LoadInterstitial() override { ++Loads; }
	ShowAdResult TryShowInterstitial(AdAction, AdFailure, const InterstitialPlacementName&, bool) override { return {}; }
	void ClearInterstitialCallbacks() override {}
	void LoadRewarded() override { ++RewardedLoads; }
	ShowAdResult TryShowRewarded(AdAction, std::function<void()>, AdFailure, const RewardedPlacementName&) override
	{
		return {};
	}
	void ThrottleInterstitial(ThrottleReason) override {}
	ShowAdResult ShowMREC(AdAction, AdAction, AdFailure, const InterstitialPlacementName&) override { return {}; }
	void LoadMREC() override {}
	void HideMREC() override {}

	bool IsThere = false;
	int Loads = 0;
	int RewardedLoads = 0;
};

} // namespace

TEST_F(PhoneServicesTest, TheWatchdogEndsAFrozenGameOnlyOnSmallPhones)
{
	WatchdogStandIn& watchdog = WatchdogStandIn::Current();
	ANRWatchDogConfig& config = *Config.ANRWatchDog;
	config.KillAppOnTrigger = true;
	Testers testers;
	const auto configuration = Game.Get<IANRWatchDogConfiguration>();
	ANRWatchDogService service(*configuration, testers);

	// Megabytes become bytes by shifting 20 bits: 2048 would give 2147483648. The cast comes first
	// because that no longer fits in 32 bits. Exactly at this limit the watchdog isn't even
	// started, and Stop has nothing to stop.
	Phone.TotalMemory = std::int64_t(config.DisableForDeviceRAMInMb) << 20;
	service.Start("InitAd");
	service.Stop();
	EXPECT_THAT(watchdog.Asked, IsEmpty());

	// Raises the signal from another thread, as a watchdog for a frozen main thread would. Joining
	// it means the handlers called there have returned before Asked is looked at.
	auto freeze = [&] { std::thread([&] { watchdog.NotResponding.Raise("frozen", "main", "InitAd"); }).join(); };
	Phone.TotalMemory = std::int64_t(config.DisableKillAppForDeviceRAMInMb) << 20;
	service.Start("InitAd");
	freeze();
	// One megabyte below the limit is enough to have the game ended; exactly at the limit, the
	// freeze above left it running. Hence the single KillApp, after the second Start.
	Phone.TotalMemory -= std::int64_t(1) << 20;
	service.Start("ShowRewarded");
	freeze();
	service.Stop();
	EXPECT_THAT(watchdog.Asked, ElementsAre("Start 5000 InitAd", "Start 5000 ShowRewarded", "KillApp", "Stop"));

	// Generates is still false, so this pause makes nothing; only the one after it is counted.
	watchdog.Paused.Raise();
	testers.Generates = true;
	watchdog.Paused.Raise();
	EXPECT_EQ(testers.Generated, 1);
}

TEST_F(PhoneServicesTest, AdsAreLoadedBeforeTheyAreWanted)
{
	Ads ads;
	const auto configuration = Game.Get<IAdConfiguration>();
	AdReadinessMonitoringService monitoring(ads, *configuration);
	const auto interval = static_cast<float>(Config.Ad->CheckAdLoadedIntervalSeconds);
	monitoring.Initialize();
	EXPECT_EQ(ads.Loads, 0);
	ads.Initialize();
	Phone.IsOnline = false;
	// A tenth more than the interval makes sure that one check falls within it.
	Pass(interval + 0.1f);
	EXPECT_EQ(ads.Loads, 0);
	Phone.IsOnline = true;
	Pass(interval + 0.1f);
	Pass(interval + 0.1f);
	// Nothing was loaded before the ads were initialized or while the phone was offline. Of the
	// two checks online, the first loads both kinds and the second only the rewarded one.
	EXPECT_EQ(ads.Loads, 1);
	EXPECT_EQ(ads.RewardedLoads, 2);
}

TEST_F(PhoneServicesTest, NobodyWaitsLongerThanHalfAMinuteForTheFirstAd)
{
	Config.Ad->UserLifeToShowInterstitialOnStartInHours = 0;
	Ads ads;
	const auto configuration = Game.Get<IAdConfiguration>();
	const auto life = Game.Get<IGameService>();
	const auto stats = Game.Get<IInternalStatsProvider>();
	Flows flows;
	const Task<> start = flows.Start(ShowInterstitialOnStart(
		Get<IInterstitials>(), ads, *life, *configuration, *Game.Get<IDateTimeProvider>(), *stats));
	// 290 frames of 0.1 seconds make 29 seconds, and the 15 after them 30.5, so the limit of half
	// a minute lies between the two checks. No ad is loaded in the meantime that could end the
	// wait sooner.
	Game.Engine.Frames(290, 0.1f); // ten a second
	EXPECT_TRUE(start.IsPending());
	Game.Engine.Frames(15, 0.1f);
	EXPECT_FALSE(start.IsPending());
}

TEST_F(PhoneServicesTest, WithoutOnlineServicesTheGameGoesOn)
{
	OnlineServicesStandIn::Current().Fails = true;
	Flows flows;
	const Task<> start = flows.Start(Get<IEngineGameServices>().Initialize());
	Pass(0.1f);
	EXPECT_EQ(start.Status(), TaskStatus::Succeeded);
	// The failure is reported once, though the task itself succeeds.
	EXPECT_EQ(Complaints().size(), 1u);
}
