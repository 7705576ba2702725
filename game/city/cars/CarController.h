#pragma once

#include "base/events/Subscription.h"
#include "engine/scene/LayerMask.h"
#include "engine/scene/SceneObject.h"
#include "game/city/cars/CarState.h"
#include "game/city/cars/CarWay.h"

#include <memory>

namespace rooftop {

class AudioSource;
class CarStateMachine;
class EffectsPoolsManger;
class EnemyDetector;
class ICarChaseMissionConfiguration;
class IPlayerProvider;
class IUnit;
class RoadsSystemService;
class WheelRotator;

struct CarSignals
{
	SignalType Type = SignalType::Left;
	List<Ref<SceneObject>> Lamps;

	DESCRIBED(CarSignals)
};

// A car. Its states drive it, and the traffic service tells it when.
class CarController : public Component, public ICar
{
public:
	Ref<SceneObject> RaycastAnchor;         // at its bumper, where it looks from
	Ref<AudioSource> EngineAudioSource;
	Ref<rooftop::WheelRotator> WheelRotator; // may be missing, and so may the next one
	Ref<rooftop::EnemyDetector> EnemyDetector;
	List<CarSignals> Signals;               // the template has all lamps switched off

	CarController();
	~CarController() override;
	void Construct(RoadsSystemService& roads, EffectsPoolsManger& effects, const IPlayerProvider& player,
		const ICarChaseMissionConfiguration& chase);

	// Called once, before anything else. The configuration decides which model it is.
	void SetConfiguration(std::shared_ptr<const CarConfiguration> configuration);

	// Puts the car onto a lane, 0 at its beginning and 1 at its end. It drives on from there.
	void Initialize(Road& road, int lane, float positionOnLane);

	// Ends whatever the car was doing, and takes it out of everybody's way.
	void LeaveStreet();
	void Destroy();

	void OnUpdate();
	void OnLightUpdate();
	void OnFixedUpdate();

	const std::string& Id() const override { return Object().Name(); }
	SceneObject& Body() const override { return Object(); }
	IWebHandle* Handle() const override;
	CarType Type() const override;
	const CarConfiguration& Configuration() const override { return *_configuration; }
	CarStatus& Status() override { return State; }
	float Velocity() const override;

	float StopForce() const;
	bool HeedsSignals() const;   // whether it stops at red lights and stop areas
	Layer StopSignals() const { return _stopSignals; }
	CarController* PursuedCar() const; // null once it is gone

	CarState State;
	CarWay Way{*this};

	DESCRIBED(CarController)

private:
	void ShowSignal(SignalType signal);
	void TellHealth(int health) const;
	void SetUpHandle();
	void FitHandleTo(const IUnit* player) const;

	RoadsSystemService* _roads = nullptr;
	EffectsPoolsManger* _effects = nullptr;
	const IPlayerProvider* _player = nullptr;
	const ICarChaseMissionConfiguration* _chase = nullptr;
	std::shared_ptr<const CarConfiguration> _configuration;
	std::unique_ptr<CarStateMachine> _stateMachine;
	SignalType _shownSignal = SignalType::None;
	Layer _stopSignals{};
	Subscription _maskChanges;
	Subscription _health;
	Subscription _newPlayers;
};

} // namespace rooftop
