/*
 * Checks which requests traffic phases make of the city, and which of them they take back when
 * their mission is cleared. One recording object plays all three city services and writes each
 * noted request as a short text into a list. Play builds a phase from its config, runs it from
 * Prepare to Clear and returns that list, with a slash between what came before Clear and what
 * came during it. These phases finish inside Enter, so no frames have to pass.
 */
#include "game/missions/phases/TrafficPhases.h"

#include "base/container/Container.h"
#include "base/maths/Vector3.h"
#include "engine/flow/Flows.h"
#include "engine/scene/Scenes.h"
#include "game/city/CarType.h"
#include "game/city/ICarTrafficService.h"
#include "game/city/IRoadsSystemService.h"
#include "game/city/RoadSystemMask.h"
#include "game/missions/IPhase.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/phases/PhaseFactory.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Remembers what it was asked for.
struct Streets final : ICarTrafficService, IRoadsSystemService, ITrafficLightService
{
	std::vector<std::string> Asked;
	// Turns empty when the area's object is destroyed, which is how the test sees that a stop area
	// is lifted.
	Ref<SceneObject> Area;

	// None of these phases should create cars. One that did would end the test with an exception
	// instead of passing unnoticed.
	ICar& SpawnCarFar(std::shared_ptr<const CarConfiguration>, const Vector3&) override { throw "no cars"; }
	ICar& SpawnCarClose(std::shared_ptr<const CarConfiguration>, const Vector3&) override { throw "no cars"; }
	ICar& SpawnCarForChase(std::shared_ptr<const CarConfiguration>, ICar&) override { throw "no cars"; }
	// Leaves no entry, as do Clear, SetMask and SetRightTurnPriority, so the expected lists say
	// nothing about calls to them.
	void Destroy(ICar&) override {}
	SceneObject& AddStopArea(const Vector3& center, float radius) override
	{
		Asked.push_back("stop at " + center.ToString() + " within " + std::to_string(static_cast<int>(radius)));
		Area = Scenes::Current().Create("Area");
		return *Area;
	}
	void ClearStopAreas() override { Asked.push_back("go on everywhere"); }
	void Clear() override {}
	void SetMask(std::shared_ptr<const RoadSystemMask>, CarType) override {}
	void ResetMasks() override { Asked.push_back("all roads"); }
	void SetRightTurnPriority(CarType, bool) override {}
	void ResetRightTurnPriority() override { Asked.push_back("all turns"); }
	// Only the first name of the route is noted, so a route needs at least one.
	void ReserveRoute(std::shared_ptr<const RoadSystemMask> route) override { Asked.push_back("only " + route->Route[0]); }
	void OpenRoute(const std::shared_ptr<const RoadSystemMask>& route) override { Asked.push_back("no more " + route->Route[0]); }
	void SynchronizeLights() override { Asked.push_back("lights in step"); }
	void SetAllSignals(TrafficLightState state) override
	{
		Asked.push_back("lights " + std::to_string(static_cast<int>(state)));
	}
};

struct TrafficPhasesTest : UnitWorld
{
	TrafficPhasesTest()
	{
		// The same object stands behind all three interfaces, so requests to different services
		// land in one list in the order they were made.
		Services.BindInstance<ICarTrafficService>(City);
		Services.BindInstance<IRoadsSystemService>(City);
		Services.BindInstance<ITrafficLightService>(City);
		Services.BindInstance<ISpawnPointsProvider>(Get<ISpawnPointsProvider>());
	}

	// What the city is asked for while the phase runs, and then while its mission is cleared.
	template<class Config>
	std::vector<std::string> Play(Config config)
	{
		const auto phase = PhaseFactory(Services).Build(std::make_shared<Config>(std::move(config)));
		Running.Start(phase->Prepare());
		bool isOver = false;
		// Must come before Enter, because the phase reports its end during that call and a later
		// subscriber would miss it.
		const Subscription end = phase->OnComplete.Subscribe([&] { isOver = true; });
		phase->Enter();
		EXPECT_TRUE(isOver);
		phase->Exit();
		EXPECT_EQ(phase->State(), MissionState::CompleteWithSuccess);
		// Separates the two halves: in "only Harbour", "/", "no more Harbour" the last entry was
		// caused by Clear.
		City.Asked.push_back("/");
		phase->Clear();
		// Hands the list over and leaves an empty one, so the next phase played in the same test
		// starts afresh.
		return std::exchange(City.Asked, {});
	}

	// Declared before the container that refers to it, and so destroyed after it.
	Streets City;
	Container Services;
	Flows Running;
};

} // namespace

TEST_F(TrafficPhasesTest, WhatMissionsDoToTheTrafficEndsWithThem)
{
	AddCarMovementBlockAreaPhaseConfig area;
	area.Center = SpawnPointId("Quay");
	area.Radius = 12;
	EXPECT_THAT(Play(std::move(area)), ElementsAre("stop at (0.00, 0.15, 53.00) within 12", "/"));
	// Nothing follows the slash in the list, since the area goes by the destruction of its object
	// and not by a request to the service. Hence this separate look.
	EXPECT_FALSE(City.Area) << "only this one is open again";
	EXPECT_THAT(Play(ClearCarMovementBlockAreasPhaseConfig()), ElementsAre("go on everywhere", "/"));
	SetRoadAvailabilityPhaseConfig route;
	route.PathMask = std::make_shared<const RoadSystemMask>(RoadSystemMask{.Route = {"Harbour", "Market"}});
	EXPECT_THAT(Play(std::move(route)), ElementsAre("only Harbour", "/", "no more Harbour"));
	EXPECT_THAT(Play(ResetRoadsPhaseConfig()), ElementsAre("all roads", "all turns", "/"));
	SetStateTrafficLightsPhaseConfig lights;
	lights.State = TrafficLightState::Move;
	// The state is noted as its number, and Move is 2. Clear doesn't restore an earlier state but
	// sets the lights going in step again.
	EXPECT_THAT(Play(std::move(lights)), ElementsAre("lights 2", "/", "lights in step"));
	EXPECT_THAT(Play(ResetTrafficLightsPhaseConfig()), ElementsAre("lights in step", "/"));
	EXPECT_THAT(Complaints(), IsEmpty());
}
