/*
 * Lets the hero walk through the living city at four quality levels, one after another, and
 * watches the people and cars around him. TownWalk moves him and keeps count of those who appear
 * or vanish in plain sight, while the test samples accidents and remembers the largest crowds.
 */
#include "game/core/IPerformanceService.h"
#include "metagame/config/world/DynamicObjectsConfig.h"
#include "metagame/core/PerformanceSettingsData.h"
#include "tests/game/city/TownWalk.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::IsEmpty;

struct TownLifeTest : UnitWorld {};

// Two minutes. `bench/run TownLife` walks on for ten.
TEST_F(TownLifeTest, TheCityLivesAroundTheHeroAtEveryQuality)
{
	auto& performance = Get<IPerformanceService>();
	// Set before TownWalk loads the city, so the walk starts with the smallest amounts.
	performance.SetQualityLevel(QualityLevel::ExtraLow);
	TownWalk town(Game.Engine);
	for (const QualityLevel quality : {QualityLevel::ExtraLow, QualityLevel::Low, QualityLevel::Medium, QualityLevel::High})
	{
		town.SetQualityLevel(quality);
		int accidents = 0;
		std::size_t mostPeople = 0;
		std::size_t mostCars = 0;
		// 1800 frames are 30 s for each level.
		for (int frame = 0; frame < 30 * 60; ++frame)
		{
			town.Frame();
			// Twice a second is enough, as the check compares cars with each other and with all
			// pedestrians.
			accidents += frame % 30 == 0 ? town.CountAccidents() : 0;
			mostPeople = std::max(mostPeople, town.Crowd.Units().size());
			mostCars = std::max(mostCars, town.Traffic.TrafficCars().size());
		}
		EXPECT_EQ(accidents, 0);
		const auto& groups = performance.CurrentPerformanceSettings().DynamicObjectsConfig->Groups;
		// Group 0 holds the people and group 1 the cars. The peak has to reach the preferred
		// amount without passing the maximum.
		EXPECT_LE(mostPeople, static_cast<std::size_t>(groups[0]->MaxObjectsAmount));
		EXPECT_GE(mostPeople, static_cast<std::size_t>(groups[0]->PreferredObjectsAmount));
		EXPECT_LE(mostCars, static_cast<std::size_t>(groups[1]->MaxObjectsAmount));
		EXPECT_GE(mostCars, static_cast<std::size_t>(groups[1]->PreferredObjectsAmount));
	}
	EXPECT_EQ(town.SuddenArrivals, 0);
	EXPECT_EQ(town.SuddenDepartures, 0);
	EXPECT_THAT(Complaints(), IsEmpty());
}
