/*
 * These tests check the values that settings classes derive from the raw config: a lower limit for
 * tutorial durations, time spans made from fractional numbers, an optional analytics section and
 * the version a client must have. The configuration objects are built first and the data is
 * changed under them, so every getter has to work from the current values. The last test reads a
 * real content file instead of data of its own.
 */
#include "base/Errors.h"
#include "metagame/config/settings/ForceUpdateConfiguration.h"
#include "metagame/config/settings/GameSettingsConfiguration.h"
#include "metagame/config/settings/GoodPerformanceDetectedEventConfiguration.h"
#include "tests/metagame/config/GivenConfig.h"

#include <fstream>

using namespace rooftop;

TEST(GameSettings, TutorialsNeverSpeedTimeUp)
{
	GivenConfig given;
	given.Config.GameSettings = Make<GameSettingsConfig>();
	GameSettingsConfiguration settings(given);
	// Durations below 0.55 are raised to it, so 0 and 0.2 both give 0.55, while 2 is returned as
	// stored.
	for (auto [stored, told] : {std::pair(0.f, 0.55f), {0.2f, 0.55f}, {2.f, 2.f}})
	{
		given.Config.GameSettings->FirstBlockingTutorialDuration = stored;
		given.Config.GameSettings->SecondBlockingTutorialDuration = stored;
		EXPECT_EQ(settings.FirstBlockingTutorialDuration(), told);
		EXPECT_EQ(settings.SecondBlockingTutorialDuration(), told);
	}
}

TEST(GameSettings, SpansKeepFractions)
{
	GivenConfig given;
	given.Write(given.Config.GameSettings, R"({ "AdsPopupCloseButtonShowDelaySeconds": 2.5 })");
	GameSettingsConfiguration settings(given);
	// Going through whole seconds would lose the half: 2.5 seconds must become 2500 milliseconds.
	EXPECT_EQ(settings.AdsPopupCloseButtonShowDelay(), Duration::FromMilliseconds(2500));
	// The JSON does not mention this period, so 10 seconds is the default.
	EXPECT_EQ(settings.PerformanceTrackingPeriod(), Duration::FromSeconds(10));
}

TEST(GoodPerformanceEvent, MayBeMissing)
{
	GivenConfig given;
	given.Config.Analytics = Make<AnalyticsConfig>();
	GoodPerformanceDetectedEventConfiguration event(given);
	// Building the configuration without the event section is allowed; the failure comes when the
	// level is asked for.
	EXPECT_THROW(event.CampaignLevel(), ConfigurationException);
	given.Write(given.Config.Analytics, R"({ "GoodPerformanceDetectedEvent": { "CampignLevel": 3 } })");
	EXPECT_EQ(event.CampaignLevel(), 3);
}

TEST(ForceUpdate, RefusesWhatIsNoVersionEveryTime)
{
	struct : IForceUpdateConfigProvider
	{
		// Returns a reference, so changes to Config below reach the configuration through the same
		// provider.
		const ForceUpdateConfig& Get() override { return Config; }
		ForceUpdateConfig Config;
	} provider;
	ForceUpdateConfiguration update(provider);
	EXPECT_EQ(update.RequiredUpdateVersion(), Version()) << "every client is newer";
	// In turn these are an empty text, a single part, a part that is no number and a negative
	// part. Each call must throw again, with no earlier result standing in.
	for (Text text : {Text(""), Text("2"), Text("2.x"), Text("2.-1")})
	{
		provider.Config.RequiredUpdateVersion = text;
		EXPECT_THROW(update.RequiredUpdateVersion(), FormatException) << text.View();
	}
	provider.Config.RequiredUpdateVersion = "3.44.0";
	EXPECT_EQ(update.RequiredUpdateVersion(), Version(3, 44, 0));
	provider.Config.CooldownHours = 1.5f;
	// 1.5 hours are 90 minutes, so the fraction has to survive here too.
	EXPECT_EQ(update.Cooldown(), Duration::FromMinutes(90));
}

TEST(ForceUpdate, OfTheGameNamesAVersion)
{
	// The path is relative, so the test has to run from the directory that contains content.
	std::ifstream file("content/ForceUpdate.json");
	Owned<ForceUpdateConfig> config;
	GivenConfig::Write(config, std::string(std::istreambuf_iterator<char>(file), {}));
	EXPECT_NO_THROW(Version::Parse(config->RequiredUpdateVersion.View()));
}
