/*
 * Checks the controller that changes the graphics settings while the game runs. The first test
 * moves it by hand through its steps and compares the settings after each, and the second lets
 * frames pass at a chosen rate and sees where it arrives. Results are read from the performance
 * service, which holds the settings in force.
 */
#include "engine/rendering/GraphicsSettings.h"
#include "game/analytics/PerformanceTrackingData.h"
#include "game/core/IPerformanceService.h"
#include "game/core/quality/DynamicQualityController.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/quality/QualitySettingsConfig.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"
#include "metagame/core/PerformanceSettingsData.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

struct DynamicQualityTest : UnitWorld
{
	IPerformanceService& Performance = Get<IPerformanceService>();
};

TEST_F(DynamicQualityTest, GoesDownAndUpInSmallSteps)
{
	struct Case
	{
		bool IsUp;
		int Preset;
		float LodBias;
		float CellDistance;
		QualityLevel Level;
	};
	const auto controller = Game.Engine.Services().Create<DynamicQualityController>();
	// Finds the stage that belongs to the current settings, from which the steps below start.
	controller->UpdateDynamicQualityStage();
	// The level depends on the way taken: with preset 1, bias 1 and distance 80 it is still Medium
	// going down, but Low going up. Going down it changes with the bias, going up with the preset.
	// Some steps leave these four values as they are.
	for (const Case& step : {Case{false, 2, 1, 110, QualityLevel::Medium}, Case{false, 1, 1, 110, QualityLevel::Medium},
			 Case{false, 1, 1, 80, QualityLevel::Medium}, Case{false, 1, 0.7f, 80, QualityLevel::Low},
			 Case{true, 1, 0.7f, 80, QualityLevel::Low}, Case{true, 1, 1, 80, QualityLevel::Low},
			 Case{true, 1, 1, 110, QualityLevel::Low}, Case{true, 2, 1, 110, QualityLevel::Medium}})
	{
		if (step.IsUp)
			EXPECT_TRUE(controller->TryUpgradePerformanceSettings({}, 40));
		else
			EXPECT_TRUE(controller->TryDowngradePerformanceSettings({}, 40));
		const PerformanceSettingsData& settings = Performance.CurrentPerformanceSettings();
		EXPECT_EQ(settings.EngineQualityLevel, step.Preset);
		EXPECT_EQ(settings.LodBias, step.LodBias);
		EXPECT_EQ(settings.ActivateCellDistance, step.CellDistance);
		EXPECT_EQ(Performance.CurrentQualityLevel(), step.Level);
	}

	// Each loop ends when the controller finds no further step and returns false.
	while (controller->TryUpgradePerformanceSettings({}, 40)) {}
	EXPECT_EQ(Performance.CurrentQualityLevel(), QualityLevel::High);
	while (controller->TryDowngradePerformanceSettings({}, 40)) {}
	EXPECT_EQ(GraphicsSettings::Current().TextureLimit, 2);
	EXPECT_EQ(Performance.CurrentQualityLevel(), QualityLevel::Low); // what the next run starts from
}

TEST_F(DynamicQualityTest, FollowsTheFrameRateOfPlay)
{
	const auto period = static_cast<float>(Game.Get<IGameSettingsConfiguration>()->PerformanceTrackingPeriod().TotalSeconds());
	auto play = [&](int periods, int frameRate) {
		// One frame more for each period, so that rounding doesn't leave the last one unfinished.
		// Were a period 10 seconds, play(2, 10) would run 202 frames of 0.1 seconds.
		Game.Engine.Frames(static_cast<int>(period * static_cast<float>(periods * frameRate)) + periods, 1.0f / frameRate);
	};
	// Set before the controller is initialised, so that it finds the dynamic way chosen.
	Get<IGameConfigProvider>().Get().QualitySettings->QualityDetectionType = QualityDetectionType::Dynamic;
	const auto controller = Game.Engine.Services().Create<DynamicQualityController>();
	controller->Initialize();
	SpawnHero("Korvex");
	play(1, 10); // while everything is loaded, which doesn't count
	EXPECT_EQ(Performance.CurrentPerformanceSettings().EngineQualityLevel, 2);
	// Two slow periods bring the preset from 2 to 1, as two steps down do in the test above.
	play(2, 10);
	EXPECT_EQ(Performance.CurrentPerformanceSettings().EngineQualityLevel, 1);
	play(12, 60);
	EXPECT_EQ(Performance.CurrentQualityLevel(), QualityLevel::High);

	Performance.SetQualityLevel(QualityLevel::Low); // by the player
	// The level was changed past the controller, so it has to find its stage again before it can
	// climb from there.
	controller->UpdateDynamicQualityStage();
	play(12, 60);
	EXPECT_EQ(Performance.CurrentQualityLevel(), QualityLevel::High);
}
