/*
 * Brings the cars of a chase into the city, lets them go when their entry cinematic is over, waits
 * until the chased one is destroyed, and takes them away again. The phases hand the cars on
 * through the shared IMissionCarsRepository: SpawnMissionCarPhase fills it, and DestroyCarPhase
 * looks up the chased car there when it is entered, so the spawning has to come first. The roads
 * are reserved before the first car is spawned and opened again in OnClear.
 */
#include "game/missions/chase/ChasePhases.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "engine/assets/ContentRule.h"
#include "engine/canvas/Rectangle.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/city/CarConfiguration.h"
#include "game/city/ICar.h"
#include "game/city/ICarTrafficService.h"
#include "game/city/IMissionCarsRepository.h"
#include "game/city/IRoadsSystemService.h"
#include "game/city/RoadSystemMask.h"
#include "game/missions/chase/MissionIndicatorHandler.h"
#include "game/missions/phases/FunctionPhase.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/IndicatorSignals.h"
#include "game/skills/IWebHandle.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "studio/routines/WatchEachFrame.h"
#include "ui/tutorials/ITutorialTargetObjectRegistry.h"

namespace rooftop {

namespace {

// If their scene was left, the cars are gone already.
void ClearOldMissionCars(ICarTrafficService& traffic, IMissionCarsRepository& cars)
{
	// The loop runs over a copy, so it holds even if destroying a car changes the repository's own
	// list.
	const std::vector<Ref<ICar>> old(cars.MissionCars().begin(), cars.MissionCars().end());
	for (const Ref<ICar>& car : old)
		if (car)
			traffic.Destroy(*car);
	cars.Clear();
}

class SpawnMissionCarPhase final : public FunctionPhase
{
public:
	SpawnMissionCarPhase(const SpawnMissionCarPhaseConfig& config, IRoadsSystemService& roads, ICarTrafficService& traffic,
		IMissionCarsRepository& cars, const IPlayerProvider& players, SignalBus& signals,
		const ITutorialTargetObjectRegistry& objects)
		: FunctionPhase(config), _config(config), _roads(roads), _traffic(traffic), _cars(cars), _players(players),
		  _signals(signals), _objects(objects) {}

private:
	Flow<> Play() override
	{
		// Cars left from an earlier run go first, so the repository holds just the cars of this
		// chase.
		ClearOldMissionCars(_traffic, _cars);
		_roads.ReserveRoute(_config.PathMask);
		// The car is placed by its distance from the player, so his position must exist before it
		// can be spawned.
		co_await Until([this] { return _players.Player() != nullptr; });
		ICar& car = _traffic.SpawnCarFar(_config.Car, _players.Player()->Body().Position());
		Add(car, true);
		ICar* ahead = &car;
		for (const std::shared_ptr<const CarConfiguration>& model : _config.PoliceCars)
		{
			ICar& police = _traffic.SpawnCarForChase(model, car);
			// The police cars form a chain. With two of them, the first pursues the chased car and
			// the second pursues the first, although both are spawned around the chased car.
			police.Status().PursuedCar = *ahead;
			Add(police, false);
			ahead = &police;
		}
		_enemyCarId = car.Id();
		Mark(car);
	}

	void Add(ICar& car, bool isChased)
	{
		// Set before the car is added, so whoever finds it in the repository already sees whether
		// it has to wait.
		car.Status().IsCutscenePlaying = _config.HasEntryCinematic;
		_cars.Add(car, isChased);
	}

	void Mark(ICar& car)
	{
		constexpr std::string_view ChaseCarIndicatorName = "ChaseCar_IndicatorPoint";
		const auto points = _objects.FindGameObjects(ChaseCarIndicatorName);
		ShowCarChaseMissionIndicatorSignal mark{.CarId = car.Id(), .IndicatorType = _config.IndicatorType, .Family = _config.Family};
		// A car without a web handle is marked at its body instead. The indicator point is
		// optional: if no object has that name, the signal goes out without it.
		mark.CarTransform = car.Handle() ? car.Handle()->Transform() : car.Body();
		if (!points.empty() && points.front())
			mark.CarIndicatorTransform = points.front()->Find<Rectangle>();
		_signals.Tell(mark);
	}

	void OnClear() override
	{
		// The roads are opened before the check below, so they are also given back when the phase
		// is cleared while it still waits for a player and has no car.
		_roads.OpenRoute(_config.PathMask);
		if (_enemyCarId.empty())
			return;
		// The exchange empties the id, so clearing a second time neither hides the mark nor
		// destroys cars again.
		_signals.Tell(HideMissionIndicatorSignal(std::exchange(_enemyCarId, {})));
		ClearOldMissionCars(_traffic, _cars);
	}

