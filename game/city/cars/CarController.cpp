/*
 * Joins the parts of a car around one shared State: the state machine drives, Way keeps its place
 * among the others, and lamps, wheels and sound follow. SetConfiguration comes after Construct and
 * creates the state machine, Initialize puts the car onto a lane, and LeaveStreet takes it off
 * again so that it can be reused. Destroy is for cars that won't come back.
 */
#include "game/city/cars/CarController.h"

#include "base/container/Container.h"
#include "engine/audio/AudioSource.h"
#include "engine/physics/SphereCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/city/CarConfiguration.h"
#include "game/city/cars/EnemyDetector.h"
#include "game/city/cars/WheelRotator.h"
#include "game/city/cars/states/CarStateMachine.h"
#include "game/city/roads/RoadsSystemService.h"
#include "game/skills/IWebHandle.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitPreset.h"
#include "metagame/config/missions/ICarChaseMissionConfiguration.h"
#include "studio/effects/EffectsPoolsManger.h"
#include "studio/routines/WatchEachFrame.h"

namespace rooftop {

DESCRIBE(CarSignals, Type, Lamps)
DESCRIBE_DERIVED(CarController, Component, RaycastAnchor, EngineAudioSource, WheelRotator, EnemyDetector, Signals)

CarController::CarController() = default;
// Defined here because the unique_ptr needs the complete CarStateMachine, which the header only
// declares.
CarController::~CarController() = default;

void CarController::Construct(RoadsSystemService& roads, EffectsPoolsManger& effects, const IPlayerProvider& player,
	const ICarChaseMissionConfiguration& chase)
{
	_roads = &roads;
	_effects = &effects;
	_player = &player;
	_chase = &chase;
	_stopSignals = Layers::Current().Find(LayerName::CarStopSignal);
	// Or-ed, so that a change for another type of car doesn't wipe out a notice that is still
	// waiting.
	_maskChanges = roads.OnMaskChanged.Subscribe([this](CarType type) { State.MaskWasUpdated |= type == Type(); });
}

void CarController::SetConfiguration(std::shared_ptr<const CarConfiguration> configuration)
{
	_configuration = std::move(configuration);
	if (EngineAudioSource)
	{
		EngineAudioSource->Clip = _configuration->EngineSound;
		EngineAudioSource->Play();
	}
	if (EnemyDetector)
		EnemyDetector->Initialize(*_configuration);
	if (WheelRotator)
		WheelRotator->Initialize(*this);
	State.MaxHealth = _configuration->Health;
	State.Health = State.MaxHealth;
	_health = WatchEachFrame([this] { return State.Health.Value(); }, [this](int health) { TellHealth(health); });
	SetUpHandle();
	// Initialize, LeaveStreet and the updates use it unchecked, so none of them may run before
	// this.
	_stateMachine = std::make_unique<CarStateMachine>(*this, *_roads);
}

// --- On the street

void CarController::Initialize(Road& road, int lane, float positionOnLane)
{
	// A car from the pool may still carry the obstacle and waiting times of its last drive.
	LeaveStreet();
	State.CurrentRoad = road;
	State.CurrentLane = lane;
	State.Position = road.GetLane(lane).GetPoint(positionOnLane);
	State.IsWrecked = false;
	// The states work on State, so road, lane and position must be set by now.
	_stateMachine->Begin();
	Way.Update();
}

void CarController::LeaveStreet()
{
	_stateMachine->End();
	Way.Leave();
	State.CachedMaxVelocity = 0;
	State.ObstacleAhead = CarState::Infinity;
	// These times lie at or before the start of the game's clock, so that no former stop or lane
	// change delays the next drive.
	State.StopBeginningTime = CarState::LongAgo;
	State.ForceMoveCompleteTime = 0;
	State.NextChangeLaneTime = 0;
	State.StuckDuration = 0;
}

void CarController::Destroy()
{
	State.IsWrecked = true;
	// Ends the watch, so that a later change of health sets off no explosion.
	_health = {};
	Way.Leave();
	Object().Destroy();
}

void CarController::OnUpdate()
{
	_stateMachine->OnUpdate();
	Way.Update();
	if (WheelRotator)
		WheelRotator->UpdateRotation();
	if (EnemyDetector)
		EnemyDetector->OnUpdate();
}

// The cheaper update: Way, the wheels and the detector wait for the next OnUpdate.
void CarController::OnLightUpdate() { _stateMachine->OnLightUpdate(); }

void CarController::OnFixedUpdate()
{
	_stateMachine->OnFixedUpdate();
	ShowSignal(State.CurrentSignal);
}

void CarController::ShowSignal(SignalType signal)
{
	// Stores the new signal and compares the old one, so lamps are switched only on a change. The
	// first value, None, fits the template, whose lamps are off.
	if (signal == std::exchange(_shownSignal, signal))
		return;
	// Groups light up only for exactly their own type, so Both needs a group of its own.
	for (const CarSignals& group : Signals)
		for (const Ref<SceneObject>& lamp : group.Lamps)
			lamp->SetActive(group.Type == signal);
}

// --- What it is

CarType CarController::Type() const { return _configuration ? _configuration->Type : CarType::Base; }

float CarController::StopForce() const
{
	// A car without health stands still, whatever the curve says.
	if (State.Health.Value() < 1)
		return 1;
	const Curve* progression = _configuration ? &_configuration->StopForceProgression : nullptr;
	// The curve, if it has points, reshapes the raw force. If it gives 0.2 for a force of 0.5, a
	// car with a PureVelocity of 10 drives at 8.
	return progression && !progression->IsEmpty() ? progression->Evaluate(State.StopForce) : State.StopForce;
}

// The clamp keeps a curve that exceeds 1 from driving the car backwards.
float CarController::Velocity() const { return State.PureVelocity * (1 - Clamp01(StopForce())); }

bool CarController::HeedsSignals() const { return _configuration->ObstaclesLayers.Has(_stopSignals); }

CarController* CarController::PursuedCar() const
{
	return State.PursuedCar ? dynamic_cast<CarController*>(State.PursuedCar.Get()) : nullptr;
}

void CarController::TellHealth(int health) const
{
	// Health is a whole number here, so the explosion comes at 0 or below.
	if (health >= 1)
		return;
	if (auto* explosion = _effects->RetrieveElement<EffectPoolableElement>(_configuration->ExplosionEffect))
		explosion->Object().SetPosition(Object().Position() + Vector3::Up);
}

// --- What webs hold

IWebHandle* CarController::Handle() const { return IsGone() ? nullptr : Object().FindInChildren<IWebHandle>(); }

// Sets the kind of handle that webs find on the car. Only a mission handle is also fitted to the
// hero; a model without a handle is left alone.
void CarController::SetUpHandle()
{
	IWebHandle* handle = Handle();
	if (!handle)
		return;
	handle->SetType(_configuration->IsMissionHandleType ? WebHandleType::MissionCar : WebHandleType::Car);
	if (!_configuration->IsMissionHandleType)
		return;
	// The hero may be there already, come later or be replaced by another one, so the handle is
	// fitted both now and at each spawn.
	_newPlayers = _player->OnSpawnPlayer().Subscribe([this](IUnit& player) { FitHandleTo(&player); });
	FitHandleTo(_player->Player());
}

void CarController::FitHandleTo(const IUnit* player) const
{
	// The interface is no component, so the cast leads to the object that has the collider. If
	// anything is missing, the radius stays as it is.
	auto* handle = dynamic_cast<Component*>(Handle());
	auto* sphere = handle ? handle->Object().Find<SphereCollider>() : nullptr;
	if (player && sphere)
		sphere->Radius = _chase->GetWebHandleSizeForCharacter(player->Stats().Preset().Id);
}

} // namespace rooftop
