/*
 * These tests check how a device's score or memory becomes a quality level, which performance
 * settings belong to that level, and which scene may stand in for a heavier one. The fixture
 * starts from default settings, so the first test relies on the default thresholds, while the
 * others write the parts they need as JSON. One configuration object serves a whole test and must
 * follow each change of the settings.
 */
#include "base/Errors.h"
#include "metagame/config/quality/PerformanceSettingsConfig.h"
#include "metagame/config/quality/QualitySettingsConfiguration.h"
#include "metagame/config/world/DynamicObjectsConfig.h"
#include "metagame/core/PerformanceSettingsData.h"
#include "tests/metagame/config/GivenConfig.h"

using namespace rooftop;
using testing::ThrowsMessage;
using testing::UnorderedElementsAre;

namespace {

struct Quality : testing::Test, GivenConfig
{
	Quality() { Config.QualitySettings = Make<QualitySettingsConfig>(); }

	QualitySettingsConfiguration Configuration{*this};
};

} // namespace

TEST_F(Quality, RisesWithEveryThresholdThatIsPassed)
{
	struct Case
	{
		QualityDetectionType Type;
		float Score;
		int Memory;
		QualityLevel Level;
	};
	using enum QualityDetectionType;
	// A threshold has to be exceeded, not just met: a score of 30 is Low and 30.5 is Medium, just
	// as 3072 of memory is Low and 3073 is Medium. The unused measure is set to mislead, such as
	// the score of 999 beside RAM. A type outside the enum falls back to Low.
	for (const Case& c : std::initializer_list<Case>{
		{PerformanceScore, 30, 9999, QualityLevel::Low},
		{PerformanceScore, 30.5f, 0, QualityLevel::Medium},
		{PerformanceScore, 100, 0, QualityLevel::Medium},
		{Dynamic, 100.5f, 0, QualityLevel::High},
		{RAM, 999, 3072, QualityLevel::Low},
		{RAM, 0, 3073, QualityLevel::Medium},
		{RAM, 0, 6000, QualityLevel::High},
		{static_cast<QualityDetectionType>(7), 999, 9999, QualityLevel::Low}})
	{
		Config.QualitySettings->QualityDetectionType = c.Type;
		EXPECT_EQ(Configuration.GetQualityLevel(c.Score, c.Memory), c.Level) << c.Score << ", " << c.Memory;
	}

	Config.QualitySettings->QualityDetectionType = PerformanceScore;
	// A score of 1000 passes all four thresholds, yet the result stops at High. With no thresholds
	// at all, nothing can be passed and it stays Low.
	Config.QualitySettings->PerformanceScoreThresholds = {10, 20, 30, 40};
	EXPECT_EQ(Configuration.GetQualityLevel(1000, 0), QualityLevel::High);
	Config.QualitySettings->PerformanceScoreThresholds = {};
	EXPECT_EQ(Configuration.GetQualityLevel(1000, 0), QualityLevel::Low);
}

TEST_F(Quality, HasSettingsForEachLevel)
{
	Write(Config.QualitySettings, R"({
		"DefaultActivateCellDistance": 50, "DefaultDynamicObjectConfig": {},
		"PerformanceSettingsSet": [
			{ "QualityLevel": "Medium", "ActivateCellDistance": 80, "ActiveShaders": ["Glass", "Water", "Glass"],
				"TargetSFR": 40, "DynamicObjectsConfig": { "Groups": [] } },
			{ "QualityLevel": "High" },
			{ "QualityLevel": "High" }] })");
	PerformanceSettingsData medium = Configuration.GetPerformanceSettings(QualityLevel::Medium);
	// Glass is listed twice in the config but appears once in the data.
	EXPECT_THAT(medium.ActiveShaders, UnorderedElementsAre("Glass", "Water"));
	EXPECT_EQ(medium.TargetSlowFrameRation, 40);
	EXPECT_EQ(medium.ActivateCellDistance, 80);
	// Pointers are compared, since the data must refer to the object in the config and not to a
	// copy.
	EXPECT_EQ(medium.DynamicObjectsConfig.get(),
		Config.QualitySettings->PerformanceSettingsSet[0]->DynamicObjectsConfig.Get());

	// The flag replaces the cell distance as well as the dynamic objects, so 80 gives way to the
	// default 50.
	Config.QualitySettings->UseDefaultDynamicObjectsConfig = true;
	medium = Configuration.GetPerformanceSettings(QualityLevel::Medium);
	EXPECT_EQ(medium.ActivateCellDistance, 50);
	EXPECT_EQ(medium.DynamicObjectsConfig.get(), Config.QualitySettings->DefaultDynamicObjectConfig.Get());

	EXPECT_THAT([&] { Configuration.GetPerformanceSettings(QualityLevel::ExtraLow); }, ThrowsMessage<
		ConfigurationException>("Can't find PerformanceSettingsConfig with quality level ExtraLow"));
	// High is configured twice, which is refused with another exception than a missing level.
	EXPECT_THROW(Configuration.GetPerformanceSettings(QualityLevel::High), InvalidOperationException);
}

TEST_F(Quality, ScenesMayHaveALighterOne)
{
	Write(Config.QualitySettings, R"({ "SceneFallbackConfigSet": [
		{ "MainSceneId": "City", "FallbackSceneId": "SmallCity" }, { "MainSceneId": "Harbor" }] })");
	EXPECT_EQ(Configuration.TryGetLowQualitySceneFallback(SceneId("City")), SceneId("SmallCity"));
	// Harbor is listed without a fallback and Moon is not listed. Callers cannot tell the two
	// apart.
	EXPECT_EQ(Configuration.TryGetLowQualitySceneFallback(SceneId("Harbor")), std::nullopt);
	EXPECT_EQ(Configuration.TryGetLowQualitySceneFallback(SceneId("Moon")), std::nullopt);
}
