#pragma once

#include "engine/Engine.h"
#include "engine/scene/SceneObject.h"
#include "game/city/cars/CarController.h"
#include "game/city/cars/CarTrafficService.h"
#include "game/city/grid/DynamicObjectsService.h"
#include "game/city/grid/SceneGridService.h"
#include "game/city/roads/RoadSystem.h"
#include "game/city/roads/RoadsSystemService.h"
#include "game/city/roads/TrafficLightService.h"
#include "game/core/IPerformanceService.h"
#include "metagame/core/PerformanceSettingsData.h"
#include "tests/game/FreeBody.h"
#include "tests/game/PartialUnit.h"
#include "tests/game/city/TownWalk.h"

#include <gtest/gtest.h>

namespace rooftop {

// Applies what it is told.
struct TestQuality final : IPerformanceService
{
	PerformanceSettingsData Settings;

	float PerformanceScore() const override { return 200; }
	QualityLevel CurrentQualityLevel() const override { return QualityLevel::High; }
	const PerformanceSettingsData& CurrentPerformanceSettings() const override { return Settings; }
	float ResolutionScaleFactor() const override { return 1; }
	bool AdaptiveResolutionScaleEnabled() const override { return false; }
	void SetAdaptiveResolutionScaleEnabled(bool) override {}
	void SetIsBattleStarted(bool) override {}
	void SetQualityLevel(QualityLevel) override {}
	void SetPerformanceSettings(PerformanceSettingsData settings) override
	{
		Settings = std::move(settings);
		ApplyPerformanceSettings();
	}
	void ApplyPerformanceSettings() override { OnSettingsUpdated.Raise(Settings); }
};

// Roads in squares of 70 m and the services that let cars drive there, without the rest of the game. The player is a
// point: `Player.ForceMoveTo`. Crossings are named by their column and row: "0-2" is the third one from the south in the
// west.
class Town : public testing::Test
{
protected:
	static constexpr float Block = 70;

	explicit Town(int blocks = 2);
	~Town() override;

	void Pass(float seconds) { Engine.Frames(static_cast<int>(std::lround(seconds * 60))); }

	// Without the cells around the player: cars stay where they are put.
	CarController& Put(std::string_view model, std::string_view from, std::string_view to, int lane, float position);
	static std::shared_ptr<const CarConfiguration> Model(std::string_view name);
	Road& RoadFrom(std::string_view from, std::string_view to);

	// Cells and traffic around the player, in the amounts of `Settings`.
	void Populate(int cars, float activeDistance);

	int CountCrashes() const;
	std::vector<CarController*> AllCars() const;

	template<class Service>
	Service& Get() { return Engine.Services().Resolve<Service>(); }

	rooftop::Engine Engine;
	std::shared_ptr<TestQuality> Phone;
	FreeBody Player;
	PartialUnit Hero;
	int Blocks;
};

} // namespace rooftop
