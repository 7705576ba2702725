/*
 * Checks that the quality level follows the device's score and memory until a level is set, which
 * then wins over both.
 */
#include "metagame/config/quality/QualitySettingsConfig.h"
#include "metagame/rules/settings/IQualitySettingsService.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

struct QualitySettings : testing::Test, TestMetagame {};

} // namespace

TEST_F(QualitySettings, SuitTheDeviceUntilALevelIsKept)
{
	auto& quality = Get<IQualitySettingsService>();
	EXPECT_EQ(quality.GetQualityLevel(500, 8192), QualityLevel::High);
	EXPECT_EQ(quality.GetQualityLevel(500, 2047), QualityLevel::Low) << "so little memory stands above the score";
	// With the control off, the same device gets Medium instead of Low.
	Config().QualitySettings->IsQualityLevelControlEnabled = false;
	EXPECT_EQ(quality.GetQualityLevel(500, 2047), QualityLevel::Medium);

	quality.SetQualityLevel(QualityLevel::High);
	// The second call changes nothing and isn't saved: one Save is told and High remains.
	quality.SetQualityLevel(QualityLevel::ExtraLow);
	EXPECT_THAT(Told(), ElementsAre("Save"));
	EXPECT_EQ(quality.GetQualityLevel(0, 2047), QualityLevel::High);
}