	const SpawnMissionCarPhaseConfig& _config;
	IRoadsSystemService& _roads;
	ICarTrafficService& _traffic;
	IMissionCarsRepository& _cars;
	const IPlayerProvider& _players;
	SignalBus& _signals;
	const ITutorialTargetObjectRegistry& _objects;
	std::string _enemyCarId;
};

void RemoveMissionCarsPhase(
	const RemoveMissionCarsPhaseConfig&, ICarTrafficService& traffic, IMissionCarsRepository& cars)
{
	ClearOldMissionCars(traffic, cars);
}

void FinishMissionCarCinematicStatePhase(
	const FinishMissionCarCinematicStatePhaseConfig&, const IMissionCarsRepository& cars)
{
	// Undoes the flag that SpawnMissionCarPhase sets if HasEntryCinematic is true. Cars spawned
	// without it are left as they were.
	for (const Ref<ICar>& car : cars.MissionCars())
		if (car)
			car->Status().IsCutscenePlaying = false;
}

class DestroyCarPhase final : public AbstractPhase
{
public:
	DestroyCarPhase(const DestroyCarPhaseConfig& config, const IMissionCarsRepository& cars, const IPlayerProvider& players,
		MissionIndicatorHandler& guide)
		: AbstractPhase(config), _config(config), _cars(cars), _players(players), _guide(guide)
	{
		// The handler is shared by the phases of a chase, so the values of the phase that was
		// constructed last are the ones in use.
		_guide.SetTimeValues(config.TimeFreezeDuration, config.TimeUnfreezeDuration, config.TimeScale);
	}

private:
	void OnEnter() override
	{
		// A new player does not inherit the aiming of the last one: time, camera and mark go back
		// to normal until he aims himself.
		WhileEntered(_players.OnSpawnPlayer().Subscribe([this] { _guide.SetMissionIndicatorVisibility(false); }));
		_car = _cars.HidingFromChaseCar();
		_guide.Start(_car, _config.TutorialTag, _config.AvailableCharacters);
		// Health below 1 counts as destroyed, so 0.4 ends the phase and 1 does not. A car that is
		// gone counts as still driving, so its mere removal is not taken for a success.
		WhileEntered(WatchEachFrame([this] { return !_car || _car->Status().Health.Value() >= 1; }, [this](bool drives) {
			if (!drives)
				Finish(); }));
	}

	void Finish()
	{
		_guide.Clear();
		// A successful zip onto the car leaves this attribute on the player, and here it is taken
		// from him if the car is destroyed.
		if (const IUnit* player = _players.Player())
			player->State().Attributes().TryRemove(UnitAttribute::CinematicPlaying);
		CompletePhase(true);
	}

	void OnExit() override
	{
		// While the handler still guides, this call locks the camera on the car. Reset must
		// therefore come second, since its Clear releases the camera and the movement input.
		_guide.EnableIndicator(false);
		_guide.Reset();
	}

	const DestroyCarPhaseConfig& _config;
	const IMissionCarsRepository& _cars;
	const IPlayerProvider& _players;
	MissionIndicatorHandler& _guide;
	Ref<ICar> _car;
};

} // namespace

DESCRIBE_DERIVED(ChaseCarPhaseConfig, IPhaseConfig, TutorialTag, AvailableCharacters, TimeFreezeDuration,
	TimeUnfreezeDuration, TimeScale)
DESCRIBE_DERIVED(DestroyCarPhaseConfig, ChaseCarPhaseConfig)
DESCRIBE_DERIVED(SpawnMissionCarPhaseConfig, IPhaseConfig, Car, PoliceCars, PathMask, HasEntryCinematic, IndicatorType, Family)
DESCRIBE_DERIVED(FinishMissionCarCinematicStatePhaseConfig, IPhaseConfig)
DESCRIBE_DERIVED(RemoveMissionCarsPhaseConfig, IPhaseConfig)

std::shared_ptr<IPhase> DestroyCarPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<DestroyCarPhase>(*this);
}

std::shared_ptr<IPhase> SpawnMissionCarPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<SpawnMissionCarPhase>(*this);
}

std::shared_ptr<IPhase> FinishMissionCarCinematicStatePhaseConfig::CreatePhase(Container& services) const
{
	// The work is a plain function without state between calls, so ActPhase makes a phase of it
	// and no class is needed.
	return services.Create<ActPhase<FinishMissionCarCinematicStatePhase>>(*this);
}

std::shared_ptr<IPhase> RemoveMissionCarsPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ActPhase<RemoveMissionCarsPhase>>(*this);
}

} // namespace rooftop
