/*
 * Checks the random sample number of an installation and the filter that uses it, together with
 * the phone's country, to hold back product events. Each test has its own Context for the stored
 * settings.
 */
#include "app/analytics/ProductEventFilter.h"
#include "app/analytics/UserSampleService.h"
#include "app/storage/DeviceSettingsProvider.h"
#include "base/Context.h"
#include "engine/phone/DeviceStandIn.h"
#include "engine/preferences/Preferences.h"
#include "game/analytics/ProductEventFilterConfig.h"

#include <gtest/gtest.h>

using namespace rooftop;

TEST(UserSample, IsDrawnOnceForAnInstallation)
{
	Context context;
	const int drawn = UserSampleService().Get();
	EXPECT_GE(drawn, 1);
	EXPECT_LE(drawn, 4);
	// Another object gives the same number, so it is kept in the context's storage and not in the
	// service.
	EXPECT_EQ(UserSampleService().Get(), drawn);

	UserSampleService samples;
	samples.Set(UserSampleId(9));
	EXPECT_EQ(samples.Get(), 9);
	EXPECT_EQ(UserSampleService().Get(), 9) << "whatever number it is";
}

TEST(ProductEventFilter, SparesCountriesAndSamples)
{
	Context context;
	DeviceSettingsProvider device;
	UserSampleService samples;
	ProductEventFilterConfig config;
	config.Tier2 = {{"de"}, {AnalyticEventId("LevelStarted")}};
	config.Tier3 = {{"US"}, {UserSampleId(2)}, {AnalyticEventId("CashFlow")}};
	const ProductEventFilter filter(samples, device, config);
	// The filter is built once, before these values change, so it must look up country and sample
	// at each question.
	const auto excluded = [&](const char* country, int sample) {
		DeviceStandIn::Current().Told.CountryCode = country;
		samples.Set(UserSampleId(sample));
		std::string names;
		for (const char* name : {"LevelStarted", "levelstarted", "CashFlow"})
			names += filter.IsExcluded(name) ? name + std::string(" ") : "";
		return names;
	};
	// Countries are compared without regard to case, event names with it.
	EXPECT_EQ(excluded("DE", 1), "LevelStarted ");
	// Sample 2 is enough for the third tier although the country isn't "US".
	EXPECT_EQ(excluded("DE", 2), "LevelStarted CashFlow ");
	EXPECT_EQ(excluded("FR", 1), "");
	EXPECT_EQ(excluded("", 1), "CashFlow ") << "a phone that doesn't tell its country counts as an American one";
}
